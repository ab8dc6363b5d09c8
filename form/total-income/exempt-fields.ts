/*
 * Declares the amounts, choices and dates of Part B1, with their labels and help in English and
 * Hindi, grouped into entities by their place in the return. Nothing is calculated here: sums such
 * as (9 + 10) are only words in a label, and must be kept in step with whatever fills the fields.
 * Rates, limits and years in the texts come from the year's law, so they change there and not
 * here. The amounts run from contributions and other income through deductions and additions to
 * the heads of income and the total. `exempt-checks.ts` reads the amounts and answers of
 * `TIDeductions`.
 */
import { assessmentYear, gainRates, limits, portions, previousYear, rateOf } from '../../law/year';
import { amount, choice, date, en, entity, hi, optionList, shown, text, type Text } from '../define';

/**
 * The common start of the path of every entity below. `ShortTerm` and `LongTerm` stand directly
 * under it, beside `CapGain` and not inside it, although their totals belong to capital gains. A
 * change here moves all the entities at once.
 */
const PLACE = 'ITRForm7.PartBTI1';

/**
 * Shared by the questions on Form 9A and Form 10. Each row holds the code, then the English and
 * the Hindi label. `ti1Checks` tests both answers with `isNo`, so the codes matter beyond the
 * display.
 */
const WAS_FURNISHED = optionList('wasFurnished', [
  ['Y', 'Yes', 'हाँ'],
  ['N', 'No', 'नहीं'],
]);

export const PartB_TI = entity('PartB_TI', `${PLACE}.PartB_TI`, {
  VcCorpusSec11: amount(
    'Voluntary contributions forming part of the corpus, exempt',
    'कॉर्पस का भाग बनने वाले स्वैच्छिक अंशदान, छूट प्राप्त',
  ),
  AggregateIncomeUs1112: amount(
    'Aggregate of income referred to in sections 11 and 12 or section 10(23C)(iv) to (via), without voluntary contributions',
    'धारा 11 और 12 या धारा 10(23ग)(iv) से (viक) में निर्दिष्ट समग्र आय, स्वैच्छिक अंशदानों के बिना',
  ),
  AmtEligibleUS111C: amount(
    'Amount eligible for exemption under section 11(1)(c): income applied outside India with approval of the Board',
    'धारा 11(1)(ग) के अधीन छूट की पात्र राशि: बोर्ड के अनुमोदन से भारत के बाहर उपयोजित आय',
    {
      help: [
        'Enter this amount here, in part A of Schedule A and in its line B 5.',
        'यह राशि यहाँ, अनुसूची ए के भाग A में और उसकी पंक्ति B 5 में भरें।',
      ],
    },
  ),
  ApprovalNo: text('Approval number', 'अनुमोदन संख्या'),
  disp_DateOfApproval: shown('DateOfApproval'),
  DateOfApproval: date('Date of approval', 'अनुमोदन की तारीख'),
  IncToBeApplied: amount('Income to be applied (2 + 3 - 4a)', 'उपयोजित की जाने वाली आय (2 + 3 - 4a)'),
  IncChargeableUs11_4: amount(
    'Income chargeable under section 11(4): income of a business undertaking above what its accounts show',
    'धारा 11(4) के अधीन प्रभार्य आय: कारबार उपक्रम के लेखाओं में दिखाई गई आय से अधिक आय',
  ),
  TotalTI: amount(
    'Total (5 - 6 + 7 + 8, in which 5 - 6 + 7 iv + 7 v counts as no less than 0, nor than the income of section 11(1)(c) in Schedule 115BBI)',
    'योग (5 - 6 + 7 + 8, जिसमें 5 - 6 + 7 iv + 7 v न 0 से कम गिना जाता है, न अनुसूची 115खखझ में धारा 11(1)(ग) की आय से)',
  ),
  IncomeFromHP: amount(
    'Income that is not part of the total above: house property',
    'ऊपर के योग में शामिल न होने वाली आय: गृह संपत्ति',
  ),
  TotIncNotPart7And11Abv: amount(
    'Income from house property, business, capital gains and other sources',
    'गृह संपत्ति, कारबार, पूंजी अभिलाभ और अन्य स्रोतों से आय',
  ),
  GrossIncome: amount('Gross income (9 + 10)', 'सकल आय (9 + 10)'),
  CurrentYear: amount('Losses of the current year set off', 'मुजरा की गई चालू वर्ष की हानियाँ'),
  TotalIncome: amount('Total income (11 - 12)', 'कुल आय (11 - 12)'),
  IncChargeableTaxSplRates: amount(
    'Income in it chargeable to tax at special rates',
    'इसमें विशेष दरों पर कर से प्रभार्य आय',
  ),
  DonationsUs115BBC: amount(
    `Anonymous donations in it, taxed at ${rateOf('5BBC')}% under section 115BBC`,
    `इसमें धारा 115खखग के अधीन ${rateOf('5BBC')} % पर कर योग्य अनाम संदान`,
  ),
  IncChargblUs115BBI: amount(
    `Income in it chargeable at ${rateOf('5BBI')}% under section 115BBI`,
    `इसमें धारा 115खखझ के अधीन ${rateOf('5BBI')} % पर प्रभार्य आय`,
  ),
  AggrIncToBeTaxed: amount(
    'Aggregate income to be taxed at normal rates (13 - 14 - 15 - 16)',
    'सामान्य दरों पर कर योग्य समग्र आय (13 - 14 - 15 - 16)',
  ),
  TempMaxExemptionUs13_A: amount('Highest exemption under section 13A', 'धारा 13क के अधीन अधिकतम छूट', {
    json: false,
    countedLast: false,
  }),
  TempTotIncNotPart7And11AbvWithoutBP: amount(
    'Income under the heads without business profits',
    'शीर्षों के अधीन आय, कारबार के लाभ के बिना',
    { json: false, countedLast: false },
  ),
});

/**
 * The total is declared ahead of the donations, and `countedBefore` names the first of these by
 * its full key: the entity's name, an underscore and the field's name. This is a plain string, so
 * renaming either part means changing it here too.
 */
export const VoluntaryContributions = entity('VoluntaryContributions', `${PLACE}.VoluntaryContributions`, {
  TotIncFromVC: amount(
    'Income from voluntary contributions other than corpus',
    'कॉर्पस से भिन्न स्वैच्छिक अंशदानों से आय',
    { countedBefore: 'VoluntaryContributions_CorpusDonationUS80G' },
  ),
  CorpusDonationUS80G: amount(
    'Donations for the renovation or repair of places notified under section 80G(2)(b)',
    'धारा 80छ(2)(ख) के अधीन अधिसूचित स्थानों के नवीकरण या मरम्मत के लिए संदान',
  ),
  CorpusOtherThan80G: amount('Other donations', 'अन्य संदान'),
});

export const TIDeductions = entity('TIDeductions', `${PLACE}.TIDeductions`, {
  TotalDeductions: amount('Application of income, total', 'आय का उपयोजन: योग', {
    countedBefore: 'TIDeductions_AmtAppliedtForCharitablePurpose',
  }),
  AmtAppliedtForCharitablePurpose: amount(
    "Applied to charitable or religious purposes in India, or to the stated objects, out of this year's income",
    'इस वर्ष की आय में से भारत में पूर्त या धार्मिक प्रयोजनों या घोषित उद्देश्यों के लिए उपयोजित राशि',
  ),
  AmtAppForCharitablePurposeRepayment: amount(
    'Repayment of a loan or borrowing earlier applied and not claimed as application',
    'ऐसे ऋण या उधार का प्रतिसंदाय जो पहले उपयोजित हुआ और उपयोजन के रूप में जिसका दावा नहीं किया गया',
  ),
  AmtAppliedSpecifiedMode: amount(
    'Put back into the corpus in the modes of section 11(5), earlier applied and not claimed as application',
    'धारा 11(5) के ढंगों से कॉर्पस में वापस डाली गई राशि, जो पहले उपयोजित हुई और उपयोजन के रूप में जिसका दावा नहीं किया गया',
  ),
  AmtDeemedForCharitable: amount(
    'Form 9A: income deemed to have been applied in the year (clause (2) of Explanation 1 to section 11(1))',
    'प्रपत्र 9क: वर्ष में उपयोजित मानी गई आय (धारा 11(1) के स्पष्टीकरण 1 का खंड (2))',
    {
      help: [
        `Enter the income of Form 9A: not received in ${previousYear}, or to be spent in ${assessmentYear}. Schedule VC or AI must include it once. Unless spent in time, it is taxed. Income that comes later may be spent in the year in which it comes, or in the next.`,
        `प्रपत्र 9क की आय भरें: जो ${previousYear} में प्राप्त नहीं हुई, या ${assessmentYear} में खर्च होगी। वह अनुसूची वीसी या एआई में एक ही बार शामिल हो। जो समय पर खर्च न हो, उस पर कर लगता है। जो आय बाद में मिलती है, वह उसी वर्ष या उसके अगले वर्ष में खर्च हो सकती है।`,
      ],
    },
  ),
  ExercisedBfDueDateFlag: choice(
    'Has the option been exercised in Form 9A before the due date?',
    'क्या नियत तारीख से पहले प्रपत्र 9क में विकल्प का प्रयोग किया गया?',
    WAS_FURNISHED,
  ),
  DispDateOfFurnishing: shown('DateOfFurnishing'),
  DateOfFurnishing: date('Date of furnishing Form 9A', 'प्रपत्र 9क प्रस्तुत करने की तारीख'),
  AmtAccumulatedForCharitable: amount(
    `Accumulated or set apart, up to ${portions.setApart}% of the income`,
    `संचित या अलग रखी गई राशि, आय के ${portions.setApart} % तक`,
  ),
  AmtFulfilledUs11_2: amount(
    'Form 10: accumulated beyond line v for specified purposes, the conditions of sections 11(2) and 11(5) or of the third proviso to section 10(23C) being fulfilled',
    'प्रपत्र 10: पंक्ति v के अतिरिक्त विनिर्दिष्ट प्रयोजनों के लिए संचित आय, जब धारा 11(2) और 11(5) की या धारा 10(23ग) के तीसरे परंतुक की शर्तें पूरी हों',
    {
      help: [
        'Enter the amount of this year’s Form 10, but no more than is left beyond line v. Fill in lines 7 iv and 7 v first. Those two lines raise what is left. If Form 10 names more, first see whether income is missing. Schedule A may also count what was not spent, such as provisions or depreciation. The money of line v is bound to no purpose.',
        'इस वर्ष के प्रपत्र 10 की राशि भरें, पर पंक्ति v के बाद शेष राशि से अधिक नहीं। पहले पंक्ति 7 iv और 7 v भरें। उन दो पंक्तियों से शेष राशि बढ़ती है। यदि प्रपत्र 10 में अधिक राशि है, तो पहले देखें कि कोई आय छूटी तो नहीं। हो सकता है कि अनुसूची ए में ऐसी राशि भी हो जो खर्च नहीं हुई, जैसे प्रावधान या अवक्षयण। पंक्ति v की राशि किसी प्रयोजन से नहीं बँधती।',
      ],
    },
  ),
  MostSetApart: amount('Highest amount of line v', 'पंक्ति v की अधिकतम राशि', { json: false }),
  MostAccumulated: amount('Highest amount of line vi', 'पंक्ति vi की अधिकतम राशि', { json: false }),
  BeyondFreePart: amount(
    'Left beyond line v: only this needs Form 10',
    'पंक्ति v के बाद शेष: केवल इसके लिए प्रपत्र 10 चाहिए',
    { json: false, forFilling: true },
  ),
  LeftForForm10: amount('Neither applied nor set apart so far', 'अब तक न उपयोजित, न अलग रखी गई राशि', {
    json: false,
    forFilling: true,
  }),
  IsForm10Furnished: choice('Has Form 10 been furnished?', 'क्या प्रपत्र 10 प्रस्तुत किया गया?', WAS_FURNISHED, {
    help: [
      'Form 10 is the statement of accumulation, not the audit report in Form 10B or 10BB, nor the registration in Form 10AC.',
      'प्रपत्र 10 संचय का विवरण है, न कि प्रपत्र 10ख या 10खख की लेखापरीक्षा रिपोर्ट या प्रपत्र 10कग का पंजीकरण।',
    ],
  }),
  DispDateOfFurnishingForm10: shown('DateOfFurnishingForm10'),
  DateOfFurnishingForm10: date('Date of furnishing Form 10', 'प्रपत्र 10 प्रस्तुत करने की तारीख'),
  DateOfReport: date(
    'The audit report was furnished on this day. Check that this is the date of Form 10, too',
    'लेखापरीक्षा रिपोर्ट इसी दिन प्रस्तुत हुई थी। देखें कि प्रपत्र 10 की तारीख भी यही है',
    { json: false, forFilling: true },
  ),
  LastDayOfForm10: date('Last day for Form 10', 'प्रपत्र 10 का अंतिम दिन', { json: false, forFilling: true }),
});

/**
 * English comes first and Hindi second, and `TIAdditions` relies on this: one field takes the pair
 * whole, another picks items 0 and 1 and adds a sentence to each. The payment must stay in
 * Schedule A because it is added back here. A payment of 50,000 counted as applied and added back
 * comes to nothing; taken out of Schedule A as well, it would raise the income twice.
 */
const staysInScheduleA: Text = [
  'Enter the amount here, and leave the payment in Schedule A, too. Unpaid bills do not count here, nor does what corpus, loans or older money paid for.',
  'राशि यहाँ भरें, और भुगतान अनुसूची ए में भी रहने दें। बकाया बिल यहाँ नहीं गिने जाते, न वह जो कॉर्पस, ऋण या पिछले वर्षों के धन से चुकाया गया।',
];
/**
 * These amounts raise the income again after the deductions. For missing TDS only a portion of the
 * payment is entered: at 30%, a payment of 200,000 gives 60,000. For cash above the limit, the
 * label names no such portion. The two fields on the repair corpus describe the same lapse under
 * different provisions, one for section 11 and one for section 10(23C), so they are not duplicates
 * to be merged.
 */
export const TIAdditions = entity('TIAdditions', `${PLACE}.TIAdditions`, {
  IncChargblUs115BBI: amount(
    'Income chargeable under section 115BBI (1 to 4 of Schedule 115BBI)',
    'धारा 115खखझ के अधीन प्रभार्य आय (अनुसूची 115खखझ की पंक्तियाँ 1 से 4)',
  ),
  IncChargeableUs12_2: amount(
    'Value of free or cheaper treatment or teaching given to founders, trustees, large donors or their relatives (section 12(2))',
    'संस्थापकों, न्यासियों, बड़े संदाताओं और उनके नातेदारों को मिली निःशुल्क या रियायती चिकित्सा या शिक्षा का मूल्य (धारा 12(2))',
  ),
  AmtDsllwblUs111RWS40AIA: amount(
    `TDS that was due but not deducted, or not deposited by the due date of this return: ${portions.withoutTaxDeducted}% of the payment (section 11(1) read with section 40(a)(ia))`,
    `देय टीडीएस जो काटा नहीं गया, या इस विवरणी की नियत तारीख तक जमा नहीं किया गया: भुगतान का ${portions.withoutTaxDeducted} % (धारा 40(क)(iक) के साथ सहपठित धारा 11(1))`,
    {
      help: [
        `${staysInScheduleA[0]} Leave out a payment if Form 26A shows that its receiver paid the tax in time.`,
        `${staysInScheduleA[1]} वह भुगतान न भरें जिस पर, प्रपत्र 26क के अनुसार, पाने वाले ने समय पर कर चुकाया।`,
      ],
    },
  ),
  AmtDsllwblUs111RWS40A3: amount(
    `Cash payments above ${en(limits.cashPayments)} to a person in a day, but not those that rule 6DD allows, such as to farmers for their produce (section 11(1) read with section 40A(3) and (3A))`,
    `किसी व्यक्ति को एक दिन में ${hi(limits.cashPayments)} से अधिक के नकद भुगतान, पर वे नहीं जिनकी नियम 6घघ अनुमति देता है, जैसे किसानों को उनकी उपज के लिए (धारा 40क(3) और (3क) के साथ सहपठित धारा 11(1))`,
    { help: staysInScheduleA },
  ),
  IncExp3BUS80G: amount(
    'Repair corpus of a notified place (section 80G(2)(b)) spent or invested wrongly, or not shown apart (Explanation 3B to section 11(1))',
    'अधिसूचित स्थान की मरम्मत (धारा 80छ(2)(ख)) का कॉर्पस, जो अन्यत्र खर्च हुआ, गलत विनिहित है या लेखे में अलग नहीं (धारा 11(1) का स्पष्टीकरण 3ख)',
  ),
  IncExp1BUS80G: amount(
    'Repair corpus of a notified place (section 80G(2)(b)) spent or invested wrongly, or not shown apart (Explanation 1B to the third proviso to section 10(23C))',
    'अधिसूचित स्थान की मरम्मत (धारा 80छ(2)(ख)) का कॉर्पस, जो अन्यत्र खर्च हुआ, गलत विनिहित है या लेखे में अलग नहीं (धारा 10(23ग) के तीसरे परंतुक का स्पष्टीकरण 1ख)',
  ),
  TotalAdditions: amount('Additions, total', 'योग'),
});

/**
 * Three names differ here on purpose of place: the constant and the path end in `ExemptionUs11`,
 * the entity's name adds `_13Dtl`, and `json` gives the field a name that starts with this same
 * suffix. Change none of them to match the others.
 */
export const ExemptionUs11 = entity('ExemptionUs11_13Dtl', `${PLACE}.ExemptionUs11`, {
  AnonymousDonationVC: amount('Anonymous donations', 'अनाम संदान', { json: '_13Dtl_AnonymousDonationVC' }),
});

/**
 * A single amount still gets an entity of its own, because the entity carries the path: moved into
 * `PartB_TI`, the field would have a different place in the return.
 */
export const ProfBusGain = entity('ProfBusGain', `${PLACE}.ProfBusGain`, {
  ProfGainNoSpecBus: amount('Profits and gains of business or profession', 'कारबार या वृत्ति के लाभ और अभिलाभ'),
});

/**
 * The percentages in the labels come from `gainRates`, while the numbers in the field names are
 * fixed. If a rate changes, the label follows and the name stays, so never read a rate from the
 * name. Gains under a tax treaty and those at applicable rates show no percentage, as no single
 * rate fits them.
 */
export const ShortTerm = entity('ShortTerm_TI', `${PLACE}.ShortTerm`, {
  ShortTerm15Per: amount(
    `Short term, chargeable at ${gainRates.short}%`,
    `अल्पकालिक, ${gainRates.short} % पर प्रभार्य`,
  ),
  ShortTerm30Per: amount(
    `Short term, chargeable at ${gainRates.ofInvestors}%`,
    `अल्पकालिक, ${gainRates.ofInvestors} % पर प्रभार्य`,
  ),
  ShortTermAppRate: amount('Short term, at applicable rates', 'अल्पकालिक, लागू दरों पर'),
  ShortTermSplRateDTAA: amount(
    'Short term, at special rates under a tax treaty',
    'अल्पकालिक, कर संधि के अधीन विशेष दरों पर',
  ),
  TotalShortTerm: amount('Short-term capital gains', 'अल्पकालिक पूंजी अभिलाभ'),
});

/**
 * As with short-term gains, the labels take their rates from `gainRates`: `long` for the first
 * field and `indexed` for the second. There is no field for applicable rates here, so the two
 * entities cannot be handled as if they had the same shape.
 */
export const LongTerm = entity('LongTerm_TI', `${PLACE}.LongTerm`, {
  LongTerm10Per: amount(
    `Long term, chargeable at ${gainRates.long}%`,
    `दीर्घकालिक, ${gainRates.long} % पर प्रभार्य`,
  ),
  LongTerm20Per: amount(
    `Long term, chargeable at ${gainRates.indexed}%`,
    `दीर्घकालिक, ${gainRates.indexed} % पर प्रभार्य`,
  ),
  LongTermSplRateDTAA: amount(
    'Long term, at special rates under a tax treaty',
    'दीर्घकालिक, कर संधि के अधीन विशेष दरों पर',
  ),
  TotalLongTerm: amount('Long-term capital gains', 'दीर्घकालिक पूंजी अभिलाभ'),
});

/**
 * Gains on virtual digital assets stay outside `SumofCapGains` and come in only with
 * `TotalCapGains`. With 40 short term, 60 long term and 25 on such assets, the first is 100 and
 * the second 125. Whoever needs all the gains must take the latter.
 */
export const CapGain = entity('CapGain_TI', `${PLACE}.CapGain`, {
  SumofCapGains: amount('Short-term and long-term capital gains', 'अल्पकालिक और दीर्घकालिक पूंजी अभिलाभ'),
  CapGainsChargeUs115BBH: amount(
    'Capital gains on virtual digital assets (section 115BBH)',
    'आभासी डिजिटल आस्तियों पर पूंजी अभिलाभ (धारा 115खखज)',
  ),
  TotalCapGains: amount('Capital gains', 'पूंजी अभिलाभ'),
});

/**
 * The last of the four heads named in the label of `TotIncNotPart7And11Abv`. With 10 from house
 * property, 20 from business, 125 from capital gains and 5 here, that amount is 160.
 */
export const IncFromOS = entity('IncFromOS', `${PLACE}.IncFromOS`, {
  TotIncFromOS: amount('Income from other sources', 'अन्य स्रोतों से आय'),
});
