import { limits, days } from '../../../law/year';
import { type Text, en, hi, note } from '../../define';

export const SUBSTANTIAL_CONTRIBUTORS: Text = [
  `Substantial contributors: more than ${en(limits.substantialContribution)} in all up to ${en(days.yearEnds)}`,
  `सारवान अंशदाता: ${hi(days.yearEnds)} तक कुल ${hi(limits.substantialContribution)} से अधिक`,
];

/**
 * Explains whom to name. Section 13(3) applies only to organisations with these exemptions, and few of them have a list
 * of contributors that goes back to the first year.
 */
export const whoIsMeant = note(
  'In the next two lists, name only persons whom your books show. Only organisations under section 11 or section 10(23C)(iv) to (via) need these lists. All others, such as political parties, leave them empty.',
  'अगली दो सूचियों में केवल उन्हीं के नाम दें जो लेखा बहियों में हैं। ये सूचियाँ केवल धारा 11 या धारा 10(23ग)(iv) से (viक) के संगठनों के लिए हैं। अन्य सभी, जैसे राजनीतिक दल, इन्हें खाली छोड़ें।',
);
