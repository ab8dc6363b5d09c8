/*
 * Declares the fields of Part A for an updated return under section 139(8A), with the option lists
 * they draw on. Each list holds triples of stored code, English label and Hindi label. Single
 * answers sit in entities, while reasons and affected years are tables, because one return can
 * have several of each.
 */
import { amount, choice, date, entity, oneOf, table, text, yesNo, type OptionList } from '../../define';

/**
 * Prefix of the data paths below; changing it moves each of these entities and tables together.
 */
const PLACE = 'ITRForm7.PartA1398A';

const REASONS_FOR_UPDATING_INCOME: OptionList = {
  name: 'reasons-for-updating-income-88',
  options: [
    ['1', 'Return previously not filed', 'विवरणी पहले दाखिल नहीं की गई'],
    ['2', 'Income not reported correctly', 'आय सही नहीं बताई गई'],
    ['3', 'Wrong heads of income chosen', 'आय के गलत शीर्ष चुने गए'],
    ['4', 'Reduction of carried forward loss', 'अग्रनीत हानि में कमी'],
    ['5', 'Reduction of unabsorbed depreciation', 'अनामेलित अवक्षयण में कमी'],
    ['6', 'Reduction of tax credit under section 115JB/115JC', 'धारा 115ञख या 115ञग के अधीन कर क्रेडिट में कमी'],
    ['7', 'Wrong rate of tax', 'कर की गलत दर'],
    ['8', 'Others', 'अन्य'],
  ],
};

/**
 * Holds the two years that follow the year being updated, since a reduced loss or credit carries
 * forward into them. Code and labels are the same text.
 */
const ASSESSMENT_YEAR: OptionList = {
  name: 'assessment-year-88',
  options: [
    ['2025-26', '2025-26', '2025-26'],
    ['2026-27', '2026-27', '2026-27'],
  ],
};

const PREVIOUSLY_FILED_FOR_THIS_AY_139_8A: OptionList = {
  name: 'previously-filed-for-this-ay-139-8a-88',
  options: [
    ['1', '139(1)', 'धारा 139(1)'],
    ['2', 'Others', 'अन्य'],
  ],
};

/**
 * The period counts from the end of the assessment year: a return filed 14 months after it takes
 * code 2. The end dates in the labels fit one assessment year and must change together with it.
 */
const UPDATED_RETURN_DURING_PERIOD: OptionList = {
  name: 'updated-return-during-period-88',
  options: [
    [
      '1',
      'up to 12 months from the end of the assessment year (by 31 March 2026)',
      'निर्धारण वर्ष की समाप्ति से 12 महीने तक (31 मार्च 2026 तक)',
    ],
    [
      '2',
      'between 12 and 24 months from it (by 31 March 2027)',
      'निर्धारण वर्ष की समाप्ति से 12 और 24 महीने के बीच (31 मार्च 2027 तक)',
    ],
  ],
};

/**
 * Lists the seven forms, not just ITR7, because it describes a return filed earlier.
 */
const ITRFORM: OptionList = {
  name: 'itrform-88',
  options: [
    ['ITR1', 'ITR1', 'आईटीआर-1'],
    ['ITR2', 'ITR2', 'आईटीआर-2'],
    ['ITR3', 'ITR3', 'आईटीआर-3'],
    ['ITR4', 'ITR4', 'आईटीआर-4'],
    ['ITR5', 'ITR5', 'आईटीआर-5'],
    ['ITR6', 'ITR6', 'आईटीआर-6'],
    ['ITR7', 'ITR7', 'आईटीआर-7'],
  ],
};

export const UpdatingInc = table('UpdatingInc', `${PLACE}.UpdatingInc`, {
  ReasonsForUpdatingIncome: choice('Reason', 'कारण', REASONS_FOR_UPDATING_INCOME),
});

/**
 * One affected year per row, so a reduction that reaches both years takes two rows.
 */
export const UnabsorbedDepreciationYearDtls = table(
  'UnabsorbedDepreciationYearDtls',
  `${PLACE}.UnabsorbedDepreciationYearDtls`,
  { AssessmentYear: oneOf('Assessment year', 'निर्धारण वर्ष', ASSESSMENT_YEAR) },
);

/**
 * These answers sit directly at the part's own path, not one level below. Some questions build on
 * others: the section matters after a yes to the first question, and the last one after a yes to
 * the reduction. The labels alone express this; no condition is declared here.
 */
export const Questions = entity('', PLACE, {
  PreviouslyFiledForThisAY: yesNo(
    'Was a return filed before for this assessment year?',
    'क्या इस निर्धारण वर्ष के लिए पहले कोई विवरणी दाखिल की गई?',
  ),
  PreviouslyFiledForThisAY_139_8A: oneOf(
    'If yes, under which section?',
    'यदि हाँ, तो किस धारा के अधीन?',
    PREVIOUSLY_FILED_FOR_THIS_AY_139_8A,
  ),
  LaidOutIn_139_8A: yesNo(
    'Are you eligible to file an updated return under the first, second and third provisos to section 139(8A)?',
    'क्या संगठन धारा 139(8क) के पहले, दूसरे और तीसरे परंतुक के अधीन अद्यतन विवरणी दाखिल करने का पात्र है?',
  ),
  UpdatedReturnDuringPeriod: oneOf(
    'The updated return is filed',
    'अद्यतन विवरणी दाखिल करने की अवधि',
    UPDATED_RETURN_DURING_PERIOD,
  ),
  UnabsorbedDepreciation: yesNo(
    'Does the updated return reduce a carried forward loss, unabsorbed depreciation or tax credit?',
    'क्या अद्यतन विवरणी से अग्रनीत हानि, अनामेलित अवक्षयण या कर क्रेडिट घटता है?',
  ),
  ReturnFiledEffectFlg: yesNo(
    'Has a revised or updated return that takes the reduction into account been filed for the years affected?',
    'क्या प्रभावित वर्षों के लिए ऐसी संशोधित या अद्यतन विवरणी दाखिल की गई जिसमें यह कमी शामिल है?',
  ),
});

export const Applicable_139_8A = entity('Applicable_139_8A', `${PLACE}.Applicable_139_8A`, {
  ITRForm: choice('Form filed', 'दाखिल किया गया प्रपत्र', ITRFORM),
  AcknowledgementNo: amount('Acknowledgement No. or receipt No.', 'पावती संख्या या रसीद संख्या'),
  OrigRetFiledDate: date('Date of filing the original return', 'मूल विवरणी दाखिल करने की तारीख'),
});

/**
 * The property name starts with an underscore because an unquoted name cannot begin with these
 * digits and letters. The explicit `key` therefore supplies the full name, with its prefix.
 */
export const PartA = entity('PartA', `${PLACE}.PartA`, {
  _139_8A_ITRFormUpdatingInc: text('Form for updating the income', 'आय अद्यतन करने का प्रपत्र', {
    key: 'PartA_139_8A_ITRFormUpdatingInc',
    length: 125,
  }),
});
