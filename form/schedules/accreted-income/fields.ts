/*
 * Defines the data of Schedule 115TD: the valuation and tax figures, the deposits, and the first
 * day of interest. The user enters the values and dates, and the rules and statements of the
 * computation fill in the rest. Fields marked with json: false serve the calculation or the
 * display and are not written to the file. Time limits and the end of the year come from the law
 * module, so labels and help texts change together with the calculation.
 */
import { days, terms } from '../../../law/year';
import { amount, choice, date, en, entity, hi, optionList, shown, table, text } from '../../define';
import { BSR_CODE, CHALLAN } from '../../formats';

/**
 * The two entities share this path and the table of deposits lies below it. The first day of
 * interest therefore lands in the same JSON object as the amounts, although it is declared in an
 * entity of its own.
 */
const PLACE = 'ITRForm7.Schedule115TD';

/**
 * One row for each challan. DateDep decides how an amount counts: a deposit before the first day
 * of interest lowers the sum that bears interest, a later one only raises the total paid. The
 * editor stops at today, but an imported row can carry a later date, which depositChecks reports.
 * DispDateDep refers to DateDep by its name as a string, so both must be renamed together. An
 * amount below 1 is rejected by a rule.
 */
export const DepositofTaxAccIncDtls = table('DepositofTaxAccIncDtls', `${PLACE}.DepositofTaxAccIncDtls`, {
  DispDateDep: shown('DateDep'),
  DateDep: date('Date of deposit of tax on accreted income', 'अनुवृद्ध आय पर कर जमा करने की तारीख', {
    until: 'today',
  }),
  NameBankBranch: text('Name of bank and branch', 'बैंक और शाखा का नाम', { length: 125 }),
  BSRCode: text('BSR code', 'बीएसआर कोड', { format: BSR_CODE }),
  SrlNoOfChaln: text('Serial number of challan', 'चालान की क्रम संख्या', { format: CHALLAN }),
  Amount: amount('Amount deposited', 'जमा राशि'),
});

/** The events that section 115TD taxes, each with a time limit of its own for the payment. */
const EVENTS = optionList('eventsUs115TD', [
  [
    'DISSOLVED',
    `Dissolution, and not all that the debts leave goes to registered or approved bodies within ${terms.monthsAfterDissolution} months from the end of its month`,
    `विघटन, और ऋण चुकाकर बची सभी आस्तियाँ उसके मास के अंत से ${terms.monthsAfterDissolution} मास के भीतर पंजीकृत या अनुमोदित निकायों को नहीं मिलतीं`,
  ],
  [
    'MERGED',
    'Merger with a body that is neither registered nor approved, or has other objects',
    'ऐसे निकाय में विलयन जो न पंजीकृत है, न अनुमोदित, या जिसके उद्देश्य भिन्न हैं',
  ],
  [
    'CONVERTED',
    'Conversion into a form that cannot be registered, such as a company for profit, but not a company under section 8 of the Companies Act',
    'ऐसे रूप में संपरिवर्तन जिसका पंजीकरण नहीं हो सकता, जैसे लाभ के लिए कंपनी, पर कंपनी अधिनियम की धारा 8 की कंपनी में नहीं',
  ],
  ['CANCELLED', 'Order that cancelled the registration or approval', 'पंजीकरण या अनुमोदन रद्द करने वाला आदेश'],
  [
    'NOT_APPLIED',
    `New objects, for which no registration was applied for by ${en(days.yearEnds)}`,
    `नए उद्देश्य, जिनके पंजीकरण के लिए ${hi(days.yearEnds)} तक आवेदन नहीं हुआ`,
  ],
  ['REFUSED', 'New objects, whose registration was refused', 'नए उद्देश्य, जिनका पंजीकरण अस्वीकृत हुआ'],
]);

export const AccretedIncome = entity('Schedule115TD', PLACE, {
  Event: choice('What makes this tax due?', 'यह कर किस कारण देय है?', EVENTS, { json: false }),
  FMVTotTrustInst: amount(
    'Aggregate fair market value of the total assets',
    'कुल आस्तियों का समग्र उचित बाज़ार मूल्य',
    {
      help: [
        'Enter what all assets were worth on the market on the specified date (line 9), not their value in the books. Include what was handed over since. For land and buildings take the price in a registered valuer’s report or the stamp duty value, whichever is higher (rule 17CB).',
        'सभी आस्तियों का वह बाज़ार मूल्य भरें जो विनिर्दिष्ट तारीख (पंक्ति 9) को था, बहियों का मूल्य नहीं। उसके बाद दी गई आस्तियाँ भी शामिल करें। भूमि और भवन के लिए पंजीकृत मूल्यांकक की रिपोर्ट का मूल्य या स्टांप शुल्क मूल्य लें, जो अधिक हो (नियम 17गख)।',
      ],
    },
  ),
  LessTotLiaTrustInst: amount('Total liability', 'कुल दायित्व', {
    help: [
      'Enter what the organisation owed on that date. Leave out the corpus, reserves and provisions for uncertain liabilities (rule 17CB).',
      'उस तारीख को संगठन पर जो देय था, वह भरें। कॉर्पस, आरक्षितियाँ और अनिश्चित दायित्वों के प्रावधान छोड़ दें (नियम 17गख)।',
    ],
  }),
  NetValAsst: amount('Net value of assets', 'आस्तियों का शुद्ध मूल्य'),
  FMVAsstAcqrdRfrdSec101: amount(
    'Fair market value of assets directly acquired out of agricultural income (section 10(1))',
    'कृषि आय (धारा 10(1)) से सीधे अर्जित आस्तियों का उचित बाज़ार मूल्य',
  ),
  FMVAsstAcqPeriodFromDateCrtn: amount(
    'Fair market value of assets acquired from the date of creation until registration or approval took effect, when no exemption was had for that time',
    'सृजन की तारीख से पंजीकरण या अनुमोदन के प्रभावी होने तक अर्जित आस्तियों का उचित बाज़ार मूल्य, यदि उस अवधि के लिए छूट नहीं मिली',
  ),
  FMVAsstTrnfsrdSec115TD2: amount(
    'Fair market value of assets transferred as the proviso to section 115TD(2) provides',
    'धारा 115नघ(2) के परंतुक के अनुसार अंतरित आस्तियों का उचित बाज़ार मूल्य',
    {
      help: [
        `Enter only what registered or approved bodies get within ${terms.monthsAfterDissolution} months from the end of the month of the dissolution, also money from a sale. What went to members, founders or others, or paid debts, does not belong here.`,
        `केवल वह भरें जो विघटन के मास के अंत से ${terms.monthsAfterDissolution} मास के भीतर पंजीकृत या अनुमोदित निकायों को मिले, बिक्री से मिली राशि भी। जो सदस्यों, संस्थापकों या अन्य को मिला, या ऋण चुकाने में गया, वह यहाँ नहीं आता।`,
      ],
    },
  ),
  FMVTotal: amount('Total of 4 i to 4 iii', '4 i से 4 iii का योग'),
  LiabilityRespectofAsset4Above: amount(
    'Liability in respect of the assets at 4',
    'पंक्ति 4 की आस्तियों के संबंध में दायित्व',
    {
      help: [
        'The part of line 2 that belongs to these assets, such as the loan on a building.',
        'पंक्ति 2 का वह भाग जो इन आस्तियों का है, जैसे भवन पर लिया गया ऋण।',
      ],
    },
  ),
  AccretedIncomeSection115TD: amount('Accreted income as per section 115TD', 'धारा 115नघ के अनुसार अनुवृद्ध आय'),
  AddIncPay115TDMarginalRate: amount(
    'Additional income-tax payable under section 115TD at the maximum marginal rate',
    'धारा 115नघ के अधीन अधिकतम सीमांत दर पर देय अतिरिक्त आयकर',
  ),
  InterestPayable115TE: amount('Interest payable under section 115TE', 'धारा 115नङ के अधीन देय ब्याज'),
  DispSpecifiedDateUs115TD: shown('SpecifiedDateUs115TD'),
  SpecifiedDateUs115TD: date(
    'Specified date under section 115TD: date of conversion, merger or dissolution',
    'धारा 115नघ के अधीन विनिर्दिष्ट तारीख: संपरिवर्तन, विलय या विघटन की तारीख',
    {
      help: [
        'If the registration was cancelled, enter the day of the order; if the objects changed, the day of the change. An order under section 12AB(4) or the fifteenth proviso to section 10(23C) ends the exemption of the whole year, too: choose “None” under “General information”. A school or hospital that is small or financed by the Government can choose section 10(23C)(iiiab) to (iiiae) instead.',
        'यदि पंजीकरण रद्द हुआ, तो आदेश की तारीख भरें; यदि उद्देश्य बदले, तो परिवर्तन की तारीख। धारा 12कख(4) या धारा 10(23ग) के पंद्रहवें परंतुक के अधीन आदेश पूरे वर्ष की छूट भी समाप्त करता है: "सामान्य जानकारी" में छूट के लिए "कोई नहीं" चुनें। जो विद्यालय या अस्पताल छोटा है या सरकार द्वारा वित्तपोषित है, वह इसके बजाय धारा 10(23ग)(iiiकख) से (iiiकङ) में से चुन सकता है।',
      ],
    },
  ),
  AddIncIntstPayb: amount('Additional income-tax and interest payable', 'देय अतिरिक्त आयकर और ब्याज'),
  TaxIntstPaid: amount('Tax and interest paid', 'भुगतान किया गया कर और ब्याज'),
  NetPaybleRefble: amount('Net payable or refundable', 'शुद्ध देय या प्रतिदेय राशि'),
  Assessed_tax_115TD: amount('Tax on which interest is charged', 'कर जिस पर ब्याज लगता है', {
    json: false,
    countedLast: false,
  }),
  Total_tax_paid_115TD: amount('Total of the deposits', 'जमा राशियों का योग', {
    json: false,
    countedLast: false,
  }),
  LastDayToPay: date('Last day to pay it without interest', 'बिना ब्याज भुगतान का अंतिम दिन', {
    json: false,
    forFilling: true,
  }),
});

/**
 * The JSON name differs from the field name, so the file holds this date as FirstDayOfInterest.
 * The program proposes it from the reason and the specified date, except after a refusal, for
 * which there is no formula. It must lie after the specified date: the same day is rejected. Left
 * empty, it leads to an error for a dissolution, merger, conversion or missing application, but at
 * most to a warning for a cancellation or refusal, where an appeal may be pending.
 */
export const TempSchedule115TD = entity('TempSchedule115TD', PLACE, {
  Temp_115TD_include14days: date('First day of interest', 'ब्याज का पहला दिन', {
    json: 'FirstDayOfInterest',
    help: [
      `This is the day after the ${terms.daysToPayAccretedTax} days for payment (section 115TD(5)). After an order or a refusal they begin when the time for appeal has ended, or when the order in appeal was received. Leave it empty only while an appeal is pending.`,
      `यह भुगतान के ${terms.daysToPayAccretedTax} दिनों के बाद का दिन है (धारा 115नघ(5))। आदेश या अस्वीकृति के बाद ये दिन अपील का समय समाप्त होने या अपील का आदेश प्राप्त होने से आरंभ होते हैं। इसे केवल तब तक खाली छोड़ें जब तक अपील लंबित है।`,
    ],
  }),
});
