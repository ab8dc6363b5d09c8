/*
 * Lays out the page that starts a new return, with the exemption, the form and the way of choosing
 * schedules. The answer on the way decides both whether the list of sold property appears and
 * where Continue leads.
 */
import { previousYear } from '../../law/year';
import { any, equal, hasRows, note, page, rowsInList, section, shownWhen, to, values, wide } from '../define';
import { FilingStatus } from '../general/fields';
import { FormChoice, SoldProperty, WayToSchedules } from './fields';

/**
 * False at first, since the field starts with 'list'.
 */
const isGuided = equal(WayToSchedules.itr7_SchRadio, 'guided');

/**
 * The list of sold property also stays visible while it has rows, so that going back from 'guided'
 * to 'list' does not hide what was entered. In next, the target without a condition is the
 * fallback.
 */
export default page('common_pages/pick_an_itr_form', {
  title: ['A new return', 'नई विवरणी'],
  help: [
    'Type what you are, say “school”, to find the exemption. What you do not know can wait.',
    'छूट खोजने के लिए लिखें कि आप क्या हैं, जैसे "विद्यालय"। जो न जानते हों उसे बाद में भरें।',
  ],
  body: [
    section(
      'Exemption and schedules',
      'छूट और अनुसूचियाँ',
      wide(FilingStatus.SecExemptionClaimed),
      // There is only one form to choose, so its name is shown as a value and not as a question.
      values(FormChoice.SelectITR),
      WayToSchedules.itr7_SchRadio,
    ),
    shownWhen(
      any(isGuided, hasRows(SoldProperty)),
      note(
        'This list only helps to choose the schedules, and can stay empty. It is not part of the return.',
        'यह सूची केवल अनुसूचियाँ चुनने में सहायता करती है और खाली रह सकती है। यह विवरणी का भाग नहीं है।',
      ),
      rowsInList(
        [
          `Land or buildings sold in ${previousYear}, if any`,
          `${previousYear} में बेची गई भूमि या भवन, यदि कोई हो`,
        ],
        SoldProperty,
      ),
    ),
  ],
  leave: {
    next: to(
      [{ page: 'proceed_schedule_quest_itr7', when: isGuided }, { page: 'select_schedule_7' }],
      'saved',
      ['Continue', 'आगे बढ़ें'],
    ),
    about: to('landing_ITR7', 'saved', ['Is ITR-7 the right form?', 'क्या आईटीआर-7 सही प्रपत्र है?']),
  },
});
