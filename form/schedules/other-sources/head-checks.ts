/** Warnings shown at the top of Schedule OS. */
import { rateOf } from '../../../law/year';
import {
  all,
  amount,
  any,
  checks,
  compute,
  entity,
  equal,
  fails,
  formula,
  greater,
  isNo,
  isYes,
  less,
  not,
  notBelowZero,
  notEqual,
  rules,
  rupees,
  silent,
  sum,
  total,
  warns,
} from '../../define';
import { isTaxed } from '../../exempt-heads';
import { Applies } from '../../ticks';
import { FilingStatus } from '../../general/fields';
import { TaxableHeads } from '../institutions/ie-1-2-fields';
import { IncRecCredPLOthHeadDtls as TakenOut, OtherExmptIncDtls } from '../business/fields';
import { PassThroughFunds } from '../pass-through/fields';
import { DividendIncUs115BBDA } from './by-period-fields';
import { Deductions, IncFromOwnHorse, OtherSources as Income, ScheduleOS } from './fields';
import { hasDividendsAtNormalRates } from './receipts';
import { TreatyIncome, NRIDTAADtlsSchOS1, OthersGrossDtls, PTIOthersGrossDtls } from './special-rate-fields';
import { receipts } from './totals';
import { EXEMPTION } from '../../options/sections';
import { PASSED_THROUGH_SOURCE, SPECIAL_SOURCE } from '../../options/other-sources';

/**
 * Decides whether the warning about interest of a business trust applies, since the lower rate it
 * mentions is for non-residents. The code must match the option of the residential status.
 */
const isNonResident = equal(FilingStatus.ResidentialStatus, 'NRI');
/**
 * True for each status other than NRI, so any further code of residence is treated as resident
 * here. The two checks that use it reject amounts at special and treaty rates, which are for
 * non-residents; a new non-resident code would have to be added both here and above.
 */
const isResident = notEqual(FilingStatus.ResidentialStatus, 'NRI');

/**
 * Reports answers elsewhere that contradict Schedule OS. The first two checks work in opposite
 * directions for a professional association: income announced in Schedule IE-2 but nothing
 * entered, and income entered though IE-2 denies it. The first adds receipts and deductions
 * instead of netting them, so 500 received and 500 deducted make 1,000 and count as filled in; a
 * net figure would be 0 and raise a false error. It points to no field, as the whole schedule is
 * empty. The last two reject special and treaty rates for residents, as soon as the sum of the
 * rows is above 0.
 */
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
      'Enter the interest and dividends from investments. Only if there were none, answer No in Schedule IE-2.',
      'विनिधानों का ब्याज और लाभांश भरें। अनुसूची आईई-2 में "नहीं" तभी चुनें, जब वे न मिले हों।',
    ],
    {
      when: equal(FilingStatus.SecExemptionClaimed, EXEMPTION.professionalAssociation),
      callsForSchedule: true,
      at: [],
    },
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
    {
      when: equal(FilingStatus.SecExemptionClaimed, EXEMPTION.professionalAssociation),
      at: [TaxableHeads.OSIncome],
    },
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

/**
 * Holds the gap between Schedule BP and this schedule as a field, so that a check can both compare
 * it and quote it in its message. If BP takes out 1,000, the receipts here are 700 and 100 is in
 * Schedule VC, 200 is missing. With receipts of 950 the result would be -50 and becomes 0, since
 * entering more here than BP takes out is no gap. It has false where the other entities have a
 * path.
 */
export const Lacking = entity('LackingInOS', false, {
  fromBusiness: amount('Missing of what Schedule BP takes out', 'अनुसूची बीपी में घटाई गई राशि में से छूटी राशि'),
});
/**
 * Income that Schedule BP takes out of the profit for this schedule, but that is not entered here. Contributions do not
 * count, since they are in Schedule VC.
 */
export const receiptsOfBusiness = rules(
  compute(
    Lacking.fromBusiness,
    notBelowZero(formula`${TakenOut.OtherSources} - ${receipts} - ${TakenOut.InScheduleVC}`),
  ),
);

export const nonResidentChecks = checks({
  DividendIncUs115BBDA_Temp_486: warns(
    all(hasDividendsAtNormalRates, equal(DividendIncUs115BBDA.SumOfPeriods, 0)),
    [
      `A non-resident pays special rates on dividends. Of the ${rupees(Income.DividendOthThan22e)} in line 1a i only those at treaty rates (line 2e) stay there. Enter the others in line 2c, or in 2d if a trust or fund passed them through.`,
      `अनिवासी के लाभांश पर विशेष दरों से कर लगता है। पंक्ति 1a i के ${rupees(Income.DividendOthThan22e)} में से वहाँ केवल संधि की दरों वाले लाभांश (पंक्ति 2e) रहते हैं। बाकी पंक्ति 2c में भरें, या न्यास या निधि से पास-थ्रू हों, तो 2d में।`,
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
      // No warning if interest of a business trust is already entered at special rates: its other income is mostly
      // rent.
      not(
        any(
          greater(
            sum(
              PTIOthersGrossDtls.SourceAmount,
              equal(PTIOthersGrossDtls.SourceDescription, PASSED_THROUGH_SOURCE.interestOfBusinessTrust),
            ),
            0,
          ),
          greater(
            sum(
              OthersGrossDtls.SourceAmount,
              equal(OthersGrossDtls.SourceDescription, SPECIAL_SOURCE.interestOfBusinessTrust),
            ),
            0,
          ),
        ),
      ),
    ),
    [
      `Line 1b iv holds ${rupees(Income.PassThroughIncome)}, part of it from a business trust. On interest of such a trust a non-resident pays only ${rateOf(PASSED_THROUGH_SOURCE.interestOfBusinessTrust)}%, in line 2d. By its Form 64B, is all of that rent or other income?`,
      `पंक्ति 1b iv में ${rupees(Income.PassThroughIncome)} हैं, जिनमें कारबार न्यास की आय भी है। उसके ब्याज पर अनिवासी के लिए कर केवल ${rateOf(PASSED_THROUGH_SOURCE.interestOfBusinessTrust)} % है, पंक्ति 2d में। क्या उसके प्रपत्र 64ख के अनुसार यह पूरी आय किराया या अन्य आय है?`,
    ],
    { at: [PTIOthersGrossDtls.SourceAmount] },
  ),
});

export const incomeChecks = checks({
  IncOthThanOwnRaceHorse_Temp1_BalanceNoRaceHorse: warns(less(Income.BalanceNoRaceHorse, 0), [
    `Line 6 comes to ${rupees(Income.BalanceNoRaceHorse)}, a loss: line 3 deducts ${rupees(Deductions.TotDeductions)}, more than the income at normal rates. By your books, did this income cost more than it brought?`,
    `पंक्ति 6 में ${rupees(Income.BalanceNoRaceHorse)} है, अर्थात हानि: पंक्ति 3 की ${rupees(Deductions.TotDeductions)} की कटौतियाँ सामान्य दरों वाली आय से अधिक हैं। क्या आपकी बहियों के अनुसार इस आय पर खर्च आय से अधिक हुआ?`,
  ]),
  Deductions_Temp_TotDeductions: warns(
    all(greater(Deductions.TotDeductions, 0), equal(Income.GrossIncChrgblTaxAtAppRate, 0)),
    [
      `Line 3 deducts ${rupees(Deductions.TotDeductions)}, but line 1 has no income at normal rates. Only the costs of such income belong here. Was this spent on a taxed investment that brought nothing this year?`,
      `पंक्ति 3 में ${rupees(Deductions.TotDeductions)} घटाए गए हैं, पर पंक्ति 1 में सामान्य दरों वाली कोई आय नहीं है। यहाँ केवल ऐसी आय का खर्च आता है। क्या यह ऐसे कर योग्य विनिधान पर खर्च हुआ जिससे इस वर्ष कुछ नहीं मिला?`,
    ],
  ),
  // Schedule CYLA copies these incomes from Schedule BP, so they always agree.
  SpecifiedBusIncome_Temp_IncOfCurYrUnderThatHead: silent,
  SpeculationIncome_Temp_IncOfCurYrUnderThatHead: silent,
  SpecifiedBusIncome_TempC33LessTempB27LessA21: silent,
  Deductions_Temp_IntExp57: fails(all(greater(Deductions.UsrIntExp57, 0), equal(Income.DividendGross, 0)), [
    'Interest in line 3c is deducted only from dividends in line 1a, and none are there. If it was paid for other income of line 1, enter it in line 3a. Otherwise enter missing dividends, or delete the interest.',
    'पंक्ति 3c का ब्याज केवल पंक्ति 1a के लाभांश में से घटता है, और वहाँ कोई लाभांश नहीं है। यदि वह पंक्ति 1 की किसी अन्य आय के लिए चुकाया गया, तो उसे पंक्ति 3a में भरें। नहीं तो छूटे हुए लाभांश भरें या ब्याज हटाएँ।',
  ]),
  IncFromOwnHorse_Temp_BalanceOwnRaceHorse: warns(less(IncFromOwnHorse.BalanceOwnRaceHorse, 0), [
    `Line 8e comes to ${rupees(IncFromOwnHorse.BalanceOwnRaceHorse)}, a loss from race horses, which reduces no other income. By your books, did they cost more than they brought?`,
    `पंक्ति 8e में ${rupees(IncFromOwnHorse.BalanceOwnRaceHorse)} है, अर्थात घुड़दौड़ के घोड़ों से हानि, जो किसी अन्य आय से मुजरा नहीं होती। क्या आपकी बहियों के अनुसार उन पर खर्च उनसे हुई आय से अधिक हुआ?`,
  ]),
  ScheduleOS_Temp_TotOthSrcNoRaceHorse: warns(
    greater(Lacking.fromBusiness, 0),
    [
      `Line 3c of Schedule BP takes ${rupees(TakenOut.OtherSources)} out of the profit for Schedule OS, which has ${rupees(Lacking.fromBusiness)} less. Is the missing amount income of another year? If not, find below what it is, and correct that.`,
      `अनुसूची बीपी की पंक्ति 3c में अनुसूची ओएस के लिए लाभ से ${rupees(TakenOut.OtherSources)} घटाए गए हैं, पर वहाँ ${rupees(Lacking.fromBusiness)} कम हैं। क्या यह कमी अन्य वर्ष की आय है? यदि नहीं, तो नीचे देखें कि वह क्या है, और सुधारें।`,
    ],
    {
      when: isTaxed('other', 'any'),
      callsForSchedule: true,
      causes: [
        [
          [
            'Interest, dividends or other income that is missing in Schedule OS: enter it',
            'ब्याज, लाभांश या अन्य आय जो अनुसूची ओएस में छूट गई: उसे भरें',
          ],
          Income.InterestDeposits,
        ],
        [
          [
            'Rent of a building, or a gain on a sale: take it out in line 3a or 3b instead',
            'भवन का किराया या विक्रय का अभिलाभ: उसे 3c के बजाय पंक्ति 3a या 3b में घटाएँ',
          ],
          TakenOut.HouseProperty,
        ],
        [
          [
            'Contributions that Part B-TI counts: enter them in Schedule VC and below line 3c',
            'भाग ख-टीआई में गिने गए अंशदान: उन्हें अनुसूची वीसी में और पंक्ति 3c के नीचे भरें',
          ],
          TakenOut.InScheduleVC,
        ],
        [
          ['Exempt income: take it out in line 5c instead', 'छूट प्राप्त आय: उसे 3c के बजाय पंक्ति 5c में घटाएँ'],
          OtherExmptIncDtls.OperatingRevenueAmt,
        ],
      ],
    },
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
    greater(ScheduleOS.IncChargeableFrmOthSrc, 0),
    [
      `${rupees(ScheduleOS.IncChargeableFrmOthSrc)} are taxed here without any exemption. Interest and dividends of the trust or institution, also from its deposits, belong only in Schedule AI (from shares outside section 11(5): 115BBI). Is all of this from property outside it?`,
      `यहाँ ${rupees(ScheduleOS.IncChargeableFrmOthSrc)} पर बिना किसी छूट के कर लगता है। न्यास या संस्था का ब्याज और लाभांश, उसकी जमा राशियों का भी, केवल अनुसूची एआई में आता है (जिन शेयरों की धारा 11(5) अनुमति नहीं देती, उनका 115खखझ में)। क्या यह पूरी आय न्यास या संस्था से बाहर की संपत्ति की है?`,
    ],
    // While the exemption is kept, Part B1 has a check for this.
    { when: isYes(Applies.lostExemption) },
  ),
  ScheduleOS_Temp_FieldsRelatedOf1InTable2e: fails(
    greater(NRIDTAADtlsSchOS1.Item1, Income.GrossIncChrgblTaxAtAppRate),
    exceeds('1', ['income of line 1', 'पंक्ति 1 की आय']),
    { at: [TreatyIncome.DTAAamt] },
  ),
});
