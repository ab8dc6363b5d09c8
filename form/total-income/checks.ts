import { days, limits, portions, terms } from '../../law/year';
import {
  all,
  answerTo,
  any,
  anyRow,
  atMost,
  checks,
  en,
  equal,
  fails,
  formula,
  greater,
  hasEntriesIn,
  hi,
  higherOf,
  ifElse,
  isEmpty,
  isFilled,
  isNo,
  isOneOf,
  isYes,
  less,
  lowerOf,
  not,
  notBelowZero,
  notEqual,
  note,
  percentOf,
  rupees,
  shownWhen,
  silent,
  sum,
  total,
  warns,
  type CodeOf,
  type Field,
  type Text,
} from '../define';
import { REGISTRATIONS } from '../options/sections';
import { hasBrokenClause, isEntered, type Head } from '../exempt-heads';
import { Applies, canLoseByTrade, Incomes, mustSpendInIndia } from '../schedules';
import { FilingStatus } from '../general/fields';
import { RegApprUnderITADtls } from '../general/table-fields';
import { AggAnnualRecptsofInst } from '../general/activity-fields';
import { mayHaveProfitAlone, Received, shareOfTrade } from '../general/activity-totals';
import { isReportInOrder } from '../general/audit-totals';
import { Audits, AuditQuestions } from '../general/audit-fields';
import { Schedule115BBI } from '../schedules/specified-income/fields';
import {
  ApplicationOutSideIndia,
  ApplicationOutSideIndiaNotObtained,
  AppliedBeyondObject,
  BorrowedFund,
  Corpus,
  DonationNotSameObject,
  DonationOtherThanTrust,
  DonationsOthCorpus_us_23C,
  DonationToAnyPerson,
  IncOfEarlierYrUpto15Per,
  OtherThanCorpus,
  Religious,
  TotalA,
} from '../schedules/application/fields';
import { hasPlacesInOtherModes } from '../schedules/corpus/totals';
import { Additions, Disallowed, Heads, PartB_TI3 } from './lost-exemption-fields';
import { TaxableHeads, ScheduleIE_I, ScheduleIE_II } from '../schedules/institutions/ie-1-2-fields';
import { ScheduleIEIIIDtls } from '../schedules/institutions/ie-3-fields';
import { ScheduleIEIVDtls, ScheduleIE_IV } from '../schedules/institutions/ie-4-fields';
import { SplCodeRateTaxTotal } from '../schedules/special-rates/fields';
import { ScheduleVC } from '../schedules/contributions/fields';
import { ScheduleAI } from '../schedules/aggregate-income/fields';
import { Borrowings, ScheduleJUs11_5, ScheduleJUs11_5Dtls } from '../schedules/funds/fields';
import { ScheduleCG } from '../schedules/capital-gains/deduction-fields';
import { OtherSources, ScheduleOS } from '../schedules/other-sources/fields';
import {
  capitalPart,
  disallowedPayments,
  formsAreDue,
  freelySetApart,
  isForm10Refused,
  isSpendingTold,
  unapplied,
} from './application-totals';
import { lacksInstitutions } from './head-totals';
import { IncFromOS, PartB_TI, TIDeductions } from './exempt-fields';
import { CapGain2, PartB_TI2 } from './taxed-fields';

/** A registration or approval that holds for this year; orders often name the first day of the assessment year. */
const isRegistered = (section: CodeOf<typeof REGISTRATIONS>) =>
  anyRow(
    RegApprUnderITADtls,
    all(
      equal(RegApprUnderITADtls.SectionRegistered, section),
      atMost(RegApprUnderITADtls.EffectiveDate, days.assessmentBegins),
    ),
  );

/** The general part tells whether an exemption can be claimed, and why it is lost. */
const toldInPartA = silent;

/** Schedule IE-2 says that there is income under a head whose schedule is not in the return. */
const isLeftOut = (answer: Field, head: Head) =>
  all(isYes(answer), isEntered(head), not(isYes(Incomes[head])));

/** Of a business these schedules may have the profit alone. */
const allReceipts = total(
  Received.inAll,
  ifElse(
    mayHaveProfitAlone,
    notBelowZero(formula`${Received.fromTrade} - ${ScheduleAI.RecptsIncidentalObj}`),
    0,
  ),
);

const unlessCondoned: Text = [
  'Remove the amount unless the delay has been condoned.',
  'यदि विलंब की माफी नहीं मिली है, तो राशि हटाएँ।',
];

export const openingChecks = checks({
  TempScheduleIEIVDtls_TempArrayGrossAnnualReceipts: warns(
    greater(ScheduleIE_IV.SumGrossAnnualReceipts, 0),
    [
      'Schedule IE-4 does not go with the exemption claimed. Clear the schedule, or check the section of exemption.',
      'अनुसूची आईई-4 उस छूट के लिए नहीं है जिसका दावा है। अनुसूची खाली करें या छूट की धारा देखें।',
    ],
    { at: [FilingStatus.SecExemptionClaimed] },
  ),
  TempScheduleIEIIIDtls_TempArrayGovtGrants: silent,
  TempScheduleIEIIIDtls_TempArrayTotRcptVoluntaryContr: warns(
    greater(sum(ScheduleIEIIIDtls.TotRcptVoluntaryContr), 0),
    [
      'Schedule IE-3 is only for schools, universities and hospitals substantially financed by the Government. Clear the schedule, or check the section of exemption.',
      'अनुसूची आईई-3 केवल सरकार द्वारा सारतः वित्तपोषित विद्यालयों, विश्वविद्यालयों और अस्पतालों के लिए है। अनुसूची खाली करें या छूट की धारा देखें।',
    ],
    { when: isNo(Applies.stateFinanced), at: [FilingStatus.SecExemptionClaimed] },
  ),
  // Told there if the percentages say so, too.
  ExemptionUs11_13Dtl_TempTotalGrossAnnualReceipts: warns(
    all(
      greater(Received.fromTrade, percentOf(portions.commercialReceipts, notBelowZero(allReceipts))),
      atMost(shareOfTrade, portions.commercialReceipts),
    ),
    [
      `Under “Activities, changes and audits” the receipts from trade are more than ${portions.commercialReceipts}% of those in Schedules AI and VC, but the percentages there say less. Correct what is wrong.`,
      `"क्रियाकलाप, परिवर्तन और लेखापरीक्षा" में व्यापार से प्राप्तियाँ अनुसूची एआई और वीसी की प्राप्तियों के ${portions.commercialReceipts} % से अधिक हैं, पर वहाँ के प्रतिशत कम हैं। जो गलत हो उसे सुधारें।`,
    ],
    {
      when: all(canLoseByTrade, greater(Received.inAll, 0)),
      at: [AggAnnualRecptsofInst.AggregateAnnualReceipts],
    },
  ),
  PartB_TI_Temp_ExemptionUs10_23Ciiiad: silent,
  PartB_TI_Temp_IncDisallwnExmpUs10_less_than_IE3: silent,
  PartB_TI_Temp_IE1_greter_zero: warns(
    greater(ScheduleIE_I.TotRcptVoluntaryContr, 0),
    [
      'Schedule IE-1 does not go with the section of exemption under “General information”. Clear the schedule, or check the section.',
      'अनुसूची आईई-1 "सामान्य जानकारी" में दी गई छूट की धारा के लिए नहीं है। अनुसूची खाली करें या धारा देखें।',
    ],
    {
      when: any(
        isEmpty(FilingStatus.SecExemptionClaimed),
        isOneOf(
          FilingStatus.SecExemptionClaimed,
          '11',
          '13A',
          '13B',
          '23CIV',
          '23CV',
          '23CVI',
          '23CVIA',
          '23CIIIAB',
          '23CIIIAC',
          '23CIIIAD',
          '23CIIIAE',
          '23A',
          '24',
          'NONE',
        ),
      ),
      at: [FilingStatus.SecExemptionClaimed],
    },
  ),
  PartB_TI_Temp_IE2_greater_zero: warns(
    greater(ScheduleIE_II.TotRcptVoluntaryContr, 0),
    [
      'Schedule IE-2 is only for professional institutions and trade unions. Clear the schedule, or check the section of exemption.',
      'अनुसूची आईई-2 केवल वृत्तिक संस्थाओं और व्यवसाय संघों के लिए है। अनुसूची खाली करें या छूट की धारा देखें।',
    ],
    { at: [FilingStatus.SecExemptionClaimed] },
  ),
  PartB_TI_Temp_8a_toi: warns(
    any(isRegistered('XI'), isRegistered('XII'), isRegistered('XIII')),
    [
      'A notification under section 10(23EC), 10(46) or 10(46A) makes the registration under section 12AB inoperative (section 11(7)). Check whether exemption can be claimed under section 11.',
      'धारा 10(23ङग), 10(46) या 10(46क) के अधीन अधिसूचना से धारा 12कख के अधीन पंजीकरण निष्प्रभावी हो जाता है (धारा 11(7))। देखें कि क्या धारा 11 के अधीन छूट का दावा हो सकता है।',
    ],
    { when: equal(FilingStatus.SecExemptionClaimed, '11'), at: [FilingStatus.SecExemptionClaimed] },
  ),
  PartB_TI_Temp_9e_to_J: silent,
  PartB_TI_Temp_9a_to_J: warns(
    any(isRegistered('II'), isRegistered('III'), isRegistered('IV'), isRegistered('V')),
    [
      'An approval under section 10(23C) makes the registration under section 12AB inoperative (section 11(7)). Check whether exemption can be claimed under section 11.',
      'धारा 10(23ग) के अधीन अनुमोदन से धारा 12कख के अधीन पंजीकरण निष्प्रभावी हो जाता है (धारा 11(7))। देखें कि क्या धारा 11 के अधीन छूट का दावा हो सकता है।',
    ],
    { when: equal(FilingStatus.SecExemptionClaimed, '11'), at: [FilingStatus.SecExemptionClaimed] },
  ),
  PartB_TI_TempExemptionUs10_23A24: warns(
    any(
      isLeftOut(TaxableHeads.HPIncome, 'house'),
      isLeftOut(TaxableHeads.BPIncome, 'business'),
      isLeftOut(TaxableHeads.CGIncome, 'gains'),
    ),
    [
      'Schedule IE-2 says that there is taxable income from house property, business or capital gains, but its schedule is not in the return. Tick Schedule HP, BP or CG, or correct the answer in Schedule IE-2.',
      'अनुसूची आईई-2 के अनुसार गृह संपत्ति, कारबार या पूंजी अभिलाभ से कर योग्य आय है, पर उसकी अनुसूची विवरणी में नहीं है। अनुसूची एचपी, बीपी या सीजी पर निशान लगाएँ या अनुसूची आईई-2 में उत्तर सुधारें।',
    ],
    { when: isYes(Applies.associations), at: [Incomes.house, Incomes.business, Incomes.gains] },
  ),
});

/** Checks at the head of Part B1 whose keys are those of income from other sources. */
export const openingHeadChecks = checks({
  IncOthThanOwnRaceHorse_Temp_8a_toi: silent,
  IncOthThanOwnRaceHorse_Temp_9e_to_J: silent,
  IncOthThanOwnRaceHorse_Temp_IE1_greter_zero: warns(
    equal(ScheduleIE_I.TotRcptVoluntaryContr, 0),
    [
      'Schedule IE-1 shows no receipts. Check whether there were any in the year.',
      'अनुसूची आईई-1 में कोई प्राप्ति नहीं है। देखें कि क्या वर्ष में प्राप्तियाँ हुईं।',
    ],
    { when: isYes(Applies.outright), at: [ScheduleIE_I.TotRcptVoluntaryContr] },
  ),
});

/** What Parts B2 and B3 check too: those who see them do not see Part B1. */
export const exemptSchedulesChecks = [
  openingChecks.TempScheduleIEIIIDtls_TempArrayTotRcptVoluntaryContr,
  openingHeadChecks.IncOthThanOwnRaceHorse_Temp_IE1_greter_zero,
  openingChecks.PartB_TI_Temp_IE1_greter_zero,
  openingChecks.PartB_TI_TempExemptionUs10_23A24,
];

/** What was entered in Schedules IE-1 and IE-2, also once the exemption is given up. */
const receiptsOfExempt = total(
  answerTo(ScheduleIE_I.TotRcptVoluntaryContr),
  answerTo(ScheduleIE_II.TotRcptVoluntaryContr),
);

const mostSetApart = rupees(TIDeductions.MostSetApart);
const mostAccumulated = rupees(TIDeductions.MostAccumulated);

/** More than is left, though by itself neither this line nor line vi is too high. */
const setsApartTooMuch = all(
  greater(TIDeductions.AmtAccumulatedForCharitable, TIDeductions.MostSetApart),
  atMost(TIDeductions.AmtAccumulatedForCharitable, freelySetApart),
  atMost(TIDeductions.AmtFulfilledUs11_2, TIDeductions.MostAccumulated),
);
const lessIsLeft: Text = [
  `Only ${mostSetApart} of the income is left for line 6 v. Enter that amount there.`,
  `पंक्ति 6 v के लिए आय में से केवल ${mostSetApart} शेष है। वहाँ यही राशि भरें।`,
];

const belongsInScheduleAI: Text = [
  'The dividends and interest of the trust or institution stand only in lines 5 and 6 of Schedule AI: enter there what is missing, and delete them in Schedule OS. Income from outside its property stays there.',
  'न्यास या संस्था के लाभांश और ब्याज केवल अनुसूची एआई की पंक्तियों 5 और 6 में आते हैं: जो वहाँ न हों उन्हें भरें, और अनुसूची ओएस से हटाएँ। उसकी संपत्ति से बाहर की आय वहीं रहती है।',
];

export const sharedChecks = checks({
  TIDeductions_Temp_AmtAppForCharitablePurposeRepayment: warns(
    greater(
      total(TIDeductions.AmtAppForCharitablePurposeRepayment, TIDeductions.AmtAppliedSpecifiedMode),
      PartB_TI.IncToBeApplied,
    ),
    [
      "Loans repaid and amounts put back into the corpus together exceed the income to be applied. Check in Schedule J that both came out of this year's income.",
      'ऋण का प्रतिसंदाय और कॉर्पस में वापस डाली गई राशि मिलकर उपयोजित की जाने वाली आय से अधिक हैं। अनुसूची जे में देखें कि दोनों इस वर्ष की आय में से हैं।',
    ],
    { when: isYes(Applies.exemptIncome), at: [Borrowings.Repayment] },
  ),
  TIDeductions_Temp_AmtDeemedForCharitable: warns(
    all(greater(TIDeductions.AmtDeemedForCharitable, 0), greater(TIDeductions.DateOfFurnishing, formsAreDue)),
    [
      'Form 9A was furnished after the due date. The income is deemed to have been applied only if the delay has been condoned.',
      'प्रपत्र 9क नियत तारीख के बाद प्रस्तुत किया गया। आय तभी उपयोजित मानी जाएगी जब विलंब की माफी मिली हो।',
    ],
    { when: isYes(Applies.exemptIncome), mend: unlessCondoned },
  ),
  TIDeductions_Temp10_AmtAccumulatedForCharitable: warns(
    less(TIDeductions.AmtAccumulatedForCharitable, TIDeductions.MostSetApart),
    [
      `Part of the income will be taxed, although up to ${portions.setApart}% of it can be set apart freely. Enter ${mostSetApart} in line 6 v.`,
      `आय के एक भाग पर कर लगेगा, जबकि उसका ${portions.setApart} % तक बिना शर्त अलग रखा जा सकता है। पंक्ति 6 v में ${mostSetApart} भरें।`,
    ],
    { when: isYes(Applies.exemptIncome), at: [TIDeductions.AmtAccumulatedForCharitable] },
  ),
  TIDeductions_Temp11_AmtAccumulatedForCharitable: fails(
    all(greater(TIDeductions.AmtFulfilledUs11_2, 0), setsApartTooMuch),
    lessIsLeft,
    { when: isYes(Applies.exemptIncome), at: [TIDeductions.AmtAccumulatedForCharitable] },
  ),
  TIDeductions_Temp1_AmtAccumulatedForCharitable: fails(
    greater(TIDeductions.AmtAccumulatedForCharitable, freelySetApart),
    [
      `More than ${portions.setApart}% of the income to be applied is accumulated or set apart. Enter at most ${mostSetApart}; any further accumulation needs Form 10.`,
      `संचित या अलग रखी गई राशि उपयोजित की जाने वाली आय के ${portions.setApart} % से अधिक है। अधिकतम ${mostSetApart} भरें; इससे अधिक संचय के लिए प्रपत्र 10 आवश्यक है।`,
    ],
    { when: isYes(Applies.exemptIncome), at: [TIDeductions.AmtAccumulatedForCharitable] },
  ),
  TIDeductions_Temp2_AmtAccumulatedForCharitable: warns(
    all(not(greater(TIDeductions.AmtFulfilledUs11_2, 0)), setsApartTooMuch),
    lessIsLeft,
    { when: isYes(Applies.exemptIncome), at: [TIDeductions.AmtAccumulatedForCharitable] },
  ),
  TIDeductions_Temp10_AmtFulfilledUs11_2: fails(
    greater(TIDeductions.AmtFulfilledUs11_2, TIDeductions.MostAccumulated),
    [
      `Only ${mostAccumulated} of the income is left to be accumulated. If Form 10 names more, first see whether part A of Schedule A holds what was not spent, or part C lacks what corpus, loans or earlier income paid for. If neither, enter ${mostAccumulated}.`,
      `संचय के लिए आय में से केवल ${mostAccumulated} शेष है। यदि प्रपत्र 10 में अधिक राशि है, तो पहले देखें कि अनुसूची ए के भाग A में ऐसी राशि तो नहीं जो खर्च नहीं हुई, और भाग C में कॉर्पस, ऋण या पिछली आय से हुआ खर्च तो नहीं छूटा। यदि दोनों ठीक हैं, तो ${mostAccumulated} भरें।`,
    ],
    { when: isYes(Applies.exemptIncome), at: [TIDeductions.AmtFulfilledUs11_2] },
  ),
  TIDeductions_Temp10_AmtForCharitableUs111: warns(
    greater(ApplicationOutSideIndia.Total, PartB_TI.AmtEligibleUS111C),
    [
      'The application outside India in Schedule A exceeds the amount eligible for exemption under section 11(1)(c). Check both amounts.',
      'अनुसूची ए में भारत के बाहर का उपयोजन धारा 11(1)(ग) के अधीन छूट की पात्र राशि से अधिक है। दोनों राशियाँ देखें।',
    ],
    { when: isYes(Applies.exemptIncome) },
  ),
  PartB_TI_TempVal_ExemptionUs10_22B: toldInPartA,
  PartB_TI_TempVal_ExemptionUs10_23A: toldInPartA,
  PartB_TI_TempVal10_ExemptionUs1021: warns(
    greater(
      ScheduleIE_I.AccmltnOfInc,
      formula`${portions.setApart / 100} * ${ScheduleIE_I.TotRcptVoluntaryContr}`,
    ),
    [
      `In Schedule IE-1, more than ${portions.setApart}% of the receipts is accumulated. Check that Form 10 has been furnished for the excess.`,
      `अनुसूची आईई-1 में प्राप्तियों के ${portions.setApart} % से अधिक का संचय है। देखें कि अधिक राशि के लिए प्रपत्र 10 प्रस्तुत किया गया है।`,
    ],
    { when: equal(FilingStatus.SecExemptionClaimed, '21'), at: [ScheduleIE_I.AppIncTwrdsObjInstn] },
  ),
  PartB_TI_TempVal35_ExemptionUs1021: toldInPartA,
  PartB_TI_TempVal12A_ExemptionUs1021: toldInPartA,
  PartB_TI_TempVal_AggregateIncomeUs1112: toldInPartA,
  PartB_TI_TempVal_ExemptionUs10_23AAA: toldInPartA,
  PartB_TI_Temp1_TotalTI: toldInPartA,
  PartB_TI_Temp2_TotalTI: silent,
  PartB_TI_Temp3_TotalTI: fails(
    greater(Schedule115BBI.IncAccumulated15Per, unapplied),
    [
      `The income accumulated in excess of ${portions.setApart}% in Schedule 115BBI exceeds the income left after application and accumulation. Correct it in Schedule 115BBI.`,
      `अनुसूची 115खखझ में ${portions.setApart} % से अधिक संचित आय उपयोजन और संचय के बाद शेष आय से अधिक है। उसे अनुसूची 115खखझ में सुधारें।`,
    ],
    { when: isYes(Applies.exemptIncome), at: [Schedule115BBI.IncAccumulated15Per] },
  ),
  PartB_TI_Temp4_TotalTI: warns(
    // Nobody applies for new objects that fit the registration.
    all(
      isYes(AuditQuestions.ChangeInActivitiesDuringYr),
      isNo(AuditQuestions.FreshRegSec12A),
      isYes(AuditQuestions.FreshRegGrantedUs12AA),
    ),
    [
      `The objects or activities changed, but no application for fresh registration was made within ${terms.daysToRegisterAnew} days. Check both answers under “Activities, changes and audits”.`,
      `उद्देश्यों या क्रियाकलापों में परिवर्तन हुआ, पर ${terms.daysToRegisterAnew} दिन के भीतर नए पंजीकरण के लिए आवेदन नहीं किया गया। "क्रियाकलाप, परिवर्तन और लेखापरीक्षा" में दोनों उत्तर देखें।`,
    ],
    { when: isYes(Applies.exemptIncome), at: [AuditQuestions.FreshRegSec12A] },
  ),
  PartB_TI_Temp5_TotalTI: toldInPartA,
  // Compared in form/asked-twice/funds.ts.
  PartB_TI_Temp2_VcCorpusSec11: silent,
  CapGain_Temp_TotalCapGains: warns(
    greater(ScheduleCG.GainsAfterSetOff, 0),
    [
      `Schedule CG shows gains of ${rupees(ScheduleCG.GainsAfterSetOff)}. The sale of what belongs to the trust or institution stands only in line 8 of Schedule AI: enter it there, if it is missing, and delete it in Schedule CG. Gains outside its property stay there.`,
      `अनुसूची सीजी में ${rupees(ScheduleCG.GainsAfterSetOff)} के अभिलाभ हैं। न्यास या संस्था की अपनी संपत्ति का विक्रय केवल अनुसूची एआई की पंक्ति 8 में आता है: वहाँ न हो तो भरें, और अनुसूची सीजी से हटाएँ। उसकी संपत्ति से बाहर के अभिलाभ वहीं रहते हैं।`,
    ],
    { when: any(isYes(Applies.exemptIncome), isYes(Applies.lostExemption)), at: [ScheduleCG.TotalGains] },
  ),
  TIDeductions_TempSecRegIVIIIX: toldInPartA,
  TIDeductions_Temp_AmtFulfilledUs11_2: warns(
    all(
      greater(TIDeductions.AmtFulfilledUs11_2, 0),
      greater(TIDeductions.DateOfFurnishingForm10, formsAreDue),
    ),
    [
      'Form 10 was furnished after the due date. The accumulation for specified purposes is exempt only if the delay has been condoned.',
      'प्रपत्र 10 नियत तारीख के बाद प्रस्तुत किया गया। विनिर्दिष्ट प्रयोजनों के लिए संचित आय पर छूट तभी मिलेगी जब विलंब की माफी मिली हो।',
    ],
    { when: isYes(Applies.exemptIncome), mend: unlessCondoned },
  ),
  IncFromOS_TempSectionRegisteredIIToV: warns(
    greater(total(IncFromOS.TotIncFromOS, Heads.IncFromOS), 0),
    belongsInScheduleAI,
    {
      when: isOneOf(FilingStatus.SecExemptionClaimed, '23CIV', '23CV', '23CVI', '23CVIA'),
      at: [ScheduleOS.IncChargeableFrmOthSrc],
    },
  ),
  IncFromOS_TempSectionRegistered12A: warns(
    greater(total(IncFromOS.TotIncFromOS, Heads.IncFromOS), 0),
    belongsInScheduleAI,
    { when: equal(FilingStatus.SecExemptionClaimed, '11'), at: [ScheduleOS.IncChargeableFrmOthSrc] },
  ),
  PartB_TI_TempSectionRegistered13B: toldInPartA,
  PartB_TI_TempSectionRegisteredIIToVI: toldInPartA,
  PartB_TI_Temp_ExemptionUs1021_311: warns(
    all(greater(ScheduleIE_I.AccmltnOfInc, 0), equal(ScheduleJUs11_5.TotalInvestmentAmt, 0)),
    [
      'Schedule IE-1 shows accumulated income, but Schedule J shows no investment in the modes of section 11(5). Check Schedule J.',
      'अनुसूची आईई-1 में संचित आय है, पर अनुसूची जे में धारा 11(5) के ढंगों से कोई विनिधान नहीं है। अनुसूची जे देखें।',
    ],
    { when: equal(FilingStatus.SecExemptionClaimed, '21'), at: [ScheduleJUs11_5Dtls.AmtOfInvestment] },
  ),
  PartB_TI_TempSectionRegistered23AAA: toldInPartA,
  PartB_TI_temp_Section: toldInPartA,
  // Without their exemption these schedules are out of the return, and what they hold is taxed nowhere.
  PartB_TI_Temp_section2: warns(
    any(
      lacksInstitutions,
      all(
        greater(receiptsOfExempt, ScheduleVC.TotalContribution),
        ...[Incomes.house, Incomes.business, Incomes.gains, Incomes.other, Incomes.passThrough].map((head) =>
          not(hasEntriesIn(head)),
        ),
      ),
    ),
    [
      'Schedules IE-1 to IE-4 hold income, but no exemption is claimed. Enter under its heads what does not stand in Schedule VC, such as the fees of a school less their costs in Schedule BP, or correct the section of exemption under “General information”.',
      'अनुसूची आईई-1 से आईई-4 में आय है, पर छूट का दावा नहीं है। जो आय अनुसूची वीसी में नहीं है उसे उसके शीर्ष में भरें, जैसे विद्यालय का शुल्क, लागत घटाकर, अनुसूची बीपी में, या "सामान्य जानकारी" में छूट की धारा सुधारें।',
    ],
    { when: equal(FilingStatus.SecExemptionClaimed, 'NONE'), at: [Incomes.business] },
  ),
  TIDeductions_Temp_AmtAppliedtForCharitablePurpose: fails(
    greater(disallowedPayments, notBelowZero(TIDeductions.AmtAppliedtForCharitablePurpose)),
    [
      'The amounts disallowable under sections 40(a)(ia) and 40A(3) together exceed the amount applied to charitable or religious purposes. Correct one of them.',
      'धारा 40(क)(iक) और 40क(3) के अधीन अननुज्ञेय राशियाँ मिलकर पूर्त या धार्मिक प्रयोजनों के लिए उपयोजित राशि से अधिक हैं। दोनों में से एक सुधारें।',
    ],
    { when: isYes(Applies.exemptIncome) },
  ),
  TIDeductions_Temp_AmtAppliedForRelegiousPurposeUs111A: warns(
    greater(Religious.Total, 0),
    [
      'Exemption under section 10(23C)(iv), (vi) or (via) does not extend to religious purposes. Check the religious application in Schedule A.',
      'धारा 10(23ग)(iv), (vi) या (viक) के अधीन छूट धार्मिक प्रयोजनों के लिए नहीं है। अनुसूची ए में धार्मिक प्रयोजनों की राशि देखें।',
    ],
    { when: isOneOf(FilingStatus.SecExemptionClaimed, '23CIV', '23CVI', '23CVIA'), at: [Religious.Revenue] },
  ),
});

export const exemptIncomeChecks = checks({
  PartB_TI_Temp_TotalTI: warns(
    greater(
      total(TIDeductions.TotalDeductions, Schedule115BBI.IncSec111C),
      total(PartB_TI.IncToBeApplied, disallowedPayments),
    ),
    [
      'The application exceeds the income to be applied, and the excess is lost for later years. Enter in C 4 of Schedule A what savings of earlier years paid for, or correct the amounts in its part A.',
      'आय का उपयोजन उपयोजित की जाने वाली आय से अधिक है, और अधिक राशि अगले वर्षों में नहीं गिनी जाएगी। पिछले वर्षों की बचत में से जो खर्च हुआ उसे अनुसूची ए की पंक्ति C 4 में भी भरें, या उसके भाग A की राशियाँ सुधारें।',
    ],
    { at: [IncOfEarlierYrUpto15Per.Revenue] },
  ),
  // Told below line 6 vi.
  PartB_TI_Temp_397_TotalTI: silent,
  TIDeductions_Temp_A1_sch_A: warns(
    all(greater(TIDeductions.LeftForForm10, 0), not(any(isSpendingTold, isForm10Refused))),
    [
      `${rupees(TIDeductions.LeftForForm10)} will be taxed, as Schedule A shows nothing spent on the objects. Enter there what was spent. If nothing was, choose “There is nothing to enter” in the check.`,
      `${rupees(TIDeductions.LeftForForm10)} पर कर लगेगा, क्योंकि अनुसूची ए में उद्देश्यों पर कोई खर्च नहीं है। जो खर्च हुआ उसे वहाँ भरें। यदि कुछ खर्च नहीं हुआ, तो जाँच में "भरने को कुछ नहीं है" चुनें।`,
    ],
    { at: [TotalA.Total] },
  ),
});

export const taxedIncomeChecks = checks({
  PartB_TI2_Temp_GrossIncome1: warns(
    all(equal(PartB_TI2.GrossIncome, 0), hasBrokenClause),
    [
      `There is no exemption where annual receipts exceed ${en(limits.receiptsOfSmallInstitutions)} or Government grants are not more than ${portions.governmentGrants}% of the receipts. Check whether the income has to be entered under its heads.`,
      `वार्षिक प्राप्तियाँ ${hi(limits.receiptsOfSmallInstitutions)} से अधिक हों या सरकारी अनुदान प्राप्तियों के ${portions.governmentGrants} % से अधिक न हों, तो छूट नहीं मिलती। देखें कि क्या आय को शीर्षों के अधीन भरना है।`,
    ],
    { when: any(isYes(Applies.stateFinanced), isYes(Applies.smallInstitutions)), at: [Incomes.business] },
  ),
  PartB_TI_Temp_all_OS_Fields: warns(
    isLeftOut(TaxableHeads.OSIncome, 'other'),
    [
      'Schedule IE-2 says that there is taxable income from other sources, but Schedule OS is not in the return. Tick Schedule OS, or correct the answer in Schedule IE-2.',
      'अनुसूची आईई-2 के अनुसार अन्य स्रोतों से कर योग्य आय है, पर अनुसूची ओएस विवरणी में नहीं है। अनुसूची ओएस पर निशान लगाएँ या अनुसूची आईई-2 में उत्तर सुधारें।',
    ],
    { when: isYes(Applies.associations), at: [Incomes.other] },
  ),
  PartB_TI2_Temp_all_OS_Fields_only_6: warns(
    greater(OtherSources.BalanceNoRaceHorse, 0),
    [
      'Income from other sources of a registered trade union is exempt. Check whether the income in Schedule OS belongs in Schedule IE-2.',
      'पंजीकृत व्यवसाय संघ की अन्य स्रोतों से आय छूट प्राप्त है। देखें कि क्या अनुसूची ओएस की आय अनुसूची आईई-2 में भरनी है।',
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
      'The income at special rates in Schedule SI exceeds the income entered under the heads. Check Schedule SI.',
      'अनुसूची एसआई में विशेष दरों की आय शीर्षों के अधीन भरी गई आय से अधिक है। अनुसूची एसआई देखें।',
    ],
    { when: isYes(Applies.taxedIncome), at: [SplCodeRateTaxTotal.SplRateInc] },
  ),
  PartB_TI2_Temp_all_OS_Fields_only_8: silent,
  IncOthThanOwnRaceHorse_Temp_TotRcptVoluntaryContr: warns(
    equal(ScheduleIE_II.TotRcptVoluntaryContr, 0),
    [
      'Schedule IE-2 shows no receipts. Check whether there were any in the year.',
      'अनुसूची आईई-2 में कोई प्राप्ति नहीं है। देखें कि क्या वर्ष में प्राप्तियाँ हुईं।',
    ],
    { when: isYes(Applies.associations), at: [ScheduleIE_II.TotRcptVoluntaryContr] },
  ),
  IncOthThanOwnRaceHorse_Temp_3_5_IE3: warns(
    equal(total(sum(ScheduleIEIIIDtls.TotRcptVoluntaryContr), sum(ScheduleIEIIIDtls.AmountAppliedObj)), 0),
    [
      'Schedule IE-3 shows neither receipts nor an amount applied. Check whether there were any in the year.',
      'अनुसूची आईई-3 में न कोई प्राप्ति है, न उपयोजित राशि। देखें कि क्या वर्ष में ऐसी राशियाँ थीं।',
    ],
    { when: isYes(Applies.stateFinanced), at: [ScheduleIEIIIDtls.TotRcptVoluntaryContr] },
  ),
  IncOthThanOwnRaceHorse_Temp_TotRcptVoluntaryContr1: warns(
    all(
      greater(PartB_TI2.TotIncFromOS, 0),
      equal(PartB_TI2.TotIncFromOS, ScheduleIE_I.TotRcptVoluntaryContr),
    ),
    [
      'The income in Schedule OS may already be among the receipts in Schedule IE-1. Check that no exempt income is entered in Schedule OS.',
      'हो सकता है कि अनुसूची ओएस की आय अनुसूची आईई-1 की प्राप्तियों में पहले से शामिल हो। देखें कि अनुसूची ओएस में कोई छूट प्राप्त आय तो नहीं भरी गई।',
    ],
    { when: isYes(Applies.outright), at: [ScheduleOS.IncChargeableFrmOthSrc] },
  ),
  IncOthThanOwnRaceHorse_Temp_3_4_IE4: warns(
    equal(total(sum(ScheduleIEIVDtls.GrossAnnualReceipts), sum(ScheduleIEIVDtls.AmountAppliedObj)), 0),
    [
      'Schedule IE-4 shows neither receipts nor an amount applied. Check whether there were any in the year.',
      'अनुसूची आईई-4 में न कोई प्राप्ति है, न उपयोजित राशि। देखें कि क्या वर्ष में ऐसी राशियाँ थीं।',
    ],
    { when: isYes(Applies.smallInstitutions), at: [ScheduleIEIVDtls.GrossAnnualReceipts] },
  ),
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

/** Spent in India on the objects, by Schedule A. */
const spentInIndia = (column: 'Capital' | 'Total') =>
  formula`${TotalA[column]} - ${ApplicationOutSideIndia[column]} - ${ApplicationOutSideIndiaNotObtained[column]} - ${AppliedBeyondObject[column]}`;

/** As entered, without the depreciation of what was application; and as Schedule A has it. */
export const expenditureInIndia = [
  formula`${PartB_TI3.TotExpIncrdInInd} - ${Disallowed.ApplicationOfInc}`,
  spentInIndia('Total'),
] as const;

/** Schedule A asks only trusts how much of it was spent abroad. */
const maySpendAbroad = all(
  not(mustSpendInIndia),
  isFilled(PartB_TI3.TotExpIncrdInInd),
  less(...expenditureInIndia),
);
export const spentAbroadAlone = shownWhen(
  maySpendAbroad,
  note(
    'Line 2, without the depreciation in 3 iii, is less than Schedule A shows for the objects. Leave out only what was spent outside India, and enter capital expenditure in 3 v, too.',
    'पंक्ति 2 (3 iii का अवक्षयण छोड़कर) अनुसूची ए के अनुसार उद्देश्यों के लिए उपयोजित राशि से कम है। केवल भारत के बाहर किया गया व्यय छोड़ें, और पूंजीगत व्यय 3 v में भी भरें।',
  ),
);

/** What others were given, by Schedule A; who has other objects is among those of its line A 1. */
export const donated = (column: 'Capital' | 'Total') =>
  total(
    higherOf(
      total(OtherThanCorpus[column], DonationsOthCorpus_us_23C[column]),
      DonationNotSameObject[column],
    ),
    DonationOtherThanTrust[column],
    DonationToAnyPerson[column],
  );

/** What section 13(10) does not deduct beside lines 3 i, 3 ii and 3 iv. */
export const otherCapitalExpenditure = notBelowZero(
  formula`${spentInIndia('Capital')} - ${lowerOf(Disallowed.ExpFromCorpus, capitalPart(Corpus))} - ${capitalPart(BorrowedFund)} - ${donated('Capital')}`,
);

export const lostExemptionChecks = checks({
  PartB_TI3_Temp_TotIncomeForPY: warns(
    equal(PartB_TI3.TotIncomeForPY, 0),
    [
      'Schedules AI and VC show no income for the previous year. Check whether there was any.',
      'अनुसूची एआई और वीसी में पूर्ववर्ष की कोई आय नहीं है। देखें कि क्या आय हुई थी।',
    ],
    { at: [ScheduleAI.RecptMainObj] },
  ),
  Additions_Temp_IncExp3BSec80G2B: warns(
    all(hasPlacesInOtherModes, equal(total(Additions.IncExp3BSec80G2B, Additions.IncExp1BSec80G2B), 0)),
    [
      'In Schedule J, corpus for places notified under section 80G(2)(b) is invested in modes other than those of section 11(5). Check whether it is deemed income.',
      'अनुसूची जे में धारा 80छ(2)(ख) के अधीन अधिसूचित स्थानों का कॉर्पस धारा 11(5) से भिन्न ढंगों से विनिहित है। देखें कि क्या उसे आय माना जाना है।',
    ],
  ),
  Additions_Temp_TotAdditions: fails(
    all(greater(Additions.IncExp3BSec80G2B, 0), greater(Additions.IncExp1BSec80G2B, 0)),
    [
      'Corpus of a notified place is added either under section 11(1) or under section 10(23C), not under both. Remove one of the two amounts.',
      'अधिसूचित स्थान का कॉर्पस या तो धारा 11(1) के अधीन जोड़ा जाता है या धारा 10(23ग) के अधीन, दोनों के अधीन नहीं। दोनों में से एक राशि हटाएँ।',
    ],
  ),
  ExpToBeDisallowed_Temp_CapitalExp: warns(
    all(greater(Disallowed.CapitalExp, 0), greater(Disallowed.CapitalExp, otherCapitalExpenditure)),
    [
      'Line 3 v is more than the capital expenditure in Schedule A that does not stand in 3 i, 3 ii and 3 iv. Correct it, or enter in C 5 and C 6 of Schedule A how much of corpus and loans was capital expenditure: 0 if nothing was.',
      'पंक्ति 3 v अनुसूची ए के उस पूंजीगत व्यय से अधिक है जो 3 i, 3 ii और 3 iv में नहीं है। उसे सुधारें, या अनुसूची ए की पंक्तियों C 5 और C 6 में भरें कि कॉर्पस और ऋण में से कितना व्यय पूंजीगत था: कुछ न हो तो 0।',
    ],
  ),
  PartB_TI3_Temp2_TotExpIncrdInInd: fails(
    all(
      isFilled(PartB_TI3.TotExpIncrdInInd),
      greater(Disallowed.TotExpToBeDisallowed, PartB_TI3.TotExpIncrdInInd),
    ),
    [
      'The total expenditure to be disallowed exceeds the total expenditure incurred in India. Correct one of the two.',
      'अननुज्ञात किया जाने वाला कुल व्यय भारत में किए गए कुल व्यय से अधिक है। दोनों में से एक सुधारें।',
    ],
  ),
  PartB_TI3_Temp1_TotExpIncrdInInd: warns(all(notEqual(...expenditureInIndia), not(maySpendAbroad)), [
    'Line 2, without the depreciation in 3 iii, differs from what was applied to the objects in India by Schedule A. Check that line 2 holds all expenditure and depreciation for the objects in India, and nothing else.',
    'पंक्ति 2 (3 iii का अवक्षयण छोड़कर) अनुसूची ए के अनुसार उद्देश्यों के लिए भारत में उपयोजित राशि से भिन्न है। देखें कि पंक्ति 2 में उद्देश्यों के लिए भारत में हुआ पूरा व्यय और अवक्षयण हो, और कुछ नहीं।',
  ]),
  PartB_TI3_Temp_Roundoff_10_for_13: silent,
  PartB_TI3_Temp_TotIncome: warns(
    all(isYes(AuditQuestions.SubClauseiiSec12AViolateFlag), anyRow(Audits, isReportInOrder)),
    [
      '“Activities, changes and audits” says that the condition on audit is violated, but it also names an audit of the trust or institution whose report was furnished in time, or its delay condoned. Check both answers.',
      '"क्रियाकलाप, परिवर्तन और लेखापरीक्षा" के अनुसार लेखापरीक्षा की शर्त का उल्लंघन हुआ, पर वहाँ न्यास या संस्था की ऐसी लेखापरीक्षा भी दी गई है जिसकी रिपोर्ट समय पर प्रस्तुत हुई या जिसके विलंब की माफी मिली। दोनों उत्तर देखें।',
    ],
    { at: [AuditQuestions.SubClauseiiSec12AViolateFlag] },
  ),
  PartB_TI3_Temp_TotIncome_Round: silent,
});

export const ti1Checks = checks({
  TIDeductions_Temp1_AmtDeemedForCharitable: fails(
    all(
      greater(TIDeductions.AmtDeemedForCharitable, 0),
      isNo(TIDeductions.ExercisedBfDueDateFlag),
      isEmpty(TIDeductions.DateOfFurnishing),
    ),
    [
      'Income is deemed to have been applied only if the option was exercised in Form 9A. If it was, correct the answer or enter the date; if not, remove the amount.',
      'आय तभी उपयोजित मानी जाती है जब प्रपत्र 9क में विकल्प का प्रयोग किया गया हो। हुआ हो तो उत्तर सुधारें या तारीख भरें, नहीं तो राशि हटाएँ।',
    ],
  ),
  TIDeductions_Temp1_AmtFulfilledUs11_2: fails(
    all(greater(TIDeductions.AmtFulfilledUs11_2, 0), isNo(TIDeductions.IsForm10Furnished)),
    [
      'Accumulation for specified purposes needs Form 10. Furnish it by the due date and answer Yes, or remove the amount.',
      'विनिर्दिष्ट प्रयोजनों के लिए संचय में प्रपत्र 10 आवश्यक है। उसे नियत तारीख तक प्रस्तुत करके "हाँ" चुनें, नहीं तो राशि हटाएँ।',
    ],
  ),
});

export const ti2Checks = checks({
  PartB_TI2_TempExemptionUs10_47: toldInPartA,
});
