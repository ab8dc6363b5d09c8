/*
 * Defines checks that compare the computed income with the schedules behind it and question
 * results that are possible but unlikely. Each check joins a condition that signals trouble with a
 * message in both languages, while its options limit it to certain kinds of return and name the
 * field it points to. Nearly all only warn, since the figures may be right; one reports an error.
 * The list at the end merges these groups with checks from other modules for Parts B2 and B3,
 * whereas ti2Checks stays outside it and must be included separately.
 */
import { limits, portions, previousYear } from '../../law/year';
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
import { CapGain2, ExemptReceipts, PartB_TI2 } from './taxed-fields';
import { isLeftOut } from './head-totals';
import { lastSharedChecks, sharedChecks, toldInPartA } from './checks';
import { openingChecks, openingHeadChecks } from './exempt-checks';
import { EXEMPTION } from '../options/sections';

/**
 * Asks about a return in which an exemption fails and yet no income is taxed. All three conditions
 * must hold, so a gross income of even one rupee ends the warning. For institutions in Schedule
 * IE-3 the receipts of all rows are added up and must exceed the limit; receipts exactly at the
 * limit do not count. Returns with small institutions skip that comparison. The listed cause leads
 * the user to business income, where fees less costs would be entered.
 */
export const grossIncomeChecks = checks({
  PartB_TI2_Temp_GrossIncome1: warns(
    all(
      equal(PartB_TI2.GrossIncome, 0),
      hasBrokenClause,
      // With lower receipts, an error in Schedule IE-3 says which exemption to choose instead.
      any(
        isYes(Applies.smallInstitutions),
        greater(sum(ScheduleIEIIIDtls.TotRcptVoluntaryContr), limits.receiptsOfSmallInstitutions),
      ),
    ),
    [
      `${rupees(ExemptReceipts.Lost)} are not exempt: they exceed ${en(limits.receiptsOfSmallInstitutions)}, or Government grants are not more than ${portions.governmentGrants}% of them. But this return taxes nothing. Did running costs and depreciation use up all of it?`,
      `${rupees(ExemptReceipts.Lost)} पर छूट नहीं है: वे ${hi(limits.receiptsOfSmallInstitutions)} से अधिक हैं, या सरकारी अनुदान उनके ${portions.governmentGrants} % से अधिक नहीं हैं। पर इस विवरणी में किसी आय पर कर नहीं लगता। क्या पूरी राशि चालू खर्च और अवक्षयण में लग गई?`,
    ],
    {
      when: any(isYes(Applies.stateFinanced), isYes(Applies.smallInstitutions)),
      at: [Incomes.business],
      causes: [
        [
          [
            'Something was left: enter the fees less the costs in Schedule BP, other income under its own head',
            'कुछ बचा: शुल्क में से लागत घटाकर अनुसूची बीपी में भरें, अन्य आय अपने शीर्ष में',
          ],
          Incomes.business,
        ],
      ],
    },
  ),
});

/**
 * The first check finds income declared in Schedule IE-2 whose own schedule is absent, which would
 * otherwise go untaxed without notice. The second applies to registered trade unions alone, and
 * there any positive balance in Schedule OS is too much. The third compares the special-rate
 * income with the sum of the heads that could contain it: with capital gains of 100,000, other
 * sources of 50,000 and contributions of 20,000, the bound is 170,000. Schedule SI may reach that
 * figure, but 170,001 warns.
 */
export const otherSourceChecks = checks({
  PartB_TI_Temp_all_OS_Fields: warns(
    isLeftOut(TaxableHeads.OSIncome, 'other'),
    [
      'By Schedule IE-2 there is taxable income from other sources, but Schedule OS is missing, and nothing of it is taxed. Tick Schedule OS, or answer No in Schedule IE-2.',
      'अनुसूची आईई-2 के अनुसार अन्य स्रोतों से कर योग्य आय है, पर अनुसूची ओएस विवरणी में नहीं है, और उस पर कर नहीं लगता। अनुसूची ओएस पर निशान लगाएँ, या अनुसूची आईई-2 में "नहीं" चुनें।',
    ],
    { when: isYes(Applies.associations), at: [Incomes.other] },
  ),
  PartB_TI2_Temp_all_OS_Fields_only_6: warns(
    greater(OtherSources.BalanceNoRaceHorse, 0),
    [
      `Income from other sources of a registered trade union is exempt, but Schedule OS taxes ${rupees(OtherSources.BalanceNoRaceHorse)} of it. Enter that in Schedule IE-2, and take it out of Schedule OS.`,
      `पंजीकृत व्यवसाय संघ की अन्य स्रोतों से आय पर छूट है, पर अनुसूची ओएस में उसके ${rupees(OtherSources.BalanceNoRaceHorse)} पर कर लगता है। उन्हें अनुसूची आईई-2 में भरें, और अनुसूची ओएस से हटाएँ।`,
    ],
    {
      when: equal(FilingStatus.SecExemptionClaimed, EXEMPTION.tradeUnion),
      at: [ScheduleOS.IncChargeableFrmOthSrc],
    },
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

/**
 * Three of these ask whether a year without activity is real. For Schedules IE-3 and IE-4,
 * receipts and applied amounts are summed over all institutions, so a single amount in either
 * column is enough to keep the check quiet. The check on Schedules OS and IE-1 looks for one
 * income entered twice: 25,000 in both warns, 25,000 and 24,000 do not. It needs an amount above 0
 * first, because two empty schedules would also be equal.
 */
export const receiptChecks = checks({
  IncOthThanOwnRaceHorse_Temp_TotRcptVoluntaryContr: warns(
    equal(ScheduleIE_II.TotRcptVoluntaryContr, 0),
    [
      `Schedule IE-2 shows no receipts. Was ${previousYear} a year without any exempt receipts?`,
      `अनुसूची आईई-2 में कोई प्राप्ति नहीं है। क्या वर्ष ${previousYear} बिना किसी छूट प्राप्त आय के रहा?`,
    ],
    { when: isYes(Applies.associations), at: [ScheduleIE_II.TotRcptVoluntaryContr] },
  ),
  IncOthThanOwnRaceHorse_Temp_3_5_IE3: warns(
    equal(total(sum(ScheduleIEIIIDtls.TotRcptVoluntaryContr), sum(ScheduleIEIIIDtls.AmountAppliedObj)), 0),
    [
      'Schedule IE-3 shows neither receipts nor an amount applied. Was the institution without both all year?',
      'अनुसूची आईई-3 में न कोई प्राप्ति है, न उपयोजित राशि। क्या संस्था पूरे वर्ष इन दोनों के बिना रही?',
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
      'Schedule IE-4 shows neither receipts nor an amount applied. Was the institution without both all year?',
      'अनुसूची आईई-4 में न कोई प्राप्ति है, न उपयोजित राशि। क्या संस्था पूरे वर्ष इन दोनों के बिना रही?',
    ],
    { when: isYes(Applies.smallInstitutions), at: [ScheduleIEIVDtls.GrossAnnualReceipts] },
  ),
});

/**
 * The second check is an error, not a warning, because income at the maximum marginal rate can
 * only come from what the special rates leave. With a gross total income of 500,000 and 120,000 at
 * special rates, up to 380,000 is accepted and 380,001 fails. It reads fields of Part B2 only, and
 * applies only if there is taxed income.
 */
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

/** Checks of Parts B2 and B3, in the order of the form. Part B1 is not shown to those who fill in one of these. */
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
