/*
 * Asks about the earlier return and the reasons for updating, and rejects answers that contradict
 * each other. The answer whether a return was filed before drives most of it: it decides which
 * particulars are shown and required, and whether "not filed" must or must not be among the
 * reasons. The filing period is not asked but derived from the rate of additional tax. Checks that
 * concern a whole table are declared apart from the rules, because the page places them below that
 * table.
 */
import { assessmentYear, days } from '../../law/year';
import {
  additionalTaxRate,
  all,
  anyRow,
  check,
  checks,
  compute,
  dueDate,
  en,
  equal,
  explanation,
  fails,
  formula,
  greater,
  hasRows,
  hi,
  ifElse,
  isFilled,
  isNo,
  isRepeated,
  isYes,
  lastAnswer,
  less,
  not,
  note,
  page,
  required,
  requiredAll,
  rowsInList,
  rules,
  section,
  shownWhen,
  type Field,
  type Text,
} from '../define';
import { notInFuture } from '../common-rules';
import { FilingStatus, FirstReturn } from '../general/fields';
import {
  REASON_FOR_UPDATING,
  EARLIER_SECTION,
  Applicable_139_8A as Earlier,
  firstPeriod,
  PERIOD,
  PartA_139_8A,
  UpdatedQuestions,
  UnabsorbedDepreciationYearDtls as YearAffected,
  UpdatingInc as Reason,
} from './fields';
import { isFiledBefore, isUpdated } from './shared';

/**
 * The operator `||` takes the number from `FirstReturn` only when the receipt number in the filing
 * status is empty. The same value decides whether "Yes" is proposed for an earlier return and
 * which acknowledgement number is proposed, so the two proposals rest on one source.
 */
const firstNumber = formula`${lastAnswer(FilingStatus.ReceiptNo)} || ${FirstReturn.Number}`;

/**
 * One matching row is enough, whatever the other rows say. It is used in both directions: with an
 * earlier return this reason is an error, and without one its absence is. With the reasons "1" and
 * "2" chosen, the answer Yes fails and the answer No passes.
 */
const saysNotFiled = anyRow(Reason, equal(Reason.ReasonsForUpdatingIncome, REASON_FOR_UPDATING.notFiled));

/**
 * These errors belong to the table of reasons as a whole. The first has a counterpart in
 * `updatingRules`, attached to the same check for the answer No. Both can't apply at once, since
 * one needs Yes and the other No. The counterpart also needs a filled row, so with an empty table
 * only the request to choose a reason appears.
 */
export const updatingChecks = checks({
  Applicable_139_8A_tempUpdatinginc: fails(all(isFiledBefore, saysNotFiled), [
    'By your answer a valid return was filed and verified. Choose another reason, or correct the answer if none was.',
    'आपके उत्तर के अनुसार मान्य विवरणी दाखिल और सत्यापित हुई। दूसरा कारण चुनें, या यदि ऐसी कोई नहीं थी, तो वह उत्तर सुधारें।',
  ]),
  UpdatingInc_Checkboxtemp: fails(not(hasRows(Reason)), [
    'Choose at least one reason for updating the income.',
    'आय अद्यतन करने का कम से कम एक कारण चुनें।',
  ]),
});
/**
 * Fails only for the answer Yes with an empty table. While the question is open or answered No,
 * the years are not shown and nothing is missing.
 */
export const laterYearCheck = checks({
  RetrntoRedCarriedFL_tempatleastone: fails(
    all(isYes(UpdatedQuestions.UnabsorbedDepreciation), not(hasRows(YearAffected))),
    ['Choose at least one later year that is affected.', 'कम से कम एक प्रभावित बाद का वर्ष चुनें।'],
    // Without `at` the message would be shown at the question. It belongs below the table of years.
    { asksForMore: true, at: [] },
  ),
});

/**
 * Rejects a value that stands in more than one row of the table. Together with the row limits on
 * the page this leaves at most one row for each of the eight reasons, and at most two different
 * later years. The field has to belong to the table that is passed with it.
 */
const onlyOnce = (field: Field, table: typeof Reason | typeof YearAffected, says: Text) =>
  check(field, { brokenWhen: isRepeated(table, field), says });

/**
 * The proposal for the first question has no alternative value, so without a known number nothing
 * is proposed. Only an explicit No to `IsVerified` prevents it; an open answer does not. A filing
 * date may fall on the first day of the assessment year or on the due date itself, because both
 * comparisons are strict. For the period, a rate equal to `firstPeriod.percent` gives "1" and any
 * other rate gives "2". That includes a rate above both periods, which `additionalTaxChecks` then
 * reports as an error.
 */
export const updatingRules = rules(
  // Proposes Yes if an earlier return is known: this return was to revise it, or it was filed from this program.
  compute(
    UpdatedQuestions.PreviouslyFiledForThisAY,
    ifElse(all(firstNumber, not(isNo(FirstReturn.IsVerified))), 'Y'),
    { when: isUpdated, proposes: true },
  ),
  compute(Earlier.AcknowledgementNo, firstNumber, { when: isFiledBefore, proposes: true }),
  requiredAll(
    [
      UpdatedQuestions.PreviouslyFiledForThisAY,
      UpdatedQuestions.LaidOutIn_139_8A,
      UpdatedQuestions.UnabsorbedDepreciation,
    ],
    isUpdated,
  ),
  requiredAll(
    [
      UpdatedQuestions.PreviouslyFiledForThisAY_139_8A,
      Earlier.ITRForm,
      Earlier.AcknowledgementNo,
      Earlier.OrigRetFiledDate,
    ],
    isFiledBefore,
  ),
  notInFuture(Earlier.OrigRetFiledDate),
  check(Earlier.OrigRetFiledDate, {
    when: isFilled(Earlier.OrigRetFiledDate),
    brokenWhen: less(Earlier.OrigRetFiledDate, days.assessmentBegins),
    says: [
      `Returns for assessment year ${assessmentYear} are filed from ${en(days.assessmentBegins)}. Correct the date.`,
      `निर्धारण वर्ष ${assessmentYear} की विवरणियाँ ${hi(days.assessmentBegins)} से दाखिल होती हैं। तारीख सुधारें।`,
    ],
  }),
  check(Earlier.OrigRetFiledDate, {
    when: equal(UpdatedQuestions.PreviouslyFiledForThisAY_139_8A, EARLIER_SECTION.inTime),
    brokenWhen: greater(Earlier.OrigRetFiledDate, dueDate),
    says: [
      'This is after the due date under “General information”. If an audit or a report under section 92E made that later, enter it under “Activities, changes and audits”. If not, correct this date or the section.',
      'यह "सामान्य जानकारी" की नियत तारीख के बाद है। यदि लेखापरीक्षा या धारा 92ङ की रिपोर्ट के कारण नियत तारीख बाद की थी, तो उसे "क्रियाकलाप, परिवर्तन और लेखापरीक्षा" में भरें। नहीं तो यह तारीख या धारा सुधारें।',
    ],
  }),
  check(UpdatedQuestions.LaidOutIn_139_8A, {
    brokenWhen: isNo(UpdatedQuestions.LaidOutIn_139_8A),
    says: [
      'Then no updated return can be filed. Choose another section under “General information” if one holds, such as that of a notice or a condoned delay. If none does, this return cannot be filed.',
      'तब अद्यतन विवरणी दाखिल नहीं हो सकती। यदि कोई दूसरी धारा लागू है, जैसे नोटिस या विलंब की माफी की, तो उसे "सामान्य जानकारी" में चुनें। यदि कोई लागू नहीं है, तो यह विवरणी दाखिल नहीं हो सकती।',
    ],
  }),
  compute(PartA_139_8A.ITRFormUpdatingInc, formula`${'ITR7'}`),
  required(Reason.ReasonsForUpdatingIncome),
  // An error of the whole table, not of a row, because the reason that fits the answer may be in any row.
  check(updatingChecks.Applicable_139_8A_tempUpdatinginc, {
    brokenWhen: all(
      isNo(UpdatedQuestions.PreviouslyFiledForThisAY),
      anyRow(Reason, isFilled(Reason.ReasonsForUpdatingIncome)),
      not(saysNotFiled),
    ),
    says: [
      'By your answer, no valid return was filed before. Choose the reason "Return previously not filed", or correct that answer.',
      'आपके उत्तर के अनुसार पहले कोई मान्य विवरणी दाखिल नहीं हुई। कारण "विवरणी पहले दाखिल नहीं की गई" चुनें, या वह उत्तर सुधारें।',
    ],
    asksForMore: true,
  }),
  onlyOnce(Reason.ReasonsForUpdatingIncome, Reason, [
    'This reason is chosen twice. Delete one of the two.',
    'यह कारण दो बार चुना गया है। दोनों में से एक हटाएँ।',
  ]),
  // The period is derived from the rate of the additional tax, which depends on the filing date.
  compute(
    UpdatedQuestions.UpdatedReturnDuringPeriod,
    ifElse(equal(additionalTaxRate, firstPeriod.percent), PERIOD.first, PERIOD.last),
    {
      when: isUpdated,
    },
  ),
  required(UpdatedQuestions.ReturnFiledEffectFlg, { when: isYes(UpdatedQuestions.UnabsorbedDepreciation) }),
  required(YearAffected.AssessmentYear),
  onlyOnce(YearAffected.AssessmentYear, YearAffected, [
    'This year is chosen twice. Delete one of the two.',
    'यह वर्ष दो बार चुना गया है। दोनों में से एक हटाएँ।',
  ]),
);

/**
 * The body stands inside `isUpdated`, so an ordinary return sees none of it. Fields that are
 * required under a condition are shown under the same one: if the two drifted apart, the user
 * would be asked for a field that is not on the page. The note on returns of later years needs two
 * answers, Yes to the reduction and No to whether those returns are already revised. The limit of
 * 8 rows matches the number of reasons, and has to grow with that list.
 */
export default page('schedule_1398a_itr7/personal_info_139_8a_itr7', {
  title: ['Updated return', 'अद्यतन विवरणी'],
  review: 'schedule_1398a_itr7/preview_pl_139_8a_itr7',
  body: [
    shownWhen(
      isUpdated,
      section(
        'Earlier return',
        'पिछली विवरणी',
        UpdatedQuestions.PreviouslyFiledForThisAY,
        shownWhen(
          isFiledBefore,
          UpdatedQuestions.PreviouslyFiledForThisAY_139_8A,
          Earlier.ITRForm,
          Earlier.AcknowledgementNo,
          Earlier.OrigRetFiledDate,
        ),
      ),
      section(
        'This return',
        'यह विवरणी',
        UpdatedQuestions.LaidOutIn_139_8A,
        explanation(
          'personal_info_139_8a_itr7_not_allowed',
          ['When is an updated return not allowed?', 'अद्यतन विवरणी की अनुमति कब नहीं है?'],
          [
            `It would show a loss, lower the tax of the earlier return, or bring or raise a refund. An updated return for the year was filed before. A search, a requisition of books or a survey (not of TDS or TCS) took place since ${en(days.yearBegins)}. After such a search of somebody else, a notice says that things seized there belong to the organisation, or that papers concern it. An assessment, reassessment or revision for the year is pending or completed. An intimation under section 143(1) is no assessment. A prosecution for the year has begun, or the department has told the organisation of information from another country or under the laws on black money, benami property, smuggling or money laundering.`,
            `उससे हानि दिखे, पिछली विवरणी का कर घटे, या प्रतिदाय बने या बढ़े। वर्ष की अद्यतन विवरणी पहले दाखिल हो चुकी हो। ${hi(days.yearBegins)} से तलाशी, बहियों की अध्यपेक्षा या सर्वेक्षण (टीडीएस या टीसीएस का नहीं) हुआ हो। किसी अन्य व्यक्ति की ऐसी तलाशी के बाद नोटिस मिला हो कि वहाँ अभिगृहीत वस्तुएँ संगठन की हैं या दस्तावेज़ उससे संबंधित हैं। वर्ष का निर्धारण, पुनर्निर्धारण या पुनरीक्षण लंबित या पूरा हो। धारा 143(1) के अधीन मिली सूचना निर्धारण नहीं है। वर्ष के लिए अभियोजन आरंभ हुआ हो, या विभाग ने संगठन को किसी अन्य देश से, अथवा काले धन, बेनामी संपत्ति, तस्करी या धन-शोधन की विधियों के अधीन मिली सूचना दी हो।`,
          ],
        ),
        PartA_139_8A.ITRFormUpdatingInc,
      ),
      rowsInList(['Reasons for updating the income', 'आय अद्यतन करने के कारण'], Reason, { most: 8 }),
      updatingChecks,
      section(
        'Time and later years',
        'समय और बाद के वर्ष',
        UpdatedQuestions.UpdatedReturnDuringPeriod,
        UpdatedQuestions.UnabsorbedDepreciation,
        shownWhen(
          isYes(UpdatedQuestions.UnabsorbedDepreciation),
          UpdatedQuestions.ReturnFiledEffectFlg,
          shownWhen(
            isNo(UpdatedQuestions.ReturnFiledEffectFlg),
            note(
              'Each of these years then needs a revised or updated return of its own (section 139(8A), last proviso).',
              'तब इनमें से प्रत्येक वर्ष के लिए अलग संशोधित या अद्यतन विवरणी आवश्यक है (धारा 139(8क) का अंतिम परंतुक)।',
            ),
          ),
          rowsInList(['Later years affected', 'प्रभावित बाद के वर्ष'], YearAffected, { most: 2 }),
          laterYearCheck,
        ),
      ),
    ),
  ],
});
