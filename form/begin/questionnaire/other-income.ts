/** Questions about income and claims that the simple forms do not cover. */
import { limits } from '../../../law/year';
import { all, answer, any, en, equal, hi, notes, question, type Text } from '../../define';
import { farFromTowns } from '../../common-rules';
import { hasBusiness, isTooMuch, NO, YES } from './business';
import { isNotOrdinarilyResident } from './residence';

/** The full form is ITR-3 with a business, otherwise ITR-2. */
const fullForm = [{ page: 'proceedpage3', when: hasBusiness }, { page: 'proceedpage2' }];

/**
 * Builds a yes/no question where Yes ends the questions with the full form and No goes on to the
 * next page. Yes takes its target from fullForm, so a person with a business reaches proceedpage3
 * and one without reaches proceedpage2. The caller gives only what differs: the value and the
 * target of No, and a help text if there is one.
 */
const excludes = (name: string, asks: Text, no: string, next: string, help?: Text) =>
  question(name, asks, [answer('Y', YES, 'ITR', fullForm), answer('N', NO, no, next)], { help });

/**
 * Not built with excludes, because Yes leads to ITR-3 whatever hasBusiness says: this income is
 * business income itself. With fullForm, somebody who has a partner's share but no business in the
 * earlier answers would land on ITR-2.
 */
const otherBusiness = question(
  'Pre24',
  [
    'Do you have income or a loss from speculation (such as intraday trading), futures or options, from commission or agency, or as a partner in a firm?',
    'क्या आपकी सट्टे (जैसे इंट्राडे ट्रेडिंग), फ्यूचर या ऑप्शन से, कमीशन या एजेंसी से, या किसी फर्म के भागीदार के रूप में आय या हानि है?',
  ],
  [answer('Y', YES, 'ITR', 'proceedpage3'), answer('N', NO, 'nopre25', 'Pre25')],
);

/**
 * The help takes the two languages of farFromTowns apart, index 0 for English and 1 for Hindi, to
 * fit each into its own sentence.
 */
const gains = excludes(
  'Pre25',
  [
    'Did you sell land, a house, shares, gold or virtual digital assets, or redeem mutual fund units?',
    'क्या आपने भूमि, मकान, शेयर, सोना या आभासी डिजिटल आस्तियाँ बेचीं, या म्यूचुअल फंड की यूनिटें भुनाईं?',
  ],
  'nopre26',
  'Pre26',
  [
    `Goods of your business do not count, nor does farmland ${farFromTowns[0]}.`,
    `आपके कारबार का माल नहीं गिना जाता, न ${farFromTowns[1]} की कृषि भूमि।`,
  ],
);

/**
 * Only the answer "One" leads to Pre27, since that question is about the loss of this single
 * house. "None" skips it and goes to Pre28, and "More than one" ends with the full form at once.
 */
const houses = question(
  'Pre26',
  ['How many house properties do you own?', 'आपकी कितनी गृह संपत्तियाँ हैं?'],
  [
    answer('val_0', ['None', 'कोई नहीं'], 'nopre28', 'Pre28'),
    answer('1', ['One', 'एक'], 'yespre28', 'Pre27'),
    answer('m1', ['More than one', 'एक से अधिक'], 'ITR', fullForm),
  ],
  {
    before: notes([
      'Each house, flat or shop counts, let or not, but not where you run your own business.',
      'हर मकान, फ़्लैट या दुकान गिनी जाती है, किराए पर हो या न हो, पर वह नहीं जहाँ आपका अपना कारबार है।',
    ]),
    help: ['Land without a building does not count.', 'बिना भवन की भूमि नहीं गिनी जाती।'],
  },
);

/**
 * Both answers go on to Pre28, so a Yes does not end the questions here. It is kept in PRE27 and
 * takes effect only at Pre34, through isComplex.
 */
const houseLoss = question(
  'Pre27',
  [
    'Is there a loss from this house that you want to carry forward?',
    'क्या इस मकान से कोई हानि है जिसे आप अग्रनीत करना चाहते हैं?',
  ],
  [answer('Y', YES, 'yespre28', 'Pre28'), answer('N', NO, 'nopre28', 'Pre28')],
);

const winnings = excludes(
  'Pre28',
  ['Did you win in a lottery, a game or a race?', 'क्या आपने लॉटरी, खेल या दौड़ में कुछ जीता?'],
  'nopre29',
  'Pre29',
);
/**
 * The limit itself still counts as No, because the question asks for income above it.
 */
const farm = excludes(
  'Pre29',
  [
    `Is your agricultural income above ${en(limits.agriculturalIncome)}?`,
    `क्या आपकी कृषि आय ${hi(limits.agriculturalIncome)} से अधिक है?`,
  ],
  'nopre30',
  'Pre30',
);
/**
 * Concerns losses from earlier years, unlike Pre27, which asks about a loss of this year that is
 * to be carried into later ones.
 */
const losses = excludes(
  'Pre30',
  ['Do you bring forward losses of earlier years?', 'क्या आप पिछले वर्षों की हानियाँ आगे ला रहे हैं?'],
  'nopre31',
  'Pre31',
);
const unexplained = excludes(
  'Pre31',
  [
    'Do you have income that is taxed at a special rate, such as unexplained credits?',
    'क्या आपकी ऐसी आय है जिस पर विशेष दर से कर लगता है, जैसे अस्पष्टीकृत जमा?',
  ],
  'nopre32',
  'Pre32',
);
const relief = excludes(
  'Pre32',
  [
    'Do you claim relief for tax paid outside India?',
    'क्या आप भारत के बाहर चुकाए गए कर के लिए राहत का दावा करते हैं?',
  ],
  'nopre33',
  'Pre33',
);
const spouses = excludes(
  'Pre33',
  [
    'Is your income shared with your spouse under the Portuguese Civil Code (section 5A)?',
    'क्या आपकी आय पुर्तगाली सिविल संहिता (धारा 5क) के अधीन पति या पत्नी के साथ बाँटी जाती है?',
  ],
  'nopre34',
  'Pre34',
);

/**
 * Gathers the obstacles to a simple form that earlier answers recorded without ending the
 * questions. One of them is enough. It is built when the module loads, so houseLoss has to be
 * defined above it.
 */
const isComplex = any(isNotOrdinarilyResident, isTooMuch, equal(houseLoss.asked.PRE27, 'Y'));

/**
 * The last question, where No has to settle the form from all that was recorded. The order of the
 * routes matters, as the later conditions are wider. With a business and a house loss to carry
 * forward, the first route gives ITR-3; if the plain hasBusiness route came earlier, the same
 * person would get ITR-4. With the loss but no business it is ITR-2, with only a business ITR-4,
 * and with neither the last route, which has no condition, gives ITR-1.
 */
const credit = question(
  'Pre34',
  [
    'Do you claim tax that was deducted in the name of another person?',
    'क्या आप ऐसे कर का दावा करते हैं जो किसी अन्य व्यक्ति के नाम से काटा गया?',
  ],
  [
    answer('Y', YES, 'yesdummy', fullForm, 'Pre34_label_627'),
    answer('N', NO, 'nodummy', [
      { page: 'proceedpage3', when: all(isComplex, hasBusiness) },
      { page: 'proceedpage2', when: isComplex },
      { page: 'proceedpage4', when: hasBusiness },
      { page: 'proceedpage' },
    ]),
  ],
);

/**
 * Listed by page number from Pre24 to Pre34. The path of the user comes from the targets in the
 * answers, not from this list, but a question left out here would be missing from both exports
 * below.
 */
const questions = [
  ...[otherBusiness, gains, houses, houseLoss, winnings, farm],
  ...[losses, unexplained, relief, spouses, credit],
];
export const asked = questions.map(({ asked }) => asked);
export default questions.map(({ page }) => page);
