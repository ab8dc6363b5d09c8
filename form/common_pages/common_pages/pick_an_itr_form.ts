/*
 * Describes one page as data: a form and schedule choice, a list of sold land or buildings, and
 * two ways to leave. One condition, isGuided, controls both that list and the next page, so
 * changing it moves both together.
 */
import { equal, page, rowsInList, section, shownWhen, to } from '../../define';
import { FormChoice, SoldProperty, WayToSchedules } from './fields';

/**
 * Builds a condition object when the module loads; no answer is read here.
 */
const isGuided = equal(WayToSchedules.itr7_SchRadio, 'guided');

export default page('common_pages/pick_an_itr_form', {
  title: ['A new return', 'नई विवरणी'],
  body: [
    section('Form and schedules', 'प्रपत्र और अनुसूचियाँ', FormChoice.SelectITR, WayToSchedules.itr7_SchRadio),
    shownWhen(
      isGuided,
      rowsInList(
        ['Land or buildings sold in 2023-24, if any', '2023-24 में बेची गई भूमि या भवन, यदि कोई हो'],
        SoldProperty,
      ),
    ),
  ],
  leave: {
    next: to(
      [{ page: 'proceed_schedule_quest_itr7', when: isGuided }, { page: 'select_schedule_7' }],
      'validated',
      ['Continue', 'आगे बढ़ें'],
    ),
    about: to('landing_ITR7', 'saved', ['Is ITR-7 the right form?', 'क्या आईटीआर-7 सही प्रपत्र है?']),
  },
});
