/*
 * Introduces the questions that find the schedules of the return, and leads either to the first of
 * them or back to the list of schedules. Its text explains how answers and the user's own ticks
 * work together.
 */
import { previousYear } from '../../law/year';
import { marked, note, page, to, values } from '../define';
import { ScheduleWizard } from '../ticks';

/**
 * The number is part of the element's id, so it has to be unique on the page. It does not give the
 * position.
 */
const flat = (number: number) => ({
  id: `proceed_schedule_quest_itr7_dynamic_id_${number}`,
  className: 'flat',
});

/**
 * The last element holds only a value, SchCountFlg, with no note around it.
 */
export default page('schedule_wizard_itr7/proceed_schedule_quest_itr7', {
  title: ['Which schedules does the return need?', 'विवरणी को कौन सी अनुसूचियाँ चाहिए?'],
  body: [
    marked(
      flat(6),
      note(
        `A few questions about the year ${previousYear} find the schedules for you. Skip what you do not know; choose an answer once more or press Delete to take it back.`,
        `वर्ष ${previousYear} के बारे में कुछ प्रश्न आपके लिए अनुसूचियाँ ढूँढते हैं। जो न जानते हों उसे छोड़ दें; उत्तर वापस लेने के लिए उसे फिर से चुनें या Delete दबाएँ।`,
      ),
    ),
    marked(
      flat(21),
      note(
        'Your answers tick the schedules on the list. What you have ticked or unticked there yourself stays as it is.',
        'आपके उत्तर सूची में अनुसूचियाँ चुनते हैं। जो आपने वहाँ स्वयं चुना या हटाया है वह वैसा ही रहता है।',
      ),
    ),
    marked(flat(33), values(ScheduleWizard.SchCountFlg)),
  ],
  leave: {
    next: to('wizard_page1_itr7', 'unsaved', ['Begin', 'आरंभ करें']),
    back: to('select_schedule_7'),
  },
});
