import type { Text } from '../define';

/** Texts about the portal. */
export default [
  [
    'This program works offline: please save the return JSON and upload it on the website of the portal.',
    'यह प्रोग्राम ऑफ़लाइन काम करता है: कृपया विवरणी की JSON फ़ाइल सहेजें और उसे पोर्टल की वेबसाइट पर अपलोड करें।',
  ],
  ['The portal did not accept this. Please try again.', 'पोर्टल ने इसे स्वीकार नहीं किया। कृपया फिर से प्रयास करें।'],
  ['The portal cannot be reached. Please try again later.', 'पोर्टल से संपर्क नहीं हो सका। कृपया बाद में प्रयास करें।'],
  [
    'The portal has not answered for another return yet. Please try again in a minute.',
    'पोर्टल ने किसी दूसरी विवरणी का उत्तर अभी नहीं दिया है। कृपया एक मिनट बाद फिर प्रयास करें।',
  ],
  [
    'The portal has not answered. Please try again: it takes the same return only once.',
    'पोर्टल ने उत्तर नहीं दिया। कृपया फिर से प्रयास करें: वह एक ही विवरणी दो बार नहीं लेता।',
  ],
  [
    'The portal has not said under which number it has this return. It may have taken it all the same: log in on its website and look among the filed returns before you try again.',
    'पोर्टल ने नहीं बताया कि यह विवरणी उसके पास किस संख्या से है। हो सकता है कि विवरणी ले ली गई हो: फिर से प्रयास करने से पहले पोर्टल की वेबसाइट पर लॉग इन करें और दाखिल विवरणियों में देखें।',
  ],
  [
    'Your login to the portal has expired. Please log in again.',
    'पोर्टल पर आपका लॉगिन समाप्त हो गया है। कृपया फिर से लॉग इन करें।',
  ],
  ['Answer of the portal: {name}', 'पोर्टल का उत्तर: {name}'],
  ['The portal has noted how you verify the return.', 'पोर्टल ने सत्यापन का आपका ढंग दर्ज कर लिया है।'],
  ['The return is filed under the number {number}.', 'विवरणी संख्या {number} से दाखिल हो गई है।'],
  ['Validated', 'सत्यापित'],
  ['Validation cannot be done', 'सत्यापन नहीं हो सकता'],
  ['Validation is in-progress', 'सत्यापन जारी है'],
  ['Not pre-validated', 'पूर्व-सत्यापित नहीं'],
] satisfies Text[];
