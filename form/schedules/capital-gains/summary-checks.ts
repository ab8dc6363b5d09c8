/** Checks that compare the sales, their deductions and the gains under treaties. */
import { gainRates } from '../../../law/year';
import {
  all,
  any,
  checks,
  equal,
  fails,
  greater,
  isYes,
  less,
  not,
  notBelowZero,
  notEqual,
  rupees,
  silent,
  sum,
  total,
  warns,
  type Field,
  type OptionList,
  type Text,
} from '../../define';
import { isEntered } from '../../exempt-heads';
import { LONG_TERM_ITEMS, SHORT_TERM_ITEMS } from '../../options/capital-gains';
import { Applies } from '../../ticks';
import { TaxableHeads } from '../institutions/ie-1-2-fields';
import { NRIOnSec112and115Dtls as Unlisted } from './non-resident-fields';
import { ExemptionUs54 as Spared } from './other-asset-fields';
import { isNonResident } from '../../general/shared';
import { LongTermGains } from './deemed-and-pass-through-fields';
import { Deduction as Detailed, ScheduleCG } from './deduction-fields';
import { LongAtTreatyRates, ShortAtTreatyRates } from './treaty-fields';
import { longItems, shortItems } from './treaty-rules';
import { PassThroughFunds } from '../pass-through/fields';
import { Proviso112Applicabledtls as Listed } from './security-fields';
import { CGLossRemAftSetOff as Remains } from './set-off-fields';

/**
 * Compares the deduction taken in the sales with the total of the details. 50,000 against 0 lacks
 * details; 0 against 0 does not, because nothing is claimed.
 */
const lacksDetails = (spared: Field, detailed: Field) => all(greater(spared, 0), equal(detailed, 0));
/**
 * Covers only details that are 0. Details above 0 are left to `agrees`, so one pair of amounts
 * never gets both messages.
 */
const hasDetails = (spared: Field, detailed: Field, ...[section, hindi]: Text) =>
  fails(lacksDetails(spared, detailed), [
    `A deduction under section ${section} is claimed, but its details are missing. Enter them under "Gain put into a new asset".`,
    `धारा ${hindi} के अधीन कटौती का दावा है, किंतु उसके ब्यौरे नहीं हैं। उन्हें "नई आस्ति में लगाया गया अभिलाभ" में भरें।`,
  ]);
/**
 * Works in both directions: with 50,000 deducted in the sales, details of 40,000 and of 60,000
 * both fail, and so do details with no deduction in the sales. Equal amounts pass.
 */
const agrees = (spared: Field, detailed: Field, ...[section, hindi]: Text) =>
  fails(all(greater(detailed, 0), notEqual(detailed, spared)), [
    `Enter what is missing, or correct what is wrong: the details under section ${section} differ from what the sales deduct.`,
    `जो छूटा है उसे भरें, या जो गलत है उसे सुधारें: धारा ${hindi} के ब्यौरे विक्रयों की कटौती से मेल नहीं खाते।`,
  ]);

/**
 * Each of these four tuples holds the deduction in the sales, the total of the details, and the
 * section in English and Hindi. That is the parameter order of `hasDetails` and `agrees`, into
 * which they are spread, and `as const` keeps the length and order known to the compiler. A
 * further section needs a tuple, a place in `hasMissingDetails` and its two entries in the checks.
 */
const ofSectionD = [Spared.Total54D, Detailed.CG_New_TotalDeduction54D, '54D', '54घ'] as const;
const ofSectionEC = [Spared.Total54EC, Detailed.CG_New_TotalDeduction54EC, '54EC', '54ङग'] as const;
const ofSectionG = [Spared.Total54G, Detailed.CG_New_TotalDeduction54G, '54G', '54छ'] as const;
const ofSectionGA = [Spared.Total54GA, Detailed.CG_New_TotalDeduction54GA, '54GA', '54छक'] as const;

/** Whether a deduction is claimed in the sales, but its details are missing. */
export const hasMissingDetails = any(
  ...[ofSectionD, ofSectionEC, ofSectionG, ofSectionGA].map(([spared, detailed]) =>
    lacksDetails(spared, detailed),
  ),
);

/**
 * The first element of an option is its code, which is skipped here; the English and Hindi names
 * follow it.
 */
const exceeds = ([, english, hindi]: OptionList['options'][number], gain: Field): Text => [
  `“Gains under tax treaties” has more for item ${english} than its whole gain: ${rupees(gain)}. Lower the amount there, or correct this gain.`,
  `"कर संधियों के अधीन अभिलाभ" में मद "${hindi}" के लिए उसके पूरे अभिलाभ, ${rupees(gain)}, से अधिक राशि भरी गई है। वहाँ राशि घटाएँ या यह अभिलाभ सुधारें।`,
];
/**
 * Adds up all rows of the item, since one gain may be split between several rows. With a gain of
 * 100,000, rows of 60,000 and 50,000 warn, while 60,000 and 40,000 do not. A loss counts as 0, so
 * any positive amount entered for it warns. The treaty rules propose the whole gain in every row,
 * so a second row for the same item exceeds the limit until the amounts are divided.
 */
const short = (code: keyof typeof shortItems) =>
  warns(
    greater(
      sum(ShortAtTreatyRates.DTAAamt, equal(ShortAtTreatyRates.ItemNoincl, code)),
      notBelowZero(shortItems[code].gain),
    ),
    exceeds(
      SHORT_TERM_ITEMS.options.find(([own]) => own === code)!,
      shortItems[code].gain,
    ),
  );
/**
 * The same comparison for the long-term table. Table, option list and gains must all be the
 * long-term ones, because the codes of the two lists differ.
 */
const long = (code: keyof typeof longItems) =>
  warns(
    greater(
      sum(LongAtTreatyRates.DTAAamt, equal(LongAtTreatyRates.ItemNoincl, code)),
      notBelowZero(longItems[code].gain),
    ),
    exceeds(
      LONG_TERM_ITEMS.options.find(([own]) => own === code)!,
      longItems[code].gain,
    ),
  );

/**
 * Expects what is left of a loss as a positive amount, so 0 stays quiet. It warns and does not
 * fail, because a loss can rightly be left over; the question asks for a sale that may have been
 * forgotten. The last parameter replaces “this rate” where the loss is not tied to a single rate.
 */
const remains = (loss: Field, [of, hindi]: Text, [atRate, hindiAtRate] = ['this rate', 'इस दर']) =>
  warns(greater(loss, 0), [
    `${rupees(loss)} of ${of} are left after set-off: they reduce no other income, and this form carries none forward. Is every sale at ${atRate} entered, with price and cost right by its papers?`,
    `मुजरे के बाद ${rupees(loss)} की ${hindi} शेष है, जो किसी अन्य आय से मुजरा नहीं होती और इस प्रपत्र में अग्रनीत भी नहीं होती। क्या ${hindiAtRate} वाले सभी विक्रय भरे हैं, दस्तावेज़ों के अनुसार सही मूल्य और लागत के साथ?`,
  ]);

/**
 * The check for item B7 adds price and deductions, so that a row with a price of 0 and costs of
 * 5,000 is still found for a resident. The one for item B11a2 allows an amount equal to that of
 * Schedule PTI and fails only above it. The last check applies only to the associations ticked and
 * only once gains are entered; its message is attached to the answer in Schedule IE-2, because
 * that is what has to change.
 */
export const summaryChecks = checks({
  VF_CG_TempFields_Temp_54EC: hasDetails(...ofSectionEC),
  VF_CG_TempFields_Temp_54G: hasDetails(...ofSectionG),
  VF_CG_TempFields_Temp_54GA: hasDetails(...ofSectionGA),
  VF_CG_TempFields_Temp_54D: hasDetails(...ofSectionD),
  VF_CG_TempFields_Total_54EC_ded: agrees(...ofSectionEC),
  VF_CG_TempFields_Total_54D_ded: agrees(...ofSectionD),
  VF_CG_TempFields_Total_54G_ded: agrees(...ofSectionG),
  VF_CG_TempFields_Total_54GA_ded: agrees(...ofSectionGA),

  // Shares of non-residents have no indexation.
  CGPartETemp_temp_B4c: warns(all(not(isNonResident), less(Listed.BalanceCG, 0)), [
    `Listed securities come to ${rupees(Listed.BalanceCG)}, a loss. For shares indexation can make it larger: enter them under “Other assets”. Are these bonds or debentures, which have no indexation?`,
    `सूचीबद्ध प्रतिभूतियों का परिणाम ${rupees(Listed.BalanceCG)} है, अर्थात हानि। शेयरों पर सूचकांकन से यह बढ़ सकती है: उन्हें "अन्य आस्तियाँ" में भरें। क्या ये बंधपत्र या डिबेंचर हैं, जिन पर सूचकांकन नहीं होता?`,
  ]),
  CGPartETemp_temp_B7c: fails(
    all(not(isNonResident), greater(total(sum(Unlisted.FullConsideration), sum(Unlisted.TotalDedn)), 0)),
    [
      'The securities of item B7 are for non-residents only. Delete them, or correct the residential status.',
      'मद B7 की प्रतिभूतियाँ केवल अनिवासियों के लिए हैं। उन्हें हटाएँ या आवासीय प्रास्थिति सुधारें।',
    ],
  ),
  // Items B11a1 and B5 are copied from Schedules PTI and 112A, so their checks never fail.
  CGPartETemp_temp_B11a1: silent,
  CGPartETemp_temp_B11a2: fails(
    greater(LongTermGains.PassThrIncNatureLTCG10Per, sum(PassThroughFunds.LongTermCGOth.CurrYrAmountOfInc)),
    [
      `The pass-through gain at ${gainRates.long}% exceeds the other long-term gains of Schedule PTI. Correct the amount.`,
      `${gainRates.long} % पर पास-थ्रू अभिलाभ अनुसूची पीटीआई के अन्य दीर्घकालिक अभिलाभ से अधिक है। राशि सुधारें।`,
    ],
    { at: [LongTermGains.PassThrIncNatureLTCG10Per] },
  ),
  CGPartETemp_temp_B5: silent,
  CGPartETemp_Temp_StclSetoff15Per: remains(Remains.StclSetoff15Per, [
    `short-term loss at ${gainRates.short}%`,
    `अल्पकालिक हानि (${gainRates.short} %)`,
  ]),
  CGPartETemp_Temp_StclSetoff30Per: remains(Remains.StclSetoff30Per, [
    `short-term loss at ${gainRates.ofInvestors}%`,
    `अल्पकालिक हानि (${gainRates.ofInvestors} %)`,
  ]),
  CGPartETemp_Temp_StclSetoffAppRate: remains(
    Remains.StclSetoffAppRate,
    ['short-term loss at normal rates', 'अल्पकालिक हानि (सामान्य दरें)'],
    ['these rates', 'इन दरों'],
  ),
  // The table of treaties contains gains only, so no loss can be left.
  CGPartETemp_Temp_StclSetoffDTAARate: silent,
  CGPartETemp_Temp_LtclSetOff10Per: remains(Remains.LtclSetOff10Per, [
    `long-term loss at ${gainRates.long}%`,
    `दीर्घकालिक हानि (${gainRates.long} %)`,
  ]),
  CGPartETemp_Temp_LtclSetOff20Per: remains(Remains.LtclSetOff20Per, [
    `long-term loss at ${gainRates.indexed}%`,
    `दीर्घकालिक हानि (${gainRates.indexed} %)`,
  ]),
  CGPartETemp_Temp_LtclSetOffDTAARate: silent,

  InLossSetOff_Temp_DTAA_A1e: short('A1e'),
  InLossSetOff_Temp_DTAA_A2c: short('A2c'),
  // These two never fail, because the two sections of item A3e are checked below, as A3iie and A3ie.
  InLossSetOff_Temp_DTAA_A3e_115AD: silent,
  InLossSetOff_Temp_DTAA_A3e_111A: silent,
  InLossSetOff_Temp_DTAA_A4a: short('A4a'),
  InLossSetOff_Temp_DTAA_A3iie: short('A3iie'),
  InLossSetOff_Temp_DTAA_A3ie: short('A3ie'),
  InLossSetOff_Temp_DTAA_A4b: short('A4b'),
  InLossSetOff_Temp_DTAA_A5e: short('A5e'),
  InLossSetOff_Temp_DTAA_A6g: short('A6g'),
  InLossSetOff_Temp_DTAA_A7: short('A7'),
  InLossSetOff_Temp_DTAA_A8a: short('A8a'),
  // Never fails, because item A8a is already checked above.
  InLossSetOff_Temp_DTAA_A8aii: silent,
  InLossSetOff_Temp_DTAA_A8b: short('A8b'),
  InLossSetOff_Temp_DTAA_A8c: short('A8c'),
  InLossSetOff_Temp_DTAA_B1e: long('B1e'),
  InLossSetOff_Temp_DTAA_B2e: long('B2e'),
  InLossSetOff_Temp_DTAA_B3e: long('B3e'),
  InLossSetOff_Temp_DTAA_B4ie: long('B4ie'),
  InLossSetOff_Temp_DTAA_B5c: long('B5c'),
  InLossSetOff_Temp_DTAA_B6c: long('B6c'),
  InLossSetOff_Temp_DTAA_B7i: long('B7i'),
  InLossSetOff_Temp_DTAA_B7ii: long('B7ii'),
  InLossSetOff_Temp_DTAA_B7iii: long('B7iii'),
  InLossSetOff_Temp_DTAA_B7iv: long('B7iv'),
  InLossSetOff_Temp_DTAA_B8c: long('B8c'),
  // Never fails, because the next check is for the same item.
  InLossSetOff_Temp_DTAA_B9c: silent,
  InLossSetOff_Temp_DTAA_B9f: long('B9f'),
  InLossSetOff_Temp_DTAA_B10e: long('B10e'),
  InLossSetOff_Temp_DTAA_B11a1: long('B11a1'),
  InLossSetOff_Temp_DTAA_B11a2: long('B11a2'),
  InLossSetOff_Temp_DTAA_B11b: long('B11b'),

  IncomeVDA_Temp_9E_ST_LT_SUM: fails(
    all(not(isYes(TaxableHeads.CGIncome)), greater(ScheduleCG.TotalGains, 0)),
    [
      'Schedule IE-2 says that no capital gains are taxable, but Schedule CG has some, and the exemption that is claimed does not cover them. Answer Yes in Schedule IE-2.',
      'अनुसूची आईई-2 के अनुसार कोई कर योग्य पूंजी अभिलाभ नहीं है, किंतु अनुसूची सीजी में अभिलाभ हैं, और जिस छूट का दावा है वह उन पर नहीं है। अनुसूची आईई-2 में "हाँ" चुनें।',
    ],
    { when: all(isYes(Applies.associations), isEntered('gains')), at: [TaxableHeads.CGIncome] },
  ),
});
