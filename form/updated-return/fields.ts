/*
 * Holds the answers about the earlier return, the reasons for updating and the period, together
 * with the option lists they choose from. An answer is stored as the code in the first column of
 * its list. The exported constants repeat those codes for the rules in `reasons` and `tax`, so a
 * list and its constants have to change together.
 */
import { ASSESSMENT_YEAR, days, rates } from '../../law/year';
import { choice, date, en, entity, hi, oneOf, optionList, table, text, yesNo } from '../define';
import { yearsFrom } from '../options/years';
import { RECEIPT } from '../formats';
import { FIRST_FILED_ON } from '../general/fields';

const PLACE = 'ITRForm7.PartA1398A';

const SECTIONS = optionList('sectionOfEarlierReturn', [
  ['1', 'Section 139(1), in time', 'धारा 139(1), समय पर'],
  ['2', 'Another section', 'कोई अन्य धारा'],
]);
/**
 * Must equal the code of the first entry in `SECTIONS`. The filing date is compared with the due
 * date only for this answer.
 */
export const EARLIER_SECTION = { inTime: '1' } as const;

const FORMS = optionList('formsOfEarlierReturn', [
  ['ITR1', 'ITR-1', 'आईटीआर-1'],
  ['ITR2', 'ITR-2', 'आईटीआर-2'],
  ['ITR3', 'ITR-3', 'आईटीआर-3'],
  ['ITR4', 'ITR-4', 'आईटीआर-4'],
  ['ITR5', 'ITR-5', 'आईटीआर-5'],
  ['ITR6', 'ITR-6', 'आईटीआर-6'],
  ['ITR7', 'ITR-7', 'आईटीआर-7'],
]);

const REASONS = optionList('reasonsForUpdating', [
  ['1', 'Return previously not filed', 'विवरणी पहले दाखिल नहीं की गई'],
  ['2', 'Income not reported correctly', 'आय सही नहीं बताई गई'],
  ['3', 'Wrong heads of income chosen', 'आय के गलत शीर्ष चुने गए'],
  ['4', 'Reduction of carried forward loss', 'अग्रनीत हानि में कमी'],
  ['5', 'Reduction of unabsorbed depreciation', 'अनामेलित अवक्षयण में कमी'],
  ['6', 'Reduction of tax credit under section 115JB or 115JC', 'धारा 115ञख या 115ञग के अधीन कर क्रेडिट में कमी'],
  ['7', 'Wrong rate of tax', 'कर की गलत दर'],
  ['8', 'Others', 'अन्य'],
]);
/**
 * Names only the codes that are compared in rules, so 4, 5 and 6 have no constant. A wrong value
 * here raises no error: the comparison would simply stop matching the chosen row.
 */
export const REASON_FOR_UPDATING = {
  notFiled: '1',
  wrongIncome: '2',
  wrongHeads: '3',
  wrongRate: '7',
  other: '8',
} as const;

/** The form has only these two periods. Later updated returns need the form that is valid then. */
export const [firstPeriod, lastPeriod] = rates.updatedReturn;
/**
 * The codes come from the position, not from the date: index 0 gives "1" and index 1 gives "2".
 * Reordering the pair would therefore change the meaning of a stored answer.
 */
const PERIODS = optionList(
  'periodOfUpdatedReturn',
  [firstPeriod, lastPeriod].map(({ until, percent }, i) => [
    String(i + 1),
    `By ${en(until)}: additional tax of ${percent}%`,
    `${hi(until)} तक: ${percent} % अतिरिक्त कर`,
  ]),
);
/**
 * Has to follow the numbering in `PERIODS`, because the rules write these codes instead of letting
 * the user choose.
 */
export const PERIOD = { first: '1', last: '2' } as const;

/** Later assessment years to which a loss or credit of this year was carried forward. */
const LATER_YEARS = optionList('laterAssessmentYears', yearsFrom(ASSESSMENT_YEAR + 1, ASSESSMENT_YEAR + 2));

export const UpdatingInc = table('UpdatingInc', `${PLACE}.UpdatingInc`, {
  ReasonsForUpdatingIncome: choice('Reason', 'कारण', REASONS),
});

export const UnabsorbedDepreciationYearDtls = table(
  'UnabsorbedDepreciationYearDtls',
  `${PLACE}.UnabsorbedDepreciationYearDtls`,
  { AssessmentYear: choice('Assessment year', 'निर्धारण वर्ष', LATER_YEARS) },
);

/**
 * The name is empty because these fields stand directly at `PLACE`, not in a group of their own
 * below it.
 */
export const UpdatedQuestions = entity('', PLACE, {
  PreviouslyFiledForThisAY: yesNo(
    'Was a valid return filed and verified before for this assessment year?',
    'क्या इस निर्धारण वर्ष के लिए पहले कोई मान्य विवरणी दाखिल और सत्यापित की गई?',
  ),
  PreviouslyFiledForThisAY_139_8A: oneOf(
    'Under which section was it filed?',
    'वह किस धारा के अधीन दाखिल की गई?',
    SECTIONS,
  ),
  LaidOutIn_139_8A: yesNo(
    'Does section 139(8A) allow the organisation an updated return?',
    'क्या धारा 139(8क) संगठन को अद्यतन विवरणी की अनुमति देती है?',
  ),
  UpdatedReturnDuringPeriod: oneOf(
    'When is the updated return filed?',
    'अद्यतन विवरणी कब दाखिल होती है?',
    PERIODS,
  ),
  UnabsorbedDepreciation: yesNo(
    'Does this return reduce a carried forward loss, unabsorbed depreciation or tax credit?',
    'क्या इस विवरणी से अग्रनीत हानि, अनामेलित अवक्षयण या कर क्रेडिट घटता है?',
  ),
  ReturnFiledEffectFlg: yesNo(
    'Are the returns of the later years affected already revised or updated?',
    'क्या प्रभावित बाद के वर्षों की विवरणियाँ संशोधित या अद्यतन हो चुकी हैं?',
    { judgedInReview: false },
  ),
});

/**
 * Describes the return being updated. The number can be proposed from what is known elsewhere, and
 * the lower limit of the date is checked again by a rule with its own message.
 */
export const Applicable_139_8A = entity('Applicable_139_8A', `${PLACE}.Applicable_139_8A`, {
  ITRForm: choice('Form of the earlier return', 'पिछली विवरणी का प्रपत्र', FORMS),
  AcknowledgementNo: text('Acknowledgement number of the first return', 'पहली विवरणी की पावती संख्या', {
    format: RECEIPT,
  }),
  OrigRetFiledDate: date(...FIRST_FILED_ON, {
    from: days.assessmentBegins,
    until: 'today',
  }),
});

/**
 * The rules fill this with "ITR7", which has to remain one of the codes in `FORMS`.
 */
export const PartA_139_8A = entity('PartA_139_8A', `${PLACE}.PartA`, {
  ITRFormUpdatingInc: choice('Form of this return', 'इस विवरणी का प्रपत्र', FORMS),
});
