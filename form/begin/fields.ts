import { amount, choice, date, entity, oneOf, table, text, type OptionList } from '../define';

const FORMS: OptionList = {
  name: 'returnForms',
  options: [['itr7', 'ITR-7', 'आईटीआर-7']],
};

const WAYS: OptionList = {
  name: 'waysToSchedules',
  options: [
    ['list', 'I choose them from a list', 'मैं सूची से चुनूँगा'],
    ['guided', 'Questions help me to choose, also the exemption', 'प्रश्नों की सहायता से चुनूँगा, छूट भी'],
  ],
};

export const FormChoice = entity('NewScreefields', false, {
  SelectITR: choice('Form', 'प्रपत्र', FORMS, { initial: 'itr7' }),
});

/**
 * The user can choose the schedules himself or by questions. One of the two is the default, so no rule requires an
 * answer.
 */
export const WayToSchedules = entity('', false, {
  itr7_SchRadio: oneOf(
    'How do you want to choose the schedules of the return?',
    'आप विवरणी की अनुसूचियाँ कैसे चुनना चाहते हैं?',
    WAYS,
    { initial: 'list' },
  ),
});

/** Land and buildings that were sold. Rows in this table mean that there are capital gains. */
export const SoldProperty = table('CG_PropertyDetails', false, {
  Description: text('Land or building', 'भूमि या भवन', { length: 125 }),
  SoldOn: date('Date of sale', 'विक्रय की तारीख'),
  Price: amount('Sale consideration', 'विक्रय प्रतिफल'),
});
