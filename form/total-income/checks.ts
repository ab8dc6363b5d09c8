import { days, portions, terms } from '../../law/year';
import {
  all,
  answerTo,
  any,
  atMost,
  checks,
  comparedApart,
  dayOf,
  en,
  equal,
  fails,
  formula,
  greater,
  hasEntriesIn,
  hasRows,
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
import { Applies, Incomes, isSection11 } from '../ticks';
import { FilingStatus } from '../general/fields';
import { lacksAudit } from '../general/audit-shared';
import { AuditQuestions, Audits, withoutAudit } from '../general/audit-fields';
import { Schedule115BBI } from '../schedules/specified-income/fields';
import { ApplicationOutSideIndia, AppliedBeyondObject, Religious } from '../schedules/application/fields';
import { ScheduleIE_I, ScheduleIE_II } from '../schedules/institutions/ie-1-2-fields';
import { ScheduleVC } from '../schedules/contributions/fields';
import { ScheduleJUs11_5, ScheduleJUs11_5Dtls } from '../schedules/funds/fields';
import { ScheduleCG } from '../schedules/capital-gains/deduction-fields';
import { ScheduleOS } from '../schedules/other-sources/fields';
import { disallowedPayments, formsAreDue, freelySetApart, unapplied } from './application-totals';
import { lacksInstitutions } from './head-totals';
import { IncFromOS, PartB_TI, TIDeductions } from './exempt-fields';
import { ExemptReceipts } from './taxed-fields';
import { EXEMPTION } from '../options/sections';

/** Never fails, because the general part already says whether an exemption can be claimed, and why it is lost. */
export const toldInPartA = silent;

/**
 * Warns of income in Schedule OS, which is taxed even if the organisation keeps its exemption. There is another check
 * for a lost exemption.
 */
const taxedInScheduleOS = (isClaimed: Test, ...[section, hindi]: Text) =>
  warns(
    greater(IncFromOS.TotIncFromOS, 0),
    [
      `The ${rupees(ScheduleOS.IncChargeableFrmOthSrc)} in Schedule OS get no exemption under section ${section}. Interest and dividends of the trust or institution, also on deposits, belong in Schedule AI (from forbidden shares: 115BBI). Is all this from property outside the trust or institution?`,
      `अनुसूची ओएस के ${rupees(ScheduleOS.IncChargeableFrmOthSrc)} पर धारा ${hindi} की छूट नहीं मिलती। न्यास या संस्था का ब्याज और लाभांश, उसकी जमा राशियों का भी, केवल अनुसूची एआई में आता है (जिन शेयरों की धारा 11(5) अनुमति नहीं देती, उनका 115खखझ में)। क्या यह पूरी आय न्यास या संस्था से बाहर की संपत्ति की है?`,
    ],
    {
      when: all(isYes(Applies.exemptIncome), isClaimed),
      at: [ScheduleOS.IncChargeableFrmOthSrc],
    },
  );

/** Amounts entered in Schedules IE-1 and IE-2, even if the exemption is no longer claimed. */
const receiptsOfExempt = total(
  answerTo(ScheduleIE_I.TotRcptVoluntaryContr),
  answerTo(ScheduleIE_II.TotRcptVoluntaryContr),
);

const mostSetApart = rupees(TIDeductions.MostSetApart);
const mostAccumulated = rupees(TIDeductions.MostAccumulated);
const beyondFreePart = rupees(TIDeductions.BeyondFreePart);

/**
 * Whether the income kept without a purpose and the income accumulated in line vi are each within their limit, but
 * together exceed what is left.
 */
const setsApartTooMuch = all(
  greater(TIDeductions.AmtAccumulatedForCharitable, TIDeductions.MostSetApart),
  atMost(TIDeductions.AmtAccumulatedForCharitable, freelySetApart),
  atMost(TIDeductions.AmtFulfilledUs11_2, TIDeductions.MostAccumulated),
);
/** Checks that Parts B1, B2 and B3 have in common. */
export const sharedChecks = checks({
  TIDeductions_Temp_AmtAppForCharitablePurposeRepayment: comparedApart,
  TIDeductions_Temp_AmtDeemedForCharitable: warns(
    all(greater(TIDeductions.AmtDeemedForCharitable, 0), greater(TIDeductions.DateOfFurnishing, formsAreDue)),
    [
      `Form 9A was furnished after ${dayOf(TIDeductions.LastDayOfForm10)}, the due date by your answers. Was the delay condoned? If not, the ${rupees(TIDeductions.AmtDeemedForCharitable)} that it names are not deemed to have been applied.`,
      `आपके उत्तरों के अनुसार नियत तारीख ${dayOf(TIDeductions.LastDayOfForm10)} थी, और प्रपत्र 9क उसके बाद प्रस्तुत किया गया। क्या विलंब की माफी मिली? यदि नहीं, तो उसमें बताए ${rupees(TIDeductions.AmtDeemedForCharitable)} उपयोजित नहीं माने जाते।`,
    ],
    { when: isYes(Applies.exemptIncome) },
  ),
  TIDeductions_Temp10_AmtAccumulatedForCharitable: warns(
    less(TIDeductions.AmtAccumulatedForCharitable, TIDeductions.MostSetApart),
    [
      `${mostSetApart} stay untaxed if line 6 v holds them, without any form. The line has less, and the difference is taxed. Enter ${mostSetApart} there.`,
      `पंक्ति 6 v में ${mostSetApart} तक पर कर नहीं लगता, और कोई प्रपत्र भी नहीं चाहिए। वहाँ इससे कम है, और अंतर पर कर लगता है। वहाँ ${mostSetApart} भरें।`,
    ],
    { when: isYes(Applies.exemptIncome), at: [TIDeductions.AmtAccumulatedForCharitable] },
  ),
  TIDeductions_Temp11_AmtAccumulatedForCharitable: fails(
    all(greater(TIDeductions.AmtFulfilledUs11_2, 0), setsApartTooMuch),
    [
      `Lines 6 v and 6 vi together exceed the income that is left. If line vi holds just what Form 10 names, enter ${mostSetApart} in line 6 v; if not, correct line vi.`,
      `पंक्ति 6 v और 6 vi का योग शेष आय से अधिक है। यदि पंक्ति vi में केवल प्रपत्र 10 की राशि है, तो पंक्ति 6 v में ${mostSetApart} भरें; यदि नहीं, तो पंक्ति vi सुधारें।`,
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
      `Only ${mostSetApart} of this year's income is left for line 6 v, and the line has more. Enter ${mostSetApart} there.`,
      `इस वर्ष की आय में से पंक्ति 6 v के लिए केवल ${mostSetApart} शेष है, और वहाँ इससे अधिक है। वहाँ ${mostSetApart} भरें।`,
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
      `B 5 of Schedule A has ${rupees(ApplicationOutSideIndia.Total)} spent outside India with approval, but line 4 a of Part B1 exempts less. Enter in both what this year's income paid, without corpus, loans or older money. Unpaid bills belong in E.`,
      `अनुसूची ए की B 5 में भारत के बाहर अनुमोदन के साथ खर्च हुए ${rupees(ApplicationOutSideIndia.Total)} हैं, पर भाग ख1 की पंक्ति 4 a में इससे कम पर छूट है। दोनों में वह राशि भरें जो इस वर्ष की आय से चुकाई गई, न कि कॉर्पस, ऋण या पिछले वर्षों के धन से। बकाया बिल E में आते हैं।`,
    ],
    { when: isYes(Applies.exemptIncome), compared: [PartB_TI.AmtEligibleUS111C] },
  ),
  PartB_TI_TempVal_ExemptionUs10_22B: toldInPartA,
  PartB_TI_TempVal_ExemptionUs10_23A: toldInPartA,
  PartB_TI_TempVal10_ExemptionUs1021: warns(
    greater(
      ScheduleIE_I.AccmltnOfInc,
      formula`${portions.setApart / 100} * ${ScheduleIE_I.TotRcptVoluntaryContr}`,
    ),
    [
      `In Schedule IE-1 ${rupees(ScheduleIE_I.AccmltnOfInc)} are accumulated, more than ${portions.setApart}% of the receipts. Was Form 10 for the excess furnished by the due date or its delay condoned, or does Schedule OS tax the excess?`,
      `अनुसूची आईई-1 में ${rupees(ScheduleIE_I.AccmltnOfInc)} का संचय है, जो प्राप्तियों के ${portions.setApart} % से अधिक है। क्या अधिक राशि का प्रपत्र 10 नियत तारीख तक प्रस्तुत हुआ या विलंब की माफी मिली, या अनुसूची ओएस में उस राशि पर कर लगता है?`,
    ],
    {
      when: equal(FilingStatus.SecExemptionClaimed, EXEMPTION.researchAssociation),
      at: [ScheduleIE_I.AppIncTwrdsObjInstn],
    },
  ),
  PartB_TI_TempVal35_ExemptionUs1021: toldInPartA,
  PartB_TI_TempVal12A_ExemptionUs1021: toldInPartA,
  PartB_TI_TempVal_AggregateIncomeUs1112: warns(
    // If the audit is due by the answer, but none is entered, the error at the answer asks for it.
    all(lacksAudit, any(not(isYes(AuditQuestions.LiableSec44ABflg)), hasRows(Audits))),
    [
      `Above ${en(withoutAudit)} of income, the exemption needs an audit report (Form 10B or 10BB) by ${en(days.auditReports)}. Answer Yes about it under “Activities, changes and audits”, and add it under section 12A(1)(b) or 10(23C), even if not done.`,
      `${hi(withoutAudit)} से अधिक आय पर छूट के लिए ${hi(days.auditReports)} तक लेखापरीक्षा रिपोर्ट (प्रपत्र 10ख या 10खख) आवश्यक है। "क्रियाकलाप, परिवर्तन और लेखापरीक्षा" में उसके प्रश्न में "हाँ" चुनें, और धारा 12क(1)(ख) या 10(23ग) के अधीन लेखापरीक्षा जोड़ें, भले ही वह न हुई हो।`,
    ],
    {
      at: [AuditQuestions.LiableSec44ABflg],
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
    // Warns only if a new registration was granted: new objects that fit the old registration need no application.
    all(
      isYes(AuditQuestions.ChangeInActivitiesDuringYr),
      isNo(AuditQuestions.FreshRegSec12A),
      isYes(AuditQuestions.FreshRegGrantedUs12AA),
    ),
    [
      `By “Activities, changes and audits” the new registration after the change of objects or activities was granted, but not applied for within ${terms.daysToRegisterAnew} days. That can cost the exemption. Was the application made after those ${terms.daysToRegisterAnew} days?`,
      `"क्रियाकलाप, परिवर्तन और लेखापरीक्षा" के अनुसार उद्देश्यों या क्रियाकलापों के परिवर्तन के बाद नया पंजीकरण मिला, पर आवेदन ${terms.daysToRegisterAnew} दिन के भीतर नहीं हुआ। इससे छूट जा सकती है। क्या आवेदन ${terms.daysToRegisterAnew} दिन बीतने के बाद हुआ?`,
    ],
    { when: isYes(Applies.exemptIncome), at: [AuditQuestions.FreshRegSec12A] },
  ),
  PartB_TI_Temp5_TotalTI: toldInPartA,
  PartB_TI_Temp2_VcCorpusSec11: comparedApart,
  CapGain_Temp_TotalCapGains: warns(
    greater(ScheduleCG.GainsAfterSetOff, 0),
    [
      `Gains on property of the trust or institution belong in line 8 of Schedule AI (on forbidden shares: 115BBI); in Schedule CG they lose the exemption. Are all these ${rupees(ScheduleCG.GainsAfterSetOff)} gains on property outside the trust or institution?`,
      `न्यास या संस्था की अपनी संपत्ति के अभिलाभ अनुसूची एआई की पंक्ति 8 में आते हैं (जिन शेयरों की धारा 11(5) अनुमति नहीं देती, उनके 115खखझ में); अनुसूची सीजी में उन पर छूट नहीं मिलती। क्या ये सभी ${rupees(ScheduleCG.GainsAfterSetOff)} न्यास या संस्था से बाहर की संपत्ति के अभिलाभ हैं?`,
    ],
    { when: isYes(Applies.exemptIncome), at: [ScheduleCG.TotalGains] },
  ),
  TIDeductions_TempSecRegIVIIIX: toldInPartA,
  TIDeductions_Temp_AmtFulfilledUs11_2: warns(
    all(
      greater(TIDeductions.AmtFulfilledUs11_2, 0),
      greater(TIDeductions.DateOfFurnishingForm10, formsAreDue),
    ),
    [
      `Form 10 was furnished after ${dayOf(TIDeductions.LastDayOfForm10)}, the due date by your answers. Was the delay condoned? If not, the ${rupees(TIDeductions.AmtFulfilledUs11_2)} that it names are not exempt.`,
      `आपके उत्तरों के अनुसार नियत तारीख ${dayOf(TIDeductions.LastDayOfForm10)} थी, और प्रपत्र 10 उसके बाद प्रस्तुत किया गया। क्या विलंब की माफी मिली? यदि नहीं, तो उसमें बताए ${rupees(TIDeductions.AmtFulfilledUs11_2)} पर छूट नहीं मिलती।`,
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
      `Schedule IE-1 shows ${rupees(ScheduleIE_I.AccmltnOfInc)} of accumulated income. Money in banks and other modes of section 11(5) belongs in part B of Schedule J, which is empty. Was all of it cash in hand, in part D, or not received yet?`,
      `अनुसूची आईई-1 में ${rupees(ScheduleIE_I.AccmltnOfInc)} की संचित आय है। बैंक जमा और धारा 11(5) के अन्य विनिधान अनुसूची जे के भाग B में आते हैं, जो खाली है। क्या यह पूरी राशि हाथ में नकद थी, भाग D में है, या अभी मिली नहीं थी?`,
    ],
    {
      when: equal(FilingStatus.SecExemptionClaimed, EXEMPTION.researchAssociation),
      at: [ScheduleJUs11_5Dtls.AmtOfInvestment],
    },
  ),
  PartB_TI_TempSectionRegistered23AAA: toldInPartA,
});

/** The last common checks. Parts B2 and B3 have some of their own before these. */
export const lastSharedChecks = checks({
  PartB_TI_temp_Section: toldInPartA,
  // If the exemption is not claimed, these schedules are left out of the return, and their income would be taxed
  // nowhere.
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
      `Schedules IE-1 to IE-4 hold ${rupees(ExemptReceipts.Total)}, but no exemption is claimed, and less is taxed in Schedule VC and under the heads. Is the rest running costs, depreciation or untaxed income, such as farm income or members' subscriptions?`,
      `अनुसूची आईई-1 से आईई-4 में ${rupees(ExemptReceipts.Total)} हैं, पर छूट का दावा नहीं है, और अनुसूची वीसी तथा आय के शीर्षों में इससे कम पर कर लगता है। क्या बाकी राशि चालू खर्च, अवक्षयण या ऐसी आय है जिस पर कर नहीं लगता, जैसे कृषि आय या सदस्यों का चंदा?`,
    ],
    {
      when: equal(FilingStatus.SecExemptionClaimed, 'NONE'),
      at: [Incomes.business],
      causes: [
        [
          [
            'Fees of a school or hospital are missing: enter them, less its costs, in Schedule BP',
            'विद्यालय या अस्पताल का शुल्क छूटा है: उसे लागत घटाकर अनुसूची बीपी में भरें',
          ],
          Incomes.business,
        ],
        [
          [
            'It is exempt: choose the section of exemption under “General information”',
            'उस पर छूट है: "सामान्य जानकारी" में छूट की धारा चुनें',
          ],
          FilingStatus.SecExemptionClaimed,
        ],
      ],
    },
  ),
  TIDeductions_Temp_AmtAppliedtForCharitablePurpose: fails(
    greater(disallowedPayments, notBelowZero(TIDeductions.AmtAppliedtForCharitablePurpose)),
    [
      'The amounts disallowable under sections 40(a)(ia) and 40A(3) together exceed the amount applied to charitable or religious purposes. Correct them: unpaid bills, and what corpus, loans or older money paid for, do not belong in them.',
      'धारा 40(क)(iक) और 40क(3) के अधीन अननुज्ञेय राशियाँ मिलकर पूर्त या धार्मिक प्रयोजनों के लिए उपयोजित राशि से अधिक हैं। उन्हें सुधारें: बकाया बिल, और कॉर्पस, ऋण या पिछले वर्षों के धन से हुए भुगतान उनमें नहीं आते।',
    ],
    { when: isYes(Applies.exemptIncome) },
  ),
  TIDeductions_Temp_AmtAppliedForRelegiousPurposeUs111A: warns(
    greater(Religious.Total, 0),
    [
      `Section 10(23C)(iv), (vi) and (via) exempt nothing for religious purposes, and Schedule A has ${rupees(Religious.Total)} in that line. Are they in B 7, too, which takes them off again?`,
      `धारा 10(23ग)(iv), (vi) और (viक) में धार्मिक प्रयोजनों के लिए छूट नहीं है, और अनुसूची ए की उस पंक्ति में ${rupees(Religious.Total)} हैं। क्या वे B 7 में भी हैं, जहाँ वे फिर घटते हैं?`,
    ],
    {
      when: isOneOf(FilingStatus.SecExemptionClaimed, '23CIV', '23CVI', '23CVIA'),
      at: [Religious.Revenue],
      causes: [
        [
          [
            'They served education, health or another object: enter them in its line',
            'वे शिक्षा, चिकित्सा या किसी अन्य उद्देश्य पर खर्च हुए: उन्हें उसकी पंक्ति में भरें',
          ],
          Religious.Revenue,
        ],
        [
          ['They served religion: enter them in B 7, too', 'वे धर्म पर खर्च हुए: उन्हें B 7 में भी भरें'],
          AppliedBeyondObject.Revenue,
        ],
      ],
    },
  ),
});
