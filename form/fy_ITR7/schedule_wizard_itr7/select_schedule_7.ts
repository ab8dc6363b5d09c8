import { note, page, section, to } from '../../define';
import { ScheduleWizard } from './fields';

export default page('schedule_wizard_itr7/select_schedule_7', {
  title: ['Schedules of the return', 'विवरणी की अनुसूचियाँ'],
  body: [
    note(
      'Tick what your return contains. You can change this at any time; nothing that you entered is lost.',
      'आपकी विवरणी में जो शामिल है उस पर निशान लगाएँ। आप इसे कभी भी बदल सकते हैं; आपकी भरी हुई कोई जानकारी नहीं खोएगी।',
    ),
    section('Taxes', 'कर', ScheduleWizard.tdsFlg),
  ],
  leave: { next: to('part_a_general1_itr7', 'validated') },
});
