/** What speaks at the head of the schedule. */
import { rateOf } from '../../../law/year';
import {
  all,
  any,
  anyRow,
  checks,
  equal,
  fails,
  formula,
  greater,
  isNo,
  isYes,
  less,
  not,
  notEqual,
  silent,
  sum,
  total,
  warns,
} from '../../define';
import { isTaxed } from '../../exempt-heads';
import { mustApplyIncome } from '../../ticks';
import { FilingStatus } from '../../general/fields';
import { TaxableHeads } from '../institutions/ie-1-2-fields';
import { IncRecCredPLOthHeadDtls as TakenOut } from '../business/fields';
import { PassThroughFunds } from '../pass-through/fields';
import { DividendIncUs115BBDA } from './by-period-fields';
import { Deductions, IncFromOwnHorse, OtherSources as Income, ScheduleOS } from './fields';
import { TreatyIncome, NRIDTAADtlsSchOS1, OthersGrossDtls, PTIOthersGrossDtls } from './special-rate-fields';
import { receipts } from './totals';

const isNonResident = equal(FilingStatus.ResidentialStatus, 'NRI');
const isResident = notEqual(FilingStatus.ResidentialStatus, 'NRI');

export const exemptionChecks = checks({
  ScheduleOS_TempForExem23A23FB_TotOthSrcNoRaceHorse: fails(
    all(
      isYes(TaxableHeads.OSIncome),
      equal(
        total(
          Income.GrossIncChrgblTaxAtAppRate,
          Income.IncChrgblSplRates,
          Deductions.TotDeductions,
          Income.ProfitChargTaxUs59,
          IncFromOwnHorse.Receipts,
          IncFromOwnHorse.DeductSec57,
        ),
        0,
      ),
    ),
    [
      'Schedule IE-2 says that there is income from other sources, but none is entered here. Enter it, or change the answer there.',
      'अनुसूची आईई-2 के अनुसार अन्य स्रोतों से आय है, किंतु यहाँ कोई आय नहीं भरी गई है। आय भरें या वहाँ का उत्तर बदलें।',
    ],
    { when: equal(FilingStatus.SecExemptionClaimed, '23A'), callsForSchedule: true, at: [] },
  ),
  ScheduleOS_TempForExem23A23FB_IncChargeableFrmOthSrc: fails(
    all(
      any(isNo(TaxableHeads.AnyIncomeTaxable), isNo(TaxableHeads.OSIncome)),
      greater(ScheduleOS.IncChargeableFrmOthSrc, 0),
    ),
    [
      'Schedule IE-2 says that there is no taxable income from other sources, but Schedule OS shows some. Change the answer in Schedule IE-2, or delete exempt income in Schedule OS.',
      'अनुसूची आईई-2 के अनुसार अन्य स्रोतों से कोई कर योग्य आय नहीं है, किंतु अनुसूची ओएस में आय है। अनुसूची आईई-2 में उत्तर बदलें या अनुसूची ओएस से छूट प्राप्त आय हटाएँ।',
    ],
    { when: equal(FilingStatus.SecExemptionClaimed, '23A'), at: [TaxableHeads.OSIncome] },
  ),
  OthersGrossDtls_Temp_NonResident: fails(
    all(
      isResident,
      greater(total(sum(OthersGrossDtls.SourceAmount), sum(PTIOthersGrossDtls.SourceAmount)), 0),
    ),
    [
      'The special rates in lines 2c and 2d are for non-residents only. Delete the amounts there, or correct the residential status.',
      'पंक्ति 2c और 2d की विशेष दरें केवल अनिवासियों के लिए हैं। वहाँ की राशियाँ हटाएँ या आवासीय प्रास्थिति सुधारें।',
    ],
    { at: [OthersGrossDtls.SourceAmount] },
  ),
  NRIDTAADtlsSchOS_Temp_486: fails(
    all(isResident, greater(sum(TreatyIncome.DTAAamt), 0)),
    [
      'Treaty rates are for non-residents only. Delete the amounts in line 2e, or correct the residential status.',
      'संधि की दरें केवल अनिवासियों के लिए हैं। पंक्ति 2e की राशियाँ हटाएँ या आवासीय प्रास्थिति सुधारें।',
    ],
    { at: [TreatyIncome.DTAAamt] },
  ),
});

const exceeds = (number: string, [of, hindi]: [string, string]): [string, string] => [
  `The treaty amounts in line 2e for ${of} exceed line ${number}. Correct either line.`,
  `पंक्ति 2e में ${hindi} की संधि वाली राशियाँ पंक्ति ${number} से अधिक हैं। दोनों में से एक पंक्ति सुधारें।`,
];

/** What Schedule BP leaves to this head, and nobody has entered. */
const notFoundHere = formula`${TakenOut.OtherSources} - ${receipts}`;

export const incomeChecks = checks({
  DividendIncUs115BBDA_Temp_486: warns(
    all(isNonResident, greater(formula`${DividendIncUs115BBDA.Temp_Autopopulate}`, 0)),
    [
      'Dividends of a non-resident are generally taxed at special rates. Check whether those in line 1a i belong in line 2c instead, or in line 2d if a trust or fund passed them through.',
      'अनिवासी के लाभांश पर सामान्यतः विशेष दरों से कर लगता है। जाँचें कि पंक्ति 1a i के लाभांश उसके बजाय पंक्ति 2c में, या किसी न्यास या निधि से पास-थ्रू होने पर पंक्ति 2d में तो नहीं आते।',
    ],
  ),
  IncOthThanOwnRaceHorse_Temp_PassThroughIncome: warns(
    all(
      isNonResident,
      greater(Income.PassThroughIncome, 0),
      greater(
        sum(
          PassThroughFunds.IncOthSrcOth.CurrYrAmountOfInc,
          equal(PassThroughFunds.SchedulePTIDtls.PTISection, '115UA'),
        ),
        0,
      ),
      // What is left once it has gone to its rate is rent and the like.
      not(
        any(
          anyRow(PTIOthersGrossDtls, equal(PTIOthersGrossDtls.SourceDescription, 'PTI_5A1aiiac')),
          anyRow(OthersGrossDtls, equal(OthersGrossDtls.SourceDescription, '5A1aiiac')),
        ),
      ),
    ),
    [
      `Line 1b iv holds income from a business trust. A non-resident pays ${rateOf('PTI_5A1aiiac')}% on its interest: enter that in line 2d, or 0 there if it is all rent.`,
      `पंक्ति 1b iv में कारबार न्यास की आय है। उसके ब्याज पर अनिवासी के लिए कर ${rateOf('PTI_5A1aiiac')} % है: ब्याज को पंक्ति 2d में भरें, या यदि पूरी आय किराया है तो वहाँ 0 भरें।`,
    ],
    { at: [PTIOthersGrossDtls.SourceAmount] },
  ),
  IncOthThanOwnRaceHorse_Temp1_BalanceNoRaceHorse: warns(less(Income.BalanceNoRaceHorse, 0), [
    'Line 6 shows a loss from other sources. Check the income in line 1 and the deductions in line 3.',
    'पंक्ति 6 में अन्य स्रोतों से हानि है। पंक्ति 1 की आय और पंक्ति 3 की कटौतियाँ जाँचें।',
  ]),
  Deductions_Temp_TotDeductions: warns(
    all(greater(Deductions.TotDeductions, 0), equal(Income.GrossIncChrgblTaxAtAppRate, 0)),
    [
      'Deductions are claimed in line 3, but line 1 shows no income. Check both lines.',
      'पंक्ति 3 में कटौतियों का दावा है, किंतु पंक्ति 1 में कोई आय नहीं है। दोनों पंक्तियाँ जाँचें।',
    ],
  ),
  // Schedule CYLA takes these incomes from Schedule BP as they stand there.
  SpecifiedBusIncome_Temp_IncOfCurYrUnderThatHead: silent,
  SpeculationIncome_Temp_IncOfCurYrUnderThatHead: silent,
  SpecifiedBusIncome_TempC33LessTempB27LessA21: silent,
  Deductions_Temp_IntExp57: fails(all(greater(Deductions.UsrIntExp57, 0), equal(Income.DividendGross, 0)), [
    'Interest in line 3c can be claimed against dividends only. Enter the dividends in line 1a, or delete the interest.',
    'पंक्ति 3c के ब्याज का दावा केवल लाभांश के विरुद्ध हो सकता है। पंक्ति 1a में लाभांश भरें या ब्याज हटाएँ।',
  ]),
  IncFromOwnHorse_Temp_BalanceOwnRaceHorse: warns(less(IncFromOwnHorse.BalanceOwnRaceHorse, 0), [
    'Line 8e shows a loss from race horses, which cannot be set off against other income. Check the receipts and deductions.',
    'पंक्ति 8e में घुड़दौड़ के घोड़ों से हानि है, जो किसी अन्य आय से मुजरा नहीं हो सकती। प्राप्तियाँ और कटौतियाँ जाँचें।',
  ]),
  ScheduleOS_Temp_TotOthSrcNoRaceHorse: warns(
    greater(notFoundHere, TakenOut.InScheduleVC),
    [
      'Line 3c of Schedule BP leaves out more than this schedule shows. Enter contributions that Part B-TI counts in Schedule VC and below line 3c, exempt income in line 5c instead of 3c, and only the rest here.',
      'अनुसूची बीपी की पंक्ति 3c में इस अनुसूची की आय से अधिक राशि घटाई गई है। भाग ख-टीआई में गिने गए अंशदान अनुसूची वीसी में और पंक्ति 3c के नीचे भरें, छूट प्राप्त आय 3c के बजाय पंक्ति 5c में, और केवल शेष यहाँ।',
    ],
    { when: isTaxed('other', 'any'), callsForSchedule: true },
  ),
  NRIDTAADtlsSchOS1_Temp_DividendGross: fails(
    greater(NRIDTAADtlsSchOS1.DividendGross, Income.DividendGross),
    exceeds('1a', ['dividends', 'लाभांश']),
    { at: [TreatyIncome.DTAAamt] },
  ),
  NRIDTAADtlsSchOS1_Temp_InterestGross: fails(
    greater(NRIDTAADtlsSchOS1.InterestGross, Income.InterestGross),
    exceeds('1b', ['interest', 'ब्याज']),
    { at: [TreatyIncome.DTAAamt] },
  ),
  NRIDTAADtlsSchOS1_Temp_RentFromMachPlantBldgs: fails(
    greater(NRIDTAADtlsSchOS1.RentFromMachPlantBldgs, Income.RentFromMachPlantBldgs),
    exceeds('1c', ['rent', 'किराए']),
    { at: [TreatyIncome.DTAAamt] },
  ),
  NRIDTAADtlsSchOS1_Temp_Tot562x: fails(
    greater(NRIDTAADtlsSchOS1.Tot562x, Income.Tot562x),
    exceeds('1d', ['income under section 56(2)(x)', 'धारा 56(2)(x) की आय']),
    { at: [TreatyIncome.DTAAamt] },
  ),
  ScheduleOS_Temp_IncChargeableFrmOthSrc_1: warns(
    all(greater(ScheduleOS.IncChargeableFrmOthSrc, 0), not(isYes(ScheduleOS.IsOutsideProperty))),
    [
      'Interest and dividends of the trust or institution belong in Schedule AI: enter there what is missing, and delete them here. If all income here is from outside its property, answer Yes below.',
      'न्यास या संस्था के ब्याज और लाभांश अनुसूची एआई में आते हैं: जो वहाँ न हों उन्हें भरें, और यहाँ से हटाएँ। यदि यहाँ की पूरी आय उसकी संपत्ति से बाहर की है, तो नीचे "हाँ" चुनें।',
    ],
    { when: mustApplyIncome, at: [ScheduleOS.IsOutsideProperty] },
  ),
  ScheduleOS_Temp_FieldsRelatedOf1InTable2e: fails(
    greater(NRIDTAADtlsSchOS1.Item1, Income.GrossIncChrgblTaxAtAppRate),
    exceeds('1', ['income of line 1', 'पंक्ति 1 की आय']),
    { at: [TreatyIncome.DTAAamt] },
  ),
});
