import type { Text } from '../define';

/** Texts that several screens look up by key. */
export const commonTexts = {
  notNsdlModalHeader: ['You leave the return to pay the tax', 'आप कर चुकाने के लिए विवरणी से बाहर जा रहे हैं'],
  notNsdlModalBody: [
    'The payment is made on the website of your bank. Come back to this return afterwards.',
    'भुगतान आपके बैंक की वेबसाइट पर होता है। उसके बाद इस विवरणी पर वापस आएँ।',
  ],
} satisfies Record<string, Text>;
