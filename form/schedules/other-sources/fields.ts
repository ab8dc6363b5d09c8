/*
 * Declares the main amounts of income from other sources. Ordinary income and race horses are kept
 * in separate entities, each with its own balance, because their losses are treated differently;
 * the deductions from ordinary income have an entity of their own, and the last totals of the
 * schedule another. The checks of this schedule and the set-off of losses read these fields, and
 * the signs of the two balances decide there whether a result counts as income or as loss.
 */
import { portions } from '../../../law/year';
import { amount, entity } from '../../define';

/**
 * Common start of the paths below. It is not exported, because the chapter takes the exported
 * values of this module as entities.
 */
const PLACE = 'ITRForm7.ScheduleOS';

/**
 * One definition for two entities, ordinary income and race horses. A change of its label or help
 * shows in both.
 */
const notDeductible = amount(
  'Amounts not deductible under section 58',
  'राशियाँ जिनकी धारा 58 के अधीन कटौती नहीं होती',
  { help: ['Only what is among the deductions above.', 'केवल वह जो ऊपर की कटौतियों में शामिल है।'] },
);

export const OtherSources = entity('IncOthThanOwnRaceHorse', `${PLACE}.IncOthThanOwnRaceHorse`, {
  GrossIncChrgblTaxAtAppRate: amount(
    'Gross income chargeable at normal rates',
    'सामान्य दरों पर प्रभार्य सकल आय',
  ),
  IncChrgblSplRates: amount('Income chargeable at special rates', 'विशेष दरों पर प्रभार्य आय', {
    countedLast: true,
  }),
  AmtNotDeductibleUs58: notDeductible,
  ProfitChargTaxUs59: amount('Profits chargeable to tax under section 59', 'धारा 59 के अधीन कर से प्रभार्य लाभ'),
  BalanceNoRaceHorse: amount('Net income chargeable at normal rates', 'सामान्य दरों पर प्रभार्य शुद्ध आय', {
    signed: true,
  }),
  DividendGross: amount('Dividends, gross', 'सकल लाभांश'),
  OwnDividends: amount(
    'Own dividends, without those of Schedule PTI',
    'अपने लाभांश, अनुसूची पीटीआई वालों के बिना',
    {
      json: false,
    },
  ),
  DividendOthThan22e: amount('Dividends other than deemed dividends', 'लाभांश, धारा 2(22)(ङ) वाले छोड़कर', {
    help: [
      'Dividends that a trust or fund passed through belong here, too, unless its form shows them as exempt, or they stand in line 2d or Schedule AI.',
      'किसी न्यास या निधि से पास-थ्रू लाभांश भी यहाँ आते हैं, पर वे नहीं जो उसके प्रपत्र में छूट प्राप्त हैं, या पंक्ति 2d या अनुसूची एआई में हैं।',
    ],
  }),
  Dividend22e: amount('Deemed dividends under section 2(22)(e)', 'धारा 2(22)(ङ) के अधीन लाभांश'),
  InterestGross: amount('Interest, gross', 'सकल ब्याज'),
  InterestSavings: amount('Interest from savings bank accounts', 'बचत बैंक खातों से ब्याज'),
  InterestDeposits: amount(
    'Interest from deposits with banks, post offices and co-operative societies',
    'बैंक, डाकघर और सहकारी सोसाइटी की जमा राशियों से ब्याज',
  ),
  IntrstFrmIncmTaxRefund: amount('Interest on income-tax refunds', 'आयकर प्रतिदाय पर ब्याज'),
  PassThroughIncome: amount('Pass-through income', 'पास-थ्रू आय'),
  InterestOther: amount('Other interest', 'अन्य ब्याज', {
    help: [
      `Enter interest on compensation in full here, and its deduction of ${portions.interestOnCompensation}% in line 3a.`,
      `प्रतिकर पर पूरा ब्याज यहाँ भरें, और उसकी ${portions.interestOnCompensation} % कटौती पंक्ति 3a में।`,
    ],
  }),
  RentFromMachPlantBldgs: amount(
    'Rent from machinery, plant or furniture, also with a building that is let only together with it, gross',
    'मशीनरी, संयंत्र या फ़र्नीचर से सकल किराया, उस भवन सहित भी जो केवल इनके साथ किराए पर दिया जाता है',
  ),
  Tot562x: amount(
    'Money or property received free or for too little, section 56(2)(x)',
    'प्रतिफल के बिना या अपर्याप्त प्रतिफल पर प्राप्त धन या संपत्ति, धारा 56(2)(x)',
  ),
  MoneyWithoutConsid: amount('Money received without consideration', 'प्रतिफल के बिना प्राप्त धन', {
    help: [
      'Leave out donations and grants that are exempt or that Part B-TI counts as voluntary contributions.',
      'वे संदान और अनुदान छोड़ दें जो छूट प्राप्त हैं या भाग ख-टीआई में स्वैच्छिक अंशदान गिने गए हैं।',
    ],
  }),
  ImmovableWithoutConsid: amount(
    'Immovable property without consideration: stamp duty value',
    'प्रतिफल के बिना स्थावर संपत्ति: स्टाम्प शुल्क मूल्य',
  ),
  ImmovableInadequateConsid: amount(
    'Immovable property for inadequate consideration: stamp duty value above it',
    'अपर्याप्त प्रतिफल पर स्थावर संपत्ति: प्रतिफल से अधिक स्टाम्प शुल्क मूल्य',
  ),
  OthPropertyWithoutConsid: amount(
    'Other property without consideration: fair market value',
    'प्रतिफल के बिना अन्य संपत्ति: उचित बाज़ार मूल्य',
  ),
  OthPropertyInadequateConsid: amount(
    'Other property for inadequate consideration: fair market value above it',
    'अपर्याप्त प्रतिफल पर अन्य संपत्ति: प्रतिफल से अधिक उचित बाज़ार मूल्य',
  ),
  AnyOtherIncome: amount('Any other income, listed below', 'कोई अन्य आय, नीचे सूची में'),
  WinningsLottery: amount(
    'Winnings from lotteries, puzzles, races, card games and betting, section 115BB',
    'लॉटरी, पहेली, दौड़, ताश के खेल और दाँव से जीत, धारा 115खख',
  ),
  WinningsOnlineGames: amount('Winnings from online games, section 115BBJ', 'ऑनलाइन खेलों से जीत, धारा 115खखञ'),
  Inc115BBE: amount('Income chargeable under section 115BBE', 'धारा 115खखङ के अधीन प्रभार्य आय'),
  CashCredits68: amount('Unexplained cash credits under section 68', 'धारा 68 के अधीन अस्पष्टीकृत नकद जमा'),
  Investments69: amount('Unexplained investments under section 69', 'धारा 69 के अधीन अस्पष्टीकृत विनिधान'),
  Money69A: amount('Unexplained money etc. under section 69A', 'धारा 69क के अधीन अस्पष्टीकृत धन आदि'),
  Investments69B: amount(
    'Undisclosed investments etc. under section 69B',
    'धारा 69ख के अधीन अप्रकटित विनिधान आदि',
  ),
  Expenditure69C: amount(
    'Unexplained expenditure etc. under section 69C',
    'धारा 69ग के अधीन अस्पष्टीकृत व्यय आदि',
  ),
  Hundi69D: amount(
    'Amount borrowed or repaid on hundi under section 69D',
    'धारा 69घ के अधीन हुंडी पर उधार ली गई या प्रतिसंदत्त राशि',
  ),
  OthSplRateInc: amount('Any other income chargeable at special rate', 'विशेष दर पर प्रभार्य कोई अन्य आय'),
  PTISplRateInc: amount('Pass-through income chargeable at special rates', 'विशेष दरों पर प्रभार्य पास-थ्रू आय'),
  DTAAInc: amount(
    'Income of lines 1 and 2 that is chargeable at treaty rates',
    'पंक्ति 1 और 2 की आय जो संधि की दरों पर प्रभार्य है',
  ),
});

/**
 * Interest has two fields: what the user claims and what is allowed of it. If the portion is 20%
 * and the dividends are 1,000, a claim of 300 allows 200, while a claim of 150 is allowed in full.
 * The checks read the claim, not the allowed amount, to find interest that has no dividends to go
 * against, since the allowed amount would be 0 in that case and show nothing.
 */
export const Deductions = entity('Deductions', `${PLACE}.Deductions`, {
  Expenses: amount(
    'Expenses of income in lines 1b to 1e, without depreciation',
    'पंक्ति 1b से 1e की आय के व्यय, अवक्षयण के बिना',
    {
      help: [
        `Enter only what it cost to earn this income, such as bank charges or collection fees. The organisation’s office, its work and the election expenses of a party do not belong here. Add ${portions.interestOnCompensation}% of interest on compensation (section 57(iv)).`,
        `केवल वह व्यय भरें जो इस आय को पाने के लिए हुआ, जैसे बैंक प्रभार या वसूली का शुल्क। संगठन के कार्यालय और काम का व्यय और दल का चुनाव व्यय यहाँ नहीं आता। प्रतिकर पर ब्याज का ${portions.interestOnCompensation} % भी जोड़ें (धारा 57(iv))।`,
      ],
    },
  ),
  Depreciation: amount('Depreciation', 'अवक्षयण'),
  UsrIntExp57: amount('Interest claimed against dividends', 'लाभांश के विरुद्ध दावा किया गया ब्याज'),
  IntExp57: amount(
    `Of this allowed: at most ${portions.interestOnDividends}% of the dividends`,
    `इसमें से अनुज्ञात: लाभांश का अधिकतम ${portions.interestOnDividends} %`,
  ),
  TotDeductions: amount('Deductions under section 57', 'धारा 57 के अधीन कटौतियाँ'),
});

/**
 * Sits at the path of the schedule itself, above the other entities. Neither total is marked as
 * signed, unlike the two balances. The checks compare the income under the head with 0, to find
 * income that contradicts Schedule IE-2 or is taxed after the exemption was lost.
 */
export const ScheduleOS = entity('ScheduleOS', PLACE, {
  TotOthSrcNoRaceHorse: amount(
    'Income from other sources, without race horses',
    'अन्य स्रोतों से आय, घुड़दौड़ के घोड़ों के बिना',
  ),
  IncChargeableFrmOthSrc: amount(
    'Income under the head "Income from other sources"',
    'शीर्ष "अन्य स्रोतों से आय" के अधीन आय',
    { countedLast: true },
  ),
});

/**
 * Kept apart because a loss from race horses reduces no other income. The balance is signed, so
 * that a check can warn about such a loss, but Schedule CYLA takes over only a profit: 400 goes
 * into its line xiv as 400, -400 as 0, and no column there holds the loss.
 */
export const IncFromOwnHorse = entity('IncFromOwnHorse', `${PLACE}.IncFromOwnHorse`, {
  Receipts: amount('Receipts from race horses', 'घुड़दौड़ के घोड़ों से प्राप्तियाँ'),
  DeductSec57: amount(
    'Deductions under section 57 for race horses',
    'घुड़दौड़ के घोड़ों के लिए धारा 57 के अधीन कटौतियाँ',
    { help: ['What it costs to keep them, also without receipts.', 'उन्हें रखने का व्यय, प्राप्तियों के बिना भी।'] },
  ),
  AmtNotDeductibleUs58: notDeductible,
  ProfitChargTaxUs59: amount('Profits chargeable to tax under section 59', 'धारा 59 के अधीन कर से प्रभार्य लाभ'),
  BalanceOwnRaceHorse: amount('Income from race horses', 'घुड़दौड़ के घोड़ों से आय', { signed: true }),
});
