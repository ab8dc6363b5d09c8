import { amount, entity } from '../../define';

const PLACE = 'ITRForm7.ScheduleOS';

export const IncOthThanOwnRaceHorse = entity('IncOthThanOwnRaceHorse', `${PLACE}.IncOthThanOwnRaceHorse`, {
  GrossIncChrgblTaxAtAppRate: amount(
    'Gross income chargeable to tax at normal applicable rates',
    'सामान्य लागू दरों पर कर से प्रभार्य सकल आय',
  ),
  IncChrgblSplRates: amount('Income chargeable at special rates', 'विशेष दरों पर प्रभार्य आय'),
  AmtNotDeductibleUs58: amount(
    'Amounts not deductible under section 58',
    'राशियाँ जिनकी धारा 58 के अधीन कटौती नहीं होती',
  ),
  ProfitChargTaxUs59: amount('Profits chargeable to tax under section 59', 'धारा 59 के अधीन कर से प्रभार्य लाभ'),
  BalanceNoRaceHorse: amount(
    'Net income from other sources chargeable at normal applicable rates (a loss is below zero)',
    'अन्य स्रोतों से शुद्ध आय, सामान्य लागू दरों पर प्रभार्य (हानि ऋणात्मक)',
  ),
  DividendGross: amount('Dividends, gross', 'सकल लाभांश'),
  DividendOthThan22e: amount('Dividend income other than (ii)', '(ii) से भिन्न लाभांश आय'),
  Dividend22e: amount('Dividend income under section 2(22)(e)', 'धारा 2(22)(ङ) के अधीन लाभांश आय'),
  InterestGross: amount('Interest, gross', 'सकल ब्याज'),
  InterestSavings: amount('From savings bank', 'बचत बैंक से ब्याज'),
  InterestDeposits: amount(
    'From deposits (bank, post office, co-operative society)',
    'जमा राशियों से ब्याज (बैंक, डाकघर, सहकारी सोसाइटी)',
  ),
  IntrstFrmIncmTaxRefund: amount('From income-tax refund', 'आयकर प्रतिदाय पर ब्याज'),
  PassThroughIncome: amount(
    'In the nature of pass-through income or loss',
    'पास-थ्रू आय या हानि की प्रकृति की राशि',
  ),
  InterestOther: amount('Others', 'अन्य ब्याज'),
  RentFromMachPlantBldgs: amount(
    'Rental income from machinery, plants, buildings, etc., gross',
    'मशीनरी, संयंत्र, भवन आदि के किराए से सकल आय',
  ),
  Tot562x: amount(
    'Income of the nature referred to in section 56(2)(x)',
    'धारा 56(2)(x) में निर्दिष्ट प्रकृति की आय',
  ),
  MoneyWithoutConsid: amount(
    'Aggregate value of sum of money received without consideration',
    'प्रतिफल के बिना प्राप्त धनराशियों का कुल मूल्य',
  ),
  ImmovableWithoutConsid: amount(
    'Immovable property received without consideration: stamp duty value',
    'प्रतिफल के बिना प्राप्त स्थावर संपत्ति: स्टाम्प शुल्क मूल्य',
  ),
  ImmovableInadequateConsid: amount(
    'Immovable property received for inadequate consideration: stamp duty value in excess of it',
    'अपर्याप्त प्रतिफल पर प्राप्त स्थावर संपत्ति: प्रतिफल से अधिक स्टाम्प शुल्क मूल्य',
  ),
  OthPropertyWithoutConsid: amount(
    'Any other property received without consideration: fair market value',
    'प्रतिफल के बिना प्राप्त कोई अन्य संपत्ति: उचित बाज़ार मूल्य',
  ),
  OthPropertyInadequateConsid: amount(
    'Any other property received for inadequate consideration: fair market value in excess of it',
    'अपर्याप्त प्रतिफल पर प्राप्त कोई अन्य संपत्ति: प्रतिफल से अधिक उचित बाज़ार मूल्य',
  ),
  AnyOtherIncome: amount('Any other income (please specify nature)', 'कोई अन्य आय (कृपया प्रकृति बताएँ)'),
  WinningsLottery: amount(
    'Winnings from lotteries, crossword puzzles, races, card games, gambling or betting, section 115BB',
    'लॉटरी, वर्ग पहेली, दौड़, ताश के खेल, जुए या दाँव से जीत, धारा 115खख',
  ),
  WinningsOnlineGames: amount('Winnings from online games, section 115BBJ', 'ऑनलाइन खेलों से जीत, धारा 115खखञ'),
  Inc115BBE: amount('Income chargeable under section 115BBE', 'धारा 115खखङ के अधीन प्रभार्य आय'),
  CashCredits68: amount('Cash credits under section 68', 'धारा 68 के अधीन नकद जमा'),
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
  PTISplRateInc: amount(
    'Pass-through income in the nature of income from other sources chargeable at special rates',
    'अन्य स्रोतों से आय की प्रकृति की पास-थ्रू आय, विशेष दरों पर प्रभार्य',
  ),
  DTAAInc: amount(
    'Amount included in 1 and 2 above that is chargeable at special rates in India as per treaty',
    'ऊपर 1 और 2 में शामिल राशि, जो संधि के अनुसार भारत में विशेष दरों पर प्रभार्य है',
  ),
});

export const Deductions = entity('Deductions', `${PLACE}.Deductions`, {
  Expenses: amount(
    'Expenses or deductions other than interest on dividends and depreciation',
    'लाभांश से संबंधित ब्याज और अवक्षयण से भिन्न व्यय या कटौतियाँ',
  ),
  Depreciation: amount('Depreciation', 'अवक्षयण'),
  UsrIntExp57: amount(
    'Interest expenditure claimed against dividends',
    'ब्याज व्यय जिसका लाभांश के विरुद्ध दावा किया गया',
  ),
  IntExp57: amount(
    'Interest expenditure allowed, at most 20 % of the dividends',
    'अनुज्ञात ब्याज व्यय, लाभांश का अधिकतम 20 %',
  ),
  TotDeductions: amount('Total', 'योग'),
});

export const ScheduleOS = entity('ScheduleOS', PLACE, {
  TotOthSrcNoRaceHorse: amount(
    'Income from other sources (other than from owning race horses)',
    'अन्य स्रोतों से आय (घुड़दौड़ के घोड़ों के स्वामित्व से भिन्न)',
  ),
  IncChargeableFrmOthSrc: amount(
    'Income under the head "Income from other sources"',
    'शीर्ष "अन्य स्रोतों से आय" के अधीन आय',
  ),
});

export const IncFromOwnHorse = entity('IncFromOwnHorse', `${PLACE}.IncFromOwnHorse`, {
  Receipts: amount(
    'Income from owning and maintaining race horses: receipts',
    'घुड़दौड़ के घोड़ों के स्वामित्व और रखरखाव से आय: प्राप्तियाँ',
  ),
  DeductSec57: amount(
    'Deductions under section 57 in relation to receipts at 8a only',
    'केवल 8a की प्राप्तियों के संबंध में धारा 57 के अधीन कटौतियाँ',
  ),
  AmtNotDeductibleUs58: amount(
    'Amounts not deductible under section 58',
    'राशियाँ जिनकी धारा 58 के अधीन कटौती नहीं होती',
  ),
  ProfitChargTaxUs59: amount('Profits chargeable to tax under section 59', 'धारा 59 के अधीन कर से प्रभार्य लाभ'),
  BalanceOwnRaceHorse: amount('Balance (a loss is below zero)', 'शेष (हानि ऋणात्मक)'),
});
