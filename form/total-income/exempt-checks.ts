/*
 * Builds the checks on total income as groups that map a check's key to its outcome: a marker such
 * as `silent`, or a condition with its messages. Most of the conditions compare answers from
 * different parts of the return, such as the registration table with the section claimed, or
 * Schedule IE-2 with the ticked schedules. Such conflicts can have a good explanation, so they
 * only warn, and some offer causes that lead to the field to correct. Only the entries about Form
 * 9A and Form 10 use `fails`. Each message is a pair, English first and Hindi second.
 */
import { ASSESSMENT_YEAR, days, portions, previousYear, yearSpan } from '../../law/year';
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
import { REGISTRATION, REGISTRATIONS } from '../options/sections';
import { Applies, Incomes, isSection11 } from '../ticks';
import { FilingStatus } from '../general/fields';
import { RegApprUnderITADtls } from '../general/table-fields';
import { Activities, AggAnnualRecptsofInst } from '../general/activity-fields';
import { canLoseByTrade, isShareTooLow, Received } from '../general/trade-shared';
import { TaxableHeads, ScheduleIE_I } from '../schedules/institutions/ie-1-2-fields';
import { TIDeductions } from './exempt-fields';
import { isLeftOut } from './head-totals';

/**
 * The span of the following assessment year, put into two warnings of `openingChecks`. They need
 * it because `isRegistered` accepts an effective date up to and including `days.assessmentBegins`:
 * a row dated on that very day matches, one dated a day later does not. An order of that day may
 * be meant for this assessment year or only for the next, so the warning asks. If ASSESSMENT_YEAR
 * were 2025, `yearSpan` would get 2026.
 */
const nextYear = yearSpan(ASSESSMENT_YEAR + 1);

/**
 * Whether a registration or approval covers this year. Orders often name the first day of the assessment year instead.
 */
const isRegistered = (section: CodeOf<typeof REGISTRATIONS>) =>
  anyRow(
    RegApprUnderITADtls,
    all(
      equal(RegApprUnderITADtls.SectionRegistered, section),
      atMost(RegApprUnderITADtls.EffectiveDate, days.assessmentBegins),
    ),
  );

/**
 * The trade warning waits until `Received.inAll` is above 0, as there is no share of nothing. The
 * two registration warnings apply only under `isSection11`, and one matching row is enough for
 * `any`. `isRegistered` reads the section and the first day but no end, so an approval that ended
 * long ago still matches; hence the cause that tells the user to delete its row. That cause has
 * the same English words in both warnings but different Hindi, and the third item, 'approval',
 * sets the second apart. One head left out is enough for the last warning, which applies only with
 * `Applies.associations`.
 */
export const openingChecks = checks({
  TempScheduleIEIVDtls_TempArrayGrossAnnualReceipts: silent,
  TempScheduleIEIIIDtls_TempArrayGovtGrants: silent,
  TempScheduleIEIIIDtls_TempArrayTotRcptVoluntaryContr: silent,
  // Warns if only the amounts exceed the limit on trade, but not the percentages that the user entered.
  ExemptionUs11_13Dtl_TempTotalGrossAnnualReceipts: warns(
    isShareTooLow,
    [
      `Trade brought ${rupees(Received.fromTrade)}, more than ${portions.commercialReceipts}% of the ${rupees(Received.inAll)} in Schedules AI and VC. That would cost the exemption, but the percentages do not say so. Do they count more receipts, like farm income or the price of sold land?`,
      `व्यापार से ${rupees(Received.fromTrade)} मिले, जो अनुसूची एआई और वीसी के ${rupees(Received.inAll)} के ${portions.commercialReceipts} % से अधिक हैं। तब छूट नहीं मिलती, पर प्रतिशतों से यह नहीं दिखता। क्या प्रतिशतों में और प्राप्तियाँ भी गिनी गईं, जैसे कृषि आय या बेची गई भूमि का पूरा मूल्य?`,
    ],
    {
      when: all(canLoseByTrade, greater(Received.inAll, 0)),
      at: [AggAnnualRecptsofInst.AggregateAnnualReceipts],
      causes: [
        [
          ['Trade brought less: correct its receipts', 'व्यापार से कम मिला: उसकी प्राप्तियाँ सुधारें'],
          AggAnnualRecptsofInst.AggregateAnnualReceipts,
        ],
        [
          [
            'The percentages are missing or too low: correct them under “Activities, changes and audits”',
            'प्रतिशत छूटे हैं या कम भरे हैं: उन्हें "क्रियाकलाप, परिवर्तन और लेखापरीक्षा" में सुधारें',
          ],
          Activities.OtherDetailsUs2_15_PercntNatureOfTrade,
        ],
      ],
    },
  ),
  PartB_TI_Temp_ExemptionUs10_23Ciiiad: silent,
  PartB_TI_Temp_IncDisallwnExmpUs10_less_than_IE3: silent,
  PartB_TI_Temp_IE1_greter_zero: silent,
  PartB_TI_Temp_IE2_greater_zero: silent,
  PartB_TI_Temp_8a_toi: warns(
    any(
      isRegistered(REGISTRATION.clause23EC),
      isRegistered(REGISTRATION.clause46),
      isRegistered(REGISTRATION.clause46A),
    ),
    [
      `A notification under section 10(23EC), 10(46) or 10(46A) ends the registration under section 12AB, and then section 11 exempts nothing. Does the notification begin only with assessment year ${nextYear}, or was that registration made operative again?`,
      `धारा 10(23ङग), 10(46) या 10(46क) की अधिसूचना से धारा 12कख का पंजीकरण निष्प्रभावी हो जाता है, और तब धारा 11 की छूट नहीं मिलती। क्या अधिसूचना केवल निर्धारण वर्ष ${nextYear} से लागू है, या पंजीकरण फिर से प्रभावी किया गया?`,
    ],
    {
      when: isSection11,
      at: [FilingStatus.SecExemptionClaimed],
      causes: [
        [
          [
            'The notification holds: claim its section under “General information”',
            'अधिसूचना मान्य है: "सामान्य जानकारी" में उसकी धारा का दावा करें',
          ],
          FilingStatus.SecExemptionClaimed,
        ],
        [
          [
            `It ended before ${previousYear}: delete its row`,
            `वह ${previousYear} से पहले समाप्त हुई: उसकी पंक्ति हटाएँ`,
          ],
          RegApprUnderITADtls.SectionRegistered,
        ],
      ],
    },
  ),
  PartB_TI_Temp_9e_to_J: silent,
  PartB_TI_Temp_9a_to_J: warns(
    any(
      isRegistered(REGISTRATION.clause23CIV),
      isRegistered(REGISTRATION.clause23CV),
      isRegistered(REGISTRATION.clause23CVI),
      isRegistered(REGISTRATION.clause23CVIA),
    ),
    [
      `The approval under section 10(23C) ends the registration under section 12AB, and then section 11 exempts nothing. Does the approval begin only with assessment year ${nextYear}, or was that registration made operative again?`,
      `धारा 10(23ग) के अनुमोदन से धारा 12कख का पंजीकरण निष्प्रभावी हो जाता है, और तब धारा 11 की छूट नहीं मिलती। क्या अनुमोदन केवल निर्धारण वर्ष ${nextYear} से लागू है, या पंजीकरण फिर से प्रभावी किया गया?`,
    ],
    {
      when: isSection11,
      at: [FilingStatus.SecExemptionClaimed],
      causes: [
        [
          [
            'The approval holds: claim section 10(23C) under “General information”',
            'अनुमोदन मान्य है: "सामान्य जानकारी" में धारा 10(23ग) का दावा करें',
          ],
          FilingStatus.SecExemptionClaimed,
        ],
        [
          [
            `It ended before ${previousYear}: delete its row`,
            `वह ${previousYear} से पहले समाप्त हुआ: उसकी पंक्ति हटाएँ`,
            'approval',
          ],
          RegApprUnderITADtls.SectionRegistered,
        ],
      ],
    },
  ),
  PartB_TI_TempExemptionUs10_23A24: warns(
    any(
      isLeftOut(TaxableHeads.HPIncome, 'house'),
      isLeftOut(TaxableHeads.BPIncome, 'business'),
      isLeftOut(TaxableHeads.CGIncome, 'gains'),
    ),
    [
      'By Schedule IE-2 there is taxable income from house property, business or capital gains, but its schedule is missing, and nothing of it is taxed. Tick Schedule HP, BP or CG, or answer No in Schedule IE-2.',
      'अनुसूची आईई-2 के अनुसार गृह संपत्ति, कारबार या पूंजी अभिलाभ से कर योग्य आय है, पर उसकी अनुसूची विवरणी में नहीं है, और उस पर कर नहीं लगता। अनुसूची एचपी, बीपी या सीजी पर निशान लगाएँ, या अनुसूची आईई-2 में "नहीं" चुनें।',
    ],
    { when: isYes(Applies.associations), at: [Incomes.house, Incomes.business, Incomes.gains] },
  ),
});

/** Checks at the top of Part B1, although their keys are those of income from other sources. */
export const openingHeadChecks = checks({
  IncOthThanOwnRaceHorse_Temp_8a_toi: silent,
  IncOthThanOwnRaceHorse_Temp_9e_to_J: silent,
  IncOthThanOwnRaceHorse_Temp_IE1_greter_zero: warns(
    equal(ScheduleIE_I.TotRcptVoluntaryContr, 0),
    [
      `Schedule IE-1 shows no receipts. Was ${previousYear} a year without any exempt receipts?`,
      `अनुसूची आईई-1 में कोई प्राप्ति नहीं है। क्या वर्ष ${previousYear} बिना किसी छूट प्राप्त आय के रहा?`,
    ],
    { when: isYes(Applies.outright), at: [ScheduleIE_I.TotRcptVoluntaryContr] },
  ),
});

/** Never fails, because `unspent-shared.ts` has the warnings about income that was not spent. */
export const unappliedChecks = checks({
  PartB_TI_Temp_397_TotalTI: silent,
});

/**
 * Neither entry has a condition or a message here. `comparedApart` marks the total, whose label in
 * `PartB_TI` describes a lower bound inside the sum: a plain 5 - 6 + 7 + 8 would differ from it
 * whenever that bound takes effect. Keep this in mind before replacing the marker with a simple
 * comparison.
 */
export const exemptIncomeChecks = checks({
  PartB_TI_Temp_TotalTI: comparedApart,
  TIDeductions_Temp_A1_sch_A: silent,
});

/**
 * Both entries fail only if all their conditions hold, so an amount of 0 passes whatever the
 * answers are. For Form 9A, an amount of 50,000 with the answer No and no date fails; a date alone
 * is enough to pass, since the question is whether the option was exercised before the due date,
 * and a form furnished late is still possible with No. For Form 10 the question is whether it was
 * furnished at all, so a date does not help: 50,000 with No fails until the answer changes or the
 * amount goes.
 */
export const ti1Checks = checks({
  TIDeductions_Temp1_AmtDeemedForCharitable: fails(
    all(
      greater(TIDeductions.AmtDeemedForCharitable, 0),
      isNo(TIDeductions.ExercisedBfDueDateFlag),
      isEmpty(TIDeductions.DateOfFurnishing),
    ),
    [
      'Income is deemed to have been applied only with Form 9A. Furnish it by the due date and answer Yes, or have its delay condoned and enter its date. Otherwise remove the amount.',
      'आय प्रपत्र 9क से ही उपयोजित मानी जाती है। उसे नियत तारीख तक प्रस्तुत करें और "हाँ" चुनें, या विलंब की माफी लें और प्रपत्र की तारीख भरें। अन्यथा राशि हटाएँ।',
    ],
  ),
  TIDeductions_Temp1_AmtFulfilledUs11_2: fails(
    all(greater(TIDeductions.AmtFulfilledUs11_2, 0), isNo(TIDeductions.IsForm10Furnished)),
    [
      'Accumulation for specified purposes needs Form 10. Furnish it by the due date, or have its delay condoned, and answer Yes. Otherwise remove the amount.',
      'विनिर्दिष्ट प्रयोजनों के लिए संचय में प्रपत्र 10 आवश्यक है। उसे नियत तारीख तक प्रस्तुत करें, या विलंब की माफी लें, और "हाँ" चुनें। अन्यथा राशि हटाएँ।',
    ],
  ),
});
