import { limits, portions } from '../../law/year';
import {
  all,
  any,
  checks,
  en,
  equal,
  fails,
  formula,
  greater,
  hi,
  isYes,
  rupees,
  silent,
  sum,
  total,
  warns,
} from '../define';
import { hasBrokenClause } from '../exempt-heads';
import { Applies, Incomes } from '../ticks';
import { FilingStatus } from '../general/fields';
import { TaxableHeads, ScheduleIE_I, ScheduleIE_II } from '../schedules/institutions/ie-1-2-fields';
import { ScheduleIEIIIDtls } from '../schedules/institutions/ie-3-fields';
import { ScheduleIEIVDtls } from '../schedules/institutions/ie-4-fields';
import { SplCodeRateTaxTotal } from '../schedules/special-rates/fields';
import { OtherSources, ScheduleOS } from '../schedules/other-sources/fields';
import { CapGain2, PartB_TI2 } from './taxed-fields';
import { isLeftOut } from './head-totals';
import { lastSharedChecks, sharedChecks, toldInPartA } from './checks';
import { openingChecks, openingHeadChecks } from './exempt-checks';

export const grossIncomeChecks = checks({
  PartB_TI2_Temp_GrossIncome1: warns(
    all(equal(PartB_TI2.GrossIncome, 0), hasBrokenClause),
    [
      `There is no exemption where annual receipts exceed ${en(limits.receiptsOfSmallInstitutions)} or Government grants are not more than ${portions.governmentGrants}% of the receipts. Is all income entered under its heads?`,
      `वार्षिक प्राप्तियाँ ${hi(limits.receiptsOfSmallInstitutions)} से अधिक हों या सरकारी अनुदान प्राप्तियों के ${portions.governmentGrants} % से अधिक न हों, तो छूट नहीं मिलती। क्या पूरी आय अपने शीर्षों में भरी गई है?`,
    ],
    { when: any(isYes(Applies.stateFinanced), isYes(Applies.smallInstitutions)), at: [Incomes.business] },
  ),
});

export const otherSourceChecks = checks({
  PartB_TI_Temp_all_OS_Fields: warns(
    isLeftOut(TaxableHeads.OSIncome, 'other'),
    [
      'Schedule IE-2 says that there is taxable income from other sources, but Schedule OS is not in the return. Are both right?',
      'अनुसूची आईई-2 के अनुसार अन्य स्रोतों से कर योग्य आय है, पर अनुसूची ओएस विवरणी में नहीं है। क्या दोनों सही हैं?',
    ],
    { when: isYes(Applies.associations), at: [Incomes.other] },
  ),
  PartB_TI2_Temp_all_OS_Fields_only_6: warns(
    greater(OtherSources.BalanceNoRaceHorse, 0),
    [
      `Income from other sources of a registered trade union is exempt. Are the ${rupees(OtherSources.BalanceNoRaceHorse)} in Schedule OS taxable all the same? Exempt income belongs in Schedule IE-2.`,
      `पंजीकृत व्यवसाय संघ की अन्य स्रोतों से आय छूट प्राप्त है। क्या अनुसूची ओएस के ${rupees(OtherSources.BalanceNoRaceHorse)} पर फिर भी कर लगता है? छूट प्राप्त आय अनुसूची आईई-2 में आती है।`,
    ],
    { when: equal(FilingStatus.SecExemptionClaimed, '24'), at: [ScheduleOS.IncChargeableFrmOthSrc] },
  ),
  PartB_TI2_Temp_all_OS_Fields_excpt_8: warns(
    greater(
      SplCodeRateTaxTotal.SplRateInc,
      total(
        CapGain2.SumofCapGains,
        ScheduleOS.TotOthSrcNoRaceHorse,
        PartB_TI2.ProfGainNoSpecBus,
        PartB_TI2.VoluntaryContributions,
      ),
    ),
    [
      `By Schedule SI ${rupees(SplCodeRateTaxTotal.SplRateInc)} are taxed at special rates, more than the income under the heads. Are the amounts there right?`,
      `अनुसूची एसआई के अनुसार ${rupees(SplCodeRateTaxTotal.SplRateInc)} पर विशेष दरों से कर लगता है, जो शीर्षों के अधीन आय से अधिक है। क्या वहाँ की राशियाँ सही हैं?`,
    ],
    { when: isYes(Applies.taxedIncome), at: [SplCodeRateTaxTotal.SplRateInc] },
  ),
  PartB_TI2_Temp_all_OS_Fields_only_8: silent,
});

export const receiptChecks = checks({
  IncOthThanOwnRaceHorse_Temp_TotRcptVoluntaryContr: warns(
    equal(ScheduleIE_II.TotRcptVoluntaryContr, 0),
    [
      'Schedule IE-2 shows no receipts. Were there none in the year?',
      'अनुसूची आईई-2 में कोई प्राप्ति नहीं है। क्या वर्ष में कोई प्राप्ति नहीं हुई?',
    ],
    { when: isYes(Applies.associations), at: [ScheduleIE_II.TotRcptVoluntaryContr] },
  ),
  IncOthThanOwnRaceHorse_Temp_3_5_IE3: warns(
    equal(total(sum(ScheduleIEIIIDtls.TotRcptVoluntaryContr), sum(ScheduleIEIIIDtls.AmountAppliedObj)), 0),
    [
      'Schedule IE-3 shows neither receipts nor an amount applied. Were there none in the year?',
      'अनुसूची आईई-3 में न कोई प्राप्ति है, न उपयोजित राशि। क्या वर्ष में दोनों नहीं थीं?',
    ],
    { when: isYes(Applies.stateFinanced), at: [ScheduleIEIIIDtls.TotRcptVoluntaryContr] },
  ),
  IncOthThanOwnRaceHorse_Temp_TotRcptVoluntaryContr1: warns(
    all(
      greater(PartB_TI2.TotIncFromOS, 0),
      equal(PartB_TI2.TotIncFromOS, ScheduleIE_I.TotRcptVoluntaryContr),
    ),
    [
      `Schedules OS and IE-1 have the same ${rupees(PartB_TI2.TotIncFromOS)}. Are these two incomes? Exempt income does not belong in Schedule OS.`,
      `अनुसूची ओएस और आईई-1 में ${rupees(PartB_TI2.TotIncFromOS)} की एक ही राशि है। क्या ये दो अलग आय हैं? छूट प्राप्त आय अनुसूची ओएस में नहीं आती।`,
    ],
    { when: isYes(Applies.outright), at: [ScheduleOS.IncChargeableFrmOthSrc] },
  ),
  IncOthThanOwnRaceHorse_Temp_3_4_IE4: warns(
    equal(total(sum(ScheduleIEIVDtls.GrossAnnualReceipts), sum(ScheduleIEIVDtls.AmountAppliedObj)), 0),
    [
      'Schedule IE-4 shows neither receipts nor an amount applied. Were there none in the year?',
      'अनुसूची आईई-4 में न कोई प्राप्ति है, न उपयोजित राशि। क्या वर्ष में दोनों नहीं थीं?',
    ],
    { when: isYes(Applies.smallInstitutions), at: [ScheduleIEIVDtls.GrossAnnualReceipts] },
  ),
});

/** What Part B2 alone checks. */
export const ti2Checks = checks({
  PartB_TI2_TempExemptionUs10_47: toldInPartA,
  PartB_TI2_TempAggregateIncome: fails(
    greater(
      PartB_TI2.IncChrgbleMaxMarginalRates,
      formula`${PartB_TI2.GrossTotalIncome} - ${PartB_TI2.IncChargeableTaxSplRates}`,
    ),
    [
      'The income chargeable at maximum marginal rates exceeds the gross total income less the income at special rates. Correct the amount.',
      'अधिकतम सीमांत दर पर प्रभार्य आय विशेष दरों की आय घटाने के बाद की सकल कुल आय से अधिक है। राशि सुधारें।',
    ],
    { when: isYes(Applies.taxedIncome) },
  ),
});

/** What Parts B2 and B3 both check, in the order of the form: those who see them do not see Part B1. */
export const checksBesideB1 = [
  sharedChecks,
  openingChecks.TempScheduleIEIIIDtls_TempArrayTotRcptVoluntaryContr,
  lastSharedChecks,
  openingHeadChecks.IncOthThanOwnRaceHorse_Temp_IE1_greter_zero,
  grossIncomeChecks,
  openingChecks.PartB_TI_Temp_IE1_greter_zero,
  otherSourceChecks,
  openingChecks.PartB_TI_TempExemptionUs10_23A24,
  receiptChecks,
];
