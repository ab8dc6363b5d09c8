/**
 * Questions about shares and other assets, and about businesses whose income may be estimated (sections 44AD, 44ADA and
 * 44AE).
 */
import { goodsCarriages, persons, previousYear } from '../../../law/year';
import {
  answer,
  any,
  choice,
  en,
  equal,
  hi,
  notes,
  question,
  requiredAll,
  rowsInList,
  rules,
  table,
  text,
  type GivenAnswer,
  type Text,
} from '../../define';
import { PAN } from '../../formats';
import { COMPANY_TYPES } from '../../options/assessee';
import { HeldUnlistedEqShrPrYrDtls as Shares } from '../../general/table-fields';

/**
 * These are only the labels. What is stored and compared is the 'Y' or 'N' given to answer beside
 * them, so the wording can change without touching a condition.
 */
export const YES: Text = ['Yes', 'हाँ'];
export const NO: Text = ['No', 'नहीं'];

/**
 * Yes and No for a question after which the same page follows in either case. The answer matters only on a later page.
 */
const both = (yes: string, no: string, next: string, place?: string): GivenAnswer[] => [
  answer('Y', YES, yes, next),
  answer('N', NO, no, next, place),
];

/**
 * Filled in on the page of Pre10, above the question itself. Of its columns, companyRules requires
 * the name and the type; PAN and DIN can stay empty as far as the rules here go.
 */
export const CompDirectorPrvYrDtls = table('CompDirectorPrvYrDtls', false, {
  NameOfCompany: text('Name of the company', 'कंपनी का नाम', { length: 125 }),
  CompanyType: choice('Type of company', 'कंपनी का प्रकार', COMPANY_TYPES),
  PAN: text('PAN of the company', 'कंपनी का पैन', { format: PAN }),
  DIN: text('Director identification number (DIN)', 'निदेशक पहचान संख्या (डीआईएन)', { length: 8 }),
});

/**
 * Yes and No both lead to Pre11, yet the answers are written out because the place belongs to Yes
 * here, while the helper above can give one only to No. Yes does not cut the questions short; it
 * takes effect later through isTooMuch.
 */
const director = question(
  'Pre10',
  [
    `Were you a director of a company at any time in ${previousYear}?`,
    `क्या आप ${previousYear} में कभी किसी कंपनी के निदेशक थे?`,
  ],
  [answer('Y', YES, 'pre11', 'Pre11', 'Pre10_3171'), answer('N', NO, 'pre11page', 'Pre11')],
  {
    before: [
      ...notes(
        [
          'Directors of a company file ITR-2 or ITR-3, never one of the simple forms.',
          'कंपनी के निदेशक आईटीआर-2 या आईटीआर-3 दाखिल करते हैं, सरल प्रपत्र कभी नहीं।',
        ],
        [
          'It does not matter whether you were paid, or for how long you were a director.',
          'इससे अंतर नहीं पड़ता कि आपको पारिश्रमिक मिला या नहीं, या आप कितने समय निदेशक रहे।',
        ],
        ['Foreign companies count too.', 'विदेशी कंपनियाँ भी गिनी जाती हैं।'],
        [
          'A partner of a limited liability partnership is not a director.',
          'सीमित दायित्व भागीदारी का भागीदार निदेशक नहीं है।',
        ],
        [
          'Your DIN is in the register of the Ministry of Corporate Affairs.',
          'आपका डीआईएन कारपोरेट कार्य मंत्रालय के रजिस्टर में है।',
        ],
      ),
      rowsInList(
        ['Companies of which you were a director, if any', 'कंपनियाँ जिनके आप निदेशक थे, यदि कोई हों'],
        CompDirectorPrvYrDtls,
      ),
    ],
    help: [
      'If you were not a director, leave the list empty and answer No.',
      'यदि आप निदेशक नहीं थे, तो सूची खाली छोड़ें और "नहीं" चुनें।',
    ],
  },
);

/**
 * The table of shares is defined with the general fields, not here, and this page shows three of
 * its columns. Its required columns are therefore not a matter for companyRules, which covers the
 * directorships alone.
 */
const unlistedShares = question(
  'Pre11',
  [
    `Did you hold unlisted equity shares at any time in ${previousYear}?`,
    `क्या आपने ${previousYear} में कभी असूचीबद्ध इक्विटी शेयर धारित किए?`,
  ],
  both('pre12', 'prepage12', 'Pre12'),
  {
    before: [
      ...notes(
        [
          'If you held unlisted equity shares, you file ITR-2 or ITR-3, never one of the simple forms.',
          'असूचीबद्ध इक्विटी शेयर धारित करने वाले आईटीआर-2 या आईटीआर-3 दाखिल करते हैं, सरल प्रपत्र कभी नहीं।',
        ],
        [
          'Unlisted are shares that are on no recognised stock exchange in India, such as those of a private company.',
          'असूचीबद्ध वे शेयर हैं जो भारत के किसी मान्यताप्राप्त स्टॉक एक्सचेंज में सूचीबद्ध नहीं हैं, जैसे निजी कंपनी के शेयर।',
        ],
        [
          'Shares that you bought or sold during the year count too.',
          'वर्ष में खरीदे या बेचे गए शेयर भी गिने जाते हैं।',
        ],
        [
          'Preference shares, debentures, units and shares of a co-operative bank or society do not count.',
          'अधिमानी शेयर, डिबेंचर, यूनिटें और सहकारी बैंक या सोसाइटी के शेयर नहीं गिने जाते।',
        ],
        ['Enter each company once, however many shares you held.', 'शेयर कितने भी हों, हर कंपनी एक बार भरें।'],
      ),
      rowsInList(
        ['Companies whose shares you held, if any', 'कंपनियाँ जिनके शेयर आपके पास थे, यदि कोई हों'],
        Shares,
        {
          columns: [Shares.NameOfCompany, Shares.CompanyType, Shares.PAN],
        },
      ),
    ],
    help: [
      'If you held none, leave the list empty and answer No.',
      'यदि आपके पास ऐसे शेयर नहीं थे, तो सूची खाली छोड़ें और "नहीं" चुनें।',
    ],
  },
);

/**
 * Yes excludes the simple forms by way of isTooMuch, but the next page is Pre13 in either case.
 */
const abroad = question(
  'Pre12',
  [
    'Did you have an asset (such as foreign shares), an account or income outside India?',
    'क्या भारत के बाहर आपकी कोई आस्ति (जैसे विदेशी शेयर), खाता या आय थी?',
  ],
  both('pre13', 'pagepre13', 'Pre13'),
  {
    help: [
      'An account of your employer or of somebody else counts too, if you could sign for it.',
      'नियोजक या किसी और का खाता भी गिना जाता है, यदि आप उसके लिए हस्ताक्षर कर सकते थे।',
    ],
  },
);

/**
 * The limit itself still counts as No, since the question asks for income above it. The amount
 * comes from law/year, so the question follows the year without a change here.
 */
const highIncome = question(
  'Pre13',
  [
    `Is your total income above ${en(persons.incomeInSimpleForms)}?`,
    `क्या आपकी कुल आय ${hi(persons.incomeInSimpleForms)} से अधिक है?`,
  ],
  both('pre14', 'pagepre14', 'Pre14'),
);

/**
 * Two separate matters share one question, and either of them is enough for Yes. It is the last
 * answer that isTooMuch reads; the questions after it are about businesses.
 */
const special = question(
  'Pre14',
  [
    'Was tax deducted from cash that you withdrew (section 194N), or is tax on shares of your employer deferred?',
    'क्या आपके निकाले गए नकद पर कर काटा गया (धारा 194ढ), या नियोजक के शेयरों पर कर आस्थगित है?',
  ],
  both('pre15', 'pagepre15', 'Pre15', 'secTwo'),
);

/**
 * The first question whose answers part ways: No skips turnover and profit, Pre16 and Pre17, and
 * goes straight to Pre18. Yes also makes hasBusiness true, whatever is answered later.
 */
const trade = question(
  'Pre15',
  ['Do you run a business, such as a shop or a workshop?', 'क्या आप कोई कारबार चलाते हैं, जैसे दुकान या कार्यशाला?'],
  [answer('Y', YES, 'pre16', 'Pre16'), answer('N', NO, 'pre18', 'Pre18')],
  {
    help: [
      'If you only ply or hire out your own goods carriages, answer No: they are asked for below.',
      'यदि आप केवल अपने माल वाहन चलाते या किराए पर देते हैं, तो "नहीं" चुनें: उनके बारे में आगे पूछा जाता है।',
    ],
  },
);

/**
 * The first two answers lead on to Pre17, the other three leave the questions for proceedpage3.
 * Between the two limits of law/year the share of cash decides: with at most persons.inCash
 * percent the answer is '2c', with more it is 'm2c'. The amounts of ₹ 1 crore and ₹ 5 crore are
 * written out in the labels and do not follow law/year.
 */
const turnover = question(
  'Pre16',
  [`What was its turnover in ${previousYear}?`, `${previousYear} में उसका आवर्त कितना था?`],
  [
    answer('1c', ['Up to ₹ 1 crore', '₹ 1 करोड़ तक'], 'upto1C_pre17', 'Pre17', 'Pre16_984'),
    answer(
      '2c',
      [
        `Above ₹ 1 crore, up to ${en(persons.turnover)}, or up to ${en(persons.turnoverWithoutCash)} with at most ${persons.inCash}% in cash`,
        `₹ 1 करोड़ से अधिक, ${hi(persons.turnover)} तक, या अधिकतम ${persons.inCash} % नकद के साथ ${hi(persons.turnoverWithoutCash)} तक`,
      ],
      'Pre161To2Pre17',
      'Pre17',
      'Pre16_label_859',
    ),
    answer(
      'm2c',
      [
        `Above ${en(persons.turnover)}, more than ${persons.inCash}% of it received in cash`,
        `${hi(persons.turnover)} से अधिक, जिसका ${persons.inCash} % से अधिक नकद मिला`,
      ],
      'LandITR',
      'proceedpage3',
    ),
    answer(
      '2to5andcash',
      [
        `Above ${en(persons.turnoverWithoutCash)}, up to ₹ 5 crore, at most ${persons.inCash}% of it received in cash`,
        `${hi(persons.turnoverWithoutCash)} से अधिक, ₹ 5 करोड़ तक, जिसका अधिकतम ${persons.inCash} % नकद मिला`,
      ],
      'Pre16cashLoadITR3',
      'proceedpage3',
    ),
    answer('m5cr', ['Above ₹ 5 crore', '₹ 5 करोड़ से अधिक'], 'LoadITR3', 'proceedpage3'),
  ],
);

/**
 * "It" is the turnover from Pre16, so this page makes sense only after that one. No leaves for
 * proceedpage3 without asking about a profession or goods carriages; hasBusiness still holds then,
 * because Pre15 was answered Yes on the way here.
 */
const estimated = question(
  'Pre17',
  [
    `Do you declare at least ${persons.profit}% of it as income (${persons.profitNotInCash}% of what was not paid in cash)?`,
    `क्या आप उसका कम से कम ${persons.profit} % (नकद से भिन्न प्राप्ति का ${persons.profitNotInCash} %) आय के रूप में घोषित करते हैं?`,
  ],
  [answer('Y', YES, 'pre18', 'Pre18'), answer('N', NO, 'ITR', 'proceedpage3')],
);

/**
 * Reached by No in Pre15 as well as by Yes in Pre17, so somebody with both a shop and a practice
 * is asked about each. No passes over Pre19 and Pre20.
 */
const profession = question(
  'Pre18',
  [
    'Do you practise a profession, such as medicine, law or accountancy?',
    'क्या आप कोई वृत्ति करते हैं, जैसे चिकित्सा, विधि या लेखाकर्म?',
  ],
  [answer('Y', YES, 'yespre19', 'Pre19', 'Pre18_label_736'), answer('N', NO, 'Nopre21', 'Pre21')],
);

/**
 * The second answer also takes receipts between the two limits if too much of them was cash: above
 * persons.receipts, with more than persons.inCash percent in cash, the answer is 'M50'. That one
 * leaves the questions before goods carriages are asked for.
 */
const receipts = question(
  'Pre19',
  ['What were your gross receipts from it?', 'उससे आपकी सकल प्राप्तियाँ कितनी थीं?'],
  [
    answer(
      'L50',
      [
        `Up to ${en(persons.receipts)}, or up to ${en(persons.receiptsWithoutCash)} with at most ${persons.inCash}% in cash`,
        `${hi(persons.receipts)} तक, या अधिकतम ${persons.inCash} % नकद के साथ ${hi(persons.receiptsWithoutCash)} तक`,
      ],
      'upto50pre20',
      'Pre20',
    ),
    answer('M50', ['More than that', 'उससे अधिक'], 'ITR', 'proceedpage3'),
  ],
);

/**
 * "Them" refers to the receipts of Pre19. Unlike Pre17, a single percentage applies, however the
 * receipts were paid.
 */
const half = question(
  'Pre20',
  [
    `Do you declare at least ${persons.profitOfProfession}% of them as income?`,
    `क्या आप उनका कम से कम ${persons.profitOfProfession} % आय के रूप में घोषित करते हैं?`,
  ],
  [answer('Y', YES, 'yespre21', 'Pre21'), answer('N', NO, 'ITR', 'proceedpage3')],
);

/**
 * Asked of those without a business or profession, too, since both paths meet here. No goes to
 * Pre24, the page that also follows a fleet within the limit.
 */
const lorries = question(
  'Pre21',
  ['Do you hire out or ply goods carriages?', 'क्या आप माल वाहन चलाते या किराए पर देते हैं?'],
  [answer('Y', YES, 'yespre22', 'Pre22'), answer('N', NO, 'zeropre24', 'Pre24', 'secThree')],
);

/**
 * What counts is the highest number at one time, not the sum over the year: whoever owned 6 and
 * replaced 2 of them had 8 in all, but answers for 6. A fleet of exactly goodsCarriages.most still
 * belongs to 'L10'. The values 'L10' and 'M10' are fixed names and stay the same if the limit
 * changes.
 */
const fleet = question(
  'Pre22',
  ['How many did you own at the most at one time?', 'एक समय में आपके पास अधिक से अधिक कितने थे?'],
  [
    answer('L10', [`Up to ${goodsCarriages.most}`, `${goodsCarriages.most} तक`], 'upto10pre23', 'Pre24'),
    answer(
      'M10',
      [`More than ${goodsCarriages.most}`, `${goodsCarriages.most} से अधिक`],
      'ITR',
      'proceedpage3',
    ),
  ],
);

/**
 * Whether there is a business whose income may be estimated. Such a person files ITR-4, or ITR-3 if other income does
 * not fit into ITR-4.
 */
export const hasBusiness = any(
  equal(trade.asked.PRE15, 'Y'),
  equal(profession.asked.PRE18, 'Y'),
  equal(lorries.asked.PRE21, 'Y'),
);

/** Whether an answer excludes the simple forms, ITR-1 and ITR-4. */
export const isTooMuch = any(
  ...[director.asked.PRE10, unlistedShares.asked.PRE11, abroad.asked.PRE12].map((answer) =>
    equal(answer, 'Y'),
  ),
  equal(highIncome.asked.PRE13, 'Y'),
  equal(special.asked.PRE14, 'Y'),
);

/**
 * Exported by name because the default export carries only the pages; these rules take effect only
 * where this export is used.
 */
export const companyRules = rules(
  requiredAll([CompDirectorPrvYrDtls.NameOfCompany, CompDirectorPrvYrDtls.CompanyType]),
);

/**
 * A new question has to be added here, too, or neither its answer nor its page is exported. The
 * order is that of the numbers Pre10 to Pre22, but the path of the user comes from the next page
 * named in each answer, not from this list.
 */
const questions = [
  ...[director, unlistedShares, abroad, highIncome, special],
  ...[trade, turnover, estimated, profession, receipts, half, lorries, fleet],
];
/**
 * The fields that hold the answers, each under the name of its question in capitals: Pre15 is read
 * as PRE15, as in hasBusiness.
 */
export const asked = questions.map(({ asked }) => asked);
export default questions.map(({ page }) => page);
