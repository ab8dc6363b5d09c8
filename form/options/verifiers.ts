/*
 * Lists the capacities in which a person may verify the return, each with a one-letter code and
 * its name in both languages.
 */
import { optionList } from '../define';

/** The persons who may verify a return in form ITR-7 (section 140). */
export const VERIFIERS = optionList('verifiers', [
  ['T', 'Trustee', 'न्यासी'],
  ['M', 'Member', 'सदस्य'],
  ['P', 'Principal officer, such as secretary or president', 'प्रधान अधिकारी, जैसे सचिव या अध्यक्ष'],
  [
    'E',
    'Chief executive officer of the party, called secretary or otherwise',
    'दल का मुख्य कार्यपालक अधिकारी, जिसका पदनाम सचिव या कोई अन्य हो',
  ],
  ['D', 'Managing director or director', 'प्रबंध निदेशक या निदेशक'],
  ['Q', 'Liquidator or insolvency professional', 'परिसमापक या दिवाला वृत्तिक'],
  ['L', 'Representative assessee', 'प्रतिनिधि निर्धारिती'],
  ['A', 'Holder of a power of attorney', 'मुख्तारनामा धारक'],
]);
/**
 * Only the representative assessee has a named code; it must stay equal to the code of that row.
 */
export const VERIFIER = { representative: 'L' } as const;
