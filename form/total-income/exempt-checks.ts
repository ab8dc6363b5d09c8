import { days, portions, previousYear } from '../../law/year';
import {
  all,
  any,
  anyRow,
  atMost,
  checks,
  comparedApart,
  equal,
  fails,
  greater,
  isEmpty,
  isNo,
  isYes,
  rupees,
  silent,
  warns,
  type CodeOf,
} from '../define';
import { REGISTRATIONS } from '../options/sections';
import { Applies, Incomes, isSection11 } from '../ticks';
import { FilingStatus } from '../general/fields';
import { RegApprUnderITADtls } from '../general/table-fields';
import { AggAnnualRecptsofInst } from '../general/activity-fields';
import { canLoseByTrade, isShareTooLow, Received } from '../general/trade-shared';
import { TaxableHeads, ScheduleIE_I } from '../schedules/institutions/ie-1-2-fields';
import { TIDeductions } from './exempt-fields';
import { isLeftOut } from './head-totals';

/** A registration or approval that holds for this year; orders often name the first day of the assessment year. */
const isRegistered = (section: CodeOf<typeof REGISTRATIONS>) =>
  anyRow(
    RegApprUnderITADtls,
    all(
      equal(RegApprUnderITADtls.SectionRegistered, section),
      atMost(RegApprUnderITADtls.EffectiveDate, days.assessmentBegins),
    ),
  );

export const openingChecks = checks({
  TempScheduleIEIVDtls_TempArrayGrossAnnualReceipts: silent,
  TempScheduleIEIIIDtls_TempArrayGovtGrants: silent,
  TempScheduleIEIIIDtls_TempArrayTotRcptVoluntaryContr: silent,
  // Told there if the percentages say so, too.
  ExemptionUs11_13Dtl_TempTotalGrossAnnualReceipts: warns(
    isShareTooLow,
    [
      `Under “Activities, changes and audits” trade brought ${rupees(Received.fromTrade)}, more than ${portions.commercialReceipts}% of the receipts in Schedules AI and VC, but the percentages there say less. Are both right?`,
      `"क्रियाकलाप, परिवर्तन और लेखापरीक्षा" में व्यापार से ${rupees(Received.fromTrade)} मिले, जो अनुसूची एआई और वीसी की प्राप्तियों के ${portions.commercialReceipts} % से अधिक हैं, पर वहाँ के प्रतिशत कम हैं। क्या दोनों सही हैं?`,
    ],
    {
      when: all(canLoseByTrade, greater(Received.inAll, 0)),
      at: [AggAnnualRecptsofInst.AggregateAnnualReceipts],
    },
  ),
  PartB_TI_Temp_ExemptionUs10_23Ciiiad: silent,
  PartB_TI_Temp_IncDisallwnExmpUs10_less_than_IE3: silent,
  PartB_TI_Temp_IE1_greter_zero: silent,
  PartB_TI_Temp_IE2_greater_zero: silent,
  PartB_TI_Temp_8a_toi: warns(
    any(isRegistered('XI'), isRegistered('XII'), isRegistered('XIII')),
    [
      'A notification under section 10(23EC), 10(46) or 10(46A) makes the registration under section 12AB inoperative (section 11(7)). Can exemption still be claimed under section 11?',
      'धारा 10(23ङग), 10(46) या 10(46क) के अधीन अधिसूचना से धारा 12कख के अधीन पंजीकरण निष्प्रभावी हो जाता है (धारा 11(7))। क्या धारा 11 के अधीन छूट का दावा अब भी हो सकता है?',
    ],
    { when: isSection11, at: [FilingStatus.SecExemptionClaimed] },
  ),
  PartB_TI_Temp_9e_to_J: silent,
  PartB_TI_Temp_9a_to_J: warns(
    any(isRegistered('II'), isRegistered('III'), isRegistered('IV'), isRegistered('V')),
    [
      `An approval under section 10(23C) makes the registration under section 12AB inoperative (section 11(7)). Can exemption still be claimed under section 11? If the approval ended before ${previousYear}, its row is not needed.`,
      `धारा 10(23ग) के अधीन अनुमोदन से धारा 12कख के अधीन पंजीकरण निष्प्रभावी हो जाता है (धारा 11(7))। क्या धारा 11 के अधीन छूट का दावा अब भी हो सकता है? यदि अनुमोदन ${previousYear} से पहले समाप्त हुआ, तो उसकी पंक्ति की आवश्यकता नहीं है।`,
    ],
    { when: isSection11, at: [FilingStatus.SecExemptionClaimed] },
  ),
  PartB_TI_TempExemptionUs10_23A24: warns(
    any(
      isLeftOut(TaxableHeads.HPIncome, 'house'),
      isLeftOut(TaxableHeads.BPIncome, 'business'),
      isLeftOut(TaxableHeads.CGIncome, 'gains'),
    ),
    [
      'Schedule IE-2 says that there is taxable income from house property, business or capital gains, but its schedule is not in the return. Are both right? Such income belongs in Schedule HP, BP or CG.',
      'अनुसूची आईई-2 के अनुसार गृह संपत्ति, कारबार या पूंजी अभिलाभ से कर योग्य आय है, पर उसकी अनुसूची विवरणी में नहीं है। क्या दोनों सही हैं? ऐसी आय अनुसूची एचपी, बीपी या सीजी में आती है।',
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
      'Schedule IE-1 shows no receipts. Were there none in the year?',
      'अनुसूची आईई-1 में कोई प्राप्ति नहीं है। क्या वर्ष में कोई प्राप्ति नहीं हुई?',
    ],
    { when: isYes(Applies.outright), at: [ScheduleIE_I.TotRcptVoluntaryContr] },
  ),
});

/** Told in `unspent-shared.ts`, as is what Schedule A shows of spending. */
export const unappliedChecks = checks({
  PartB_TI_Temp_397_TotalTI: silent,
});

export const exemptIncomeChecks = checks({
  PartB_TI_Temp_TotalTI: comparedApart,
  TIDeductions_Temp_A1_sch_A: silent,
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
