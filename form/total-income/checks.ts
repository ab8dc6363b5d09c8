import { days, dueDates, portions, terms } from '../../law/year';
import {
  all,
  answerTo,
  any,
  atMost,
  checks,
  comparedApart,
  en,
  equal,
  fails,
  formula,
  greater,
  hasEntriesIn,
  hi,
  isNo,
  isOneOf,
  isYes,
  less,
  not,
  notBelowZero,
  rupees,
  silent,
  total,
  warns,
  type Test,
  type Text,
} from '../define';
import { Applies, Incomes, isSection11, mustApplyIncome } from '../ticks';
import { FilingStatus } from '../general/fields';
import { lacksAudit } from '../general/audit-shared';
import { AuditQuestions, withoutAudit } from '../general/audit-fields';
import { Schedule115BBI } from '../schedules/specified-income/fields';
import { ApplicationOutSideIndia, Religious } from '../schedules/application/fields';
import { ScheduleIE_I, ScheduleIE_II } from '../schedules/institutions/ie-1-2-fields';
import { ScheduleVC } from '../schedules/contributions/fields';
import { ScheduleJUs11_5, ScheduleJUs11_5Dtls } from '../schedules/funds/fields';
import { ScheduleCG } from '../schedules/capital-gains/deduction-fields';
import { ScheduleOS } from '../schedules/other-sources/fields';
import { disallowedPayments, formsAreDue, freelySetApart, unapplied } from './application-totals';
import { lacksInstitutions } from './head-totals';
import { IncFromOS, PartB_TI, TIDeductions } from './exempt-fields';

/** The general part tells whether an exemption can be claimed, and why it is lost. */
export const toldInPartA = silent;

/** Schedule OS of a body that keeps its exemption. Once that is lost for the year, the schedule has a check of its own. */
const taxedInScheduleOS = (isClaimed: Test, ...[section, hindi]: Text) =>
  warns(
    greater(IncFromOS.TotIncFromOS, 0),
    [
      `The ${rupees(ScheduleOS.IncChargeableFrmOthSrc)} in Schedule OS get no exemption under section ${section}. Interest and dividends of the trust or institution, also from its deposits, belong only in lines 5 and 6 of Schedule AI. Is all of this from property outside it?`,
      `अनुसूची ओएस के ${rupees(ScheduleOS.IncChargeableFrmOthSrc)} पर धारा ${hindi} की छूट नहीं मिलती। न्यास या संस्था का ब्याज और लाभांश, उसकी जमा राशियों का भी, केवल अनुसूची एआई की पंक्तियों 5 और 6 में आता है। क्या यह पूरी आय न्यास या संस्था से बाहर की संपत्ति की है?`,
    ],
    {
      when: all(isYes(Applies.exemptIncome), isClaimed),
      at: [ScheduleOS.IncChargeableFrmOthSrc],
    },
  );

/** What was entered in Schedules IE-1 and IE-2, also once the exemption is given up. */
const receiptsOfExempt = total(
  answerTo(ScheduleIE_I.TotRcptVoluntaryContr),
  answerTo(ScheduleIE_II.TotRcptVoluntaryContr),
);

const mostSetApart = rupees(TIDeductions.MostSetApart);
const mostAccumulated = rupees(TIDeductions.MostAccumulated);
const beyondFreePart = rupees(TIDeductions.BeyondFreePart);

/** More than is left, though by itself neither this line nor line vi is too high. */
const setsApartTooMuch = all(
  greater(TIDeductions.AmtAccumulatedForCharitable, TIDeductions.MostSetApart),
  atMost(TIDeductions.AmtAccumulatedForCharitable, freelySetApart),
  atMost(TIDeductions.AmtFulfilledUs11_2, TIDeductions.MostAccumulated),
);
/** What each of Parts B1, B2 and B3 shows. */
export const sharedChecks = checks({
  TIDeductions_Temp_AmtAppForCharitablePurposeRepayment: comparedApart,
  TIDeductions_Temp_AmtDeemedForCharitable: warns(
    all(greater(TIDeductions.AmtDeemedForCharitable, 0), greater(TIDeductions.DateOfFurnishing, formsAreDue)),
    [
      `Form 9A was furnished after the due date. Was the delay condoned? If not, the ${rupees(TIDeductions.AmtDeemedForCharitable)} that it names are not deemed to have been applied.`,
      `प्रपत्र 9क नियत तारीख के बाद प्रस्तुत किया गया। क्या विलंब की माफी मिली? यदि नहीं, तो उसमें बताए ${rupees(TIDeductions.AmtDeemedForCharitable)} उपयोजित नहीं माने जाते।`,
    ],
    { when: isYes(Applies.exemptIncome) },
  ),
  TIDeductions_Temp10_AmtAccumulatedForCharitable: warns(
    less(TIDeductions.AmtAccumulatedForCharitable, TIDeductions.MostSetApart),
    [
      `Part of the income will be taxed, although up to ${portions.setApart}% of it can be set apart freely: ${mostSetApart} in line 6 v. Is that line right all the same?`,
      `आय के एक भाग पर कर लगेगा, जबकि उसका ${portions.setApart} % तक बिना शर्त अलग रखा जा सकता है: पंक्ति 6 v में ${mostSetApart}। क्या वह पंक्ति फिर भी सही है?`,
    ],
    { when: isYes(Applies.exemptIncome), at: [TIDeductions.AmtAccumulatedForCharitable] },
  ),
  TIDeductions_Temp11_AmtAccumulatedForCharitable: fails(
    all(greater(TIDeductions.AmtFulfilledUs11_2, 0), setsApartTooMuch),
    [
      `Only ${mostSetApart} of the income is left for line 6 v. Enter that amount there.`,
      `पंक्ति 6 v के लिए आय में से केवल ${mostSetApart} शेष है। वहाँ यही राशि भरें।`,
    ],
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
    [
      `Only ${mostSetApart} of the income is left for line 6 v. Is its amount right all the same?`,
      `पंक्ति 6 v के लिए आय में से केवल ${mostSetApart} शेष है। क्या वहाँ की राशि फिर भी सही है?`,
    ],
    { when: isYes(Applies.exemptIncome), at: [TIDeductions.AmtAccumulatedForCharitable] },
  ),
  TIDeductions_Temp10_AmtFulfilledUs11_2: fails(
    greater(TIDeductions.AmtFulfilledUs11_2, TIDeductions.MostAccumulated),
    [
      `Only ${mostAccumulated} of the income is left to be accumulated. If Form 10 names more, first see whether income is missing, part A of Schedule A holds what was not spent, or part C lacks what corpus, loans or money put aside earlier paid for. If it is none of these, enter ${beyondFreePart}: line v has room for the rest.`,
      `संचय के लिए आय में से केवल ${mostAccumulated} शेष है। यदि प्रपत्र 10 में अधिक राशि है, तो पहले देखें कि कोई आय छूटी तो नहीं, अनुसूची ए के भाग A में ऐसी राशि तो नहीं जो खर्च नहीं हुई, और भाग C में कॉर्पस, ऋण या पहले अलग रखी गई राशि से हुआ खर्च तो नहीं छूटा। यदि सब ठीक है, तो ${beyondFreePart} भरें: शेष के लिए पंक्ति v में जगह है।`,
    ],
    { when: isYes(Applies.exemptIncome), at: [TIDeductions.AmtFulfilledUs11_2] },
  ),
  TIDeductions_Temp10_AmtForCharitableUs111: warns(
    greater(ApplicationOutSideIndia.Total, PartB_TI.AmtEligibleUS111C),
    [
      `Schedule A has ${rupees(ApplicationOutSideIndia.Total)} applied outside India with approval, and only ${rupees(PartB_TI.AmtEligibleUS111C)} are exempt under section 11(1)(c). Are both amounts right?`,
      `अनुसूची ए में अनुमोदन के साथ भारत के बाहर ${rupees(ApplicationOutSideIndia.Total)} का उपयोजन है, और धारा 11(1)(ग) के अधीन केवल ${rupees(PartB_TI.AmtEligibleUS111C)} छूट के पात्र हैं। क्या दोनों राशियाँ सही हैं?`,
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
      `In Schedule IE-1 ${rupees(ScheduleIE_I.AccmltnOfInc)} are accumulated, more than ${portions.setApart}% of the receipts. Has Form 10 been furnished for the excess?`,
      `अनुसूची आईई-1 में ${rupees(ScheduleIE_I.AccmltnOfInc)} का संचय है, जो प्राप्तियों के ${portions.setApart} % से अधिक है। क्या अधिक राशि के लिए प्रपत्र 10 प्रस्तुत किया गया है?`,
    ],
    {
      when: equal(FilingStatus.SecExemptionClaimed, '21'),
      at: [ScheduleIE_I.AppIncTwrdsObjInstn],
    },
  ),
  PartB_TI_TempVal35_ExemptionUs1021: toldInPartA,
  PartB_TI_TempVal12A_ExemptionUs1021: toldInPartA,
  PartB_TI_TempVal_AggregateIncomeUs1112: warns(
    lacksAudit,
    [
      `The income before the exemption exceeds ${en(withoutAudit)}: then an audit report in Form 10B or 10BB is due by ${en(days.auditReports)}, the return and Form 10 by ${en(dueDates.audited)}. Are the answers under “Activities, changes and audits” right all the same?`,
      `छूट से पहले की आय ${hi(withoutAudit)} से अधिक है: तब प्रपत्र 10ख या 10खख में लेखापरीक्षा रिपोर्ट ${hi(days.auditReports)} तक, और प्रपत्र 10 तथा विवरणी ${hi(dueDates.audited)} तक देनी है। क्या "क्रियाकलाप, परिवर्तन और लेखापरीक्षा" के उत्तर फिर भी सही हैं?`,
    ],
    {
      at: [AuditQuestions.LiableSec44ABflg],
      mayBe: [
        [
          [
            'The accounts must be audited under the Income-tax Act: answer Yes, and add that audit under section 12A(1)(b) or 10(23C), even if it was not done',
            'आयकर अधिनियम के अधीन लेखाओं की लेखापरीक्षा आवश्यक है: "हाँ" चुनें, और धारा 12क(1)(ख) या 10(23ग) के अधीन वह लेखापरीक्षा जोड़ें, भले ही वह न हुई हो',
          ],
          AuditQuestions.LiableSec44ABflg,
        ],
      ],
    },
  ),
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
      `The objects or activities changed, but no application for fresh registration was made within ${terms.daysToRegisterAnew} days. Are both answers right under “Activities, changes and audits”?`,
      `उद्देश्यों या क्रियाकलापों में परिवर्तन हुआ, पर ${terms.daysToRegisterAnew} दिन के भीतर नए पंजीकरण के लिए आवेदन नहीं किया गया। "क्रियाकलाप, परिवर्तन और लेखापरीक्षा" में क्या दोनों उत्तर सही हैं?`,
    ],
    { when: isYes(Applies.exemptIncome), at: [AuditQuestions.FreshRegSec12A] },
  ),
  PartB_TI_Temp5_TotalTI: toldInPartA,
  PartB_TI_Temp2_VcCorpusSec11: comparedApart,
  CapGain_Temp_TotalCapGains: warns(
    greater(ScheduleCG.GainsAfterSetOff, 0),
    [
      `Schedule CG shows gains of ${rupees(ScheduleCG.GainsAfterSetOff)}. Are none of them on property of the trust or institution? Those belong only in line 8 of Schedule AI.`,
      `अनुसूची सीजी में ${rupees(ScheduleCG.GainsAfterSetOff)} के अभिलाभ हैं। क्या उनमें से कोई न्यास या संस्था की अपनी संपत्ति पर नहीं हुआ? वे केवल अनुसूची एआई की पंक्ति 8 में आते हैं।`,
    ],
    { when: mustApplyIncome, at: [ScheduleCG.TotalGains] },
  ),
  TIDeductions_TempSecRegIVIIIX: toldInPartA,
  TIDeductions_Temp_AmtFulfilledUs11_2: warns(
    all(
      greater(TIDeductions.AmtFulfilledUs11_2, 0),
      greater(TIDeductions.DateOfFurnishingForm10, formsAreDue),
    ),
    [
      `Form 10 was furnished after the due date. Was the delay condoned? If not, the ${rupees(TIDeductions.AmtFulfilledUs11_2)} that it names are not exempt.`,
      `प्रपत्र 10 नियत तारीख के बाद प्रस्तुत किया गया। क्या विलंब की माफी मिली? यदि नहीं, तो उसमें बताए ${rupees(TIDeductions.AmtFulfilledUs11_2)} पर छूट नहीं मिलती।`,
    ],
    { when: isYes(Applies.exemptIncome) },
  ),
  IncFromOS_TempSectionRegisteredIIToV: taxedInScheduleOS(not(isSection11), '10(23C)', '10(23ग)'),
  IncFromOS_TempSectionRegistered12A: taxedInScheduleOS(isSection11, '11', '11'),
  PartB_TI_TempSectionRegistered13B: toldInPartA,
  PartB_TI_TempSectionRegisteredIIToVI: toldInPartA,
  PartB_TI_Temp_ExemptionUs1021_311: warns(
    all(greater(ScheduleIE_I.AccmltnOfInc, 0), equal(ScheduleJUs11_5.TotalInvestmentAmt, 0)),
    [
      `Schedule IE-1 shows ${rupees(ScheduleIE_I.AccmltnOfInc)} of accumulated income, but Schedule J no investment in the modes of section 11(5). Are both right?`,
      `अनुसूची आईई-1 में ${rupees(ScheduleIE_I.AccmltnOfInc)} की संचित आय है, पर अनुसूची जे में धारा 11(5) के ढंगों से कोई विनिधान नहीं है। क्या दोनों सही हैं?`,
    ],
    { when: equal(FilingStatus.SecExemptionClaimed, '21'), at: [ScheduleJUs11_5Dtls.AmtOfInvestment] },
  ),
  PartB_TI_TempSectionRegistered23AAA: toldInPartA,
});

/** The last of them, before which Parts B2 and B3 check more. */
export const lastSharedChecks = checks({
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
      'Schedules IE-1 to IE-4 hold income, but no exemption is claimed. Is that right, and all income entered under its heads, too? What does not stand in Schedule VC belongs there, such as the fees of a school less their costs in Schedule BP.',
      'अनुसूची आईई-1 से आईई-4 में आय है, पर छूट का दावा नहीं है। क्या यह सही है, और पूरी आय अपने शीर्षों में भी भरी गई है? जो अनुसूची वीसी में नहीं है वह वहाँ आती है, जैसे विद्यालय का शुल्क, लागत घटाकर, अनुसूची बीपी में।',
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
      `Exemption under section 10(23C)(iv), (vi) or (via) does not extend to religious purposes, for which Schedule A has ${rupees(Religious.Total)}. Is that line right all the same?`,
      `धारा 10(23ग)(iv), (vi) या (viक) के अधीन छूट धार्मिक प्रयोजनों के लिए नहीं है, जिनके लिए अनुसूची ए में ${rupees(Religious.Total)} हैं। क्या वह पंक्ति फिर भी सही है?`,
    ],
    {
      when: isOneOf(FilingStatus.SecExemptionClaimed, '23CIV', '23CVI', '23CVIA'),
      at: [Religious.Revenue],
    },
  ),
});
