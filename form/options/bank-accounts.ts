/*
 * Lists the kinds of bank account, each with a code, an English label and a Hindi label, ending in
 * a catch-all.
 */
import type { OptionList } from '../define';

export const ACCOUNT_TYPES: OptionList = {
  name: 'accountTypes',
  options: [
    ['SB', 'Savings account', 'बचत खाता'],
    ['CA', 'Current account', 'चालू खाता'],
    ['CC', 'Cash credit account', 'कैश क्रेडिट खाता'],
    ['OD', 'Overdraft account', 'ओवरड्राफ्ट खाता'],
    ['NRO', 'Non-resident ordinary account', 'अनिवासी साधारण खाता'],
    ['OTH', 'Other', 'अन्य'],
  ],
};
