import { any, isEmpty, isFilled, page, section, shownWhen, to } from '../../define';
import { FilingStatus } from '../general1_itr7/fields';
import { Wizard } from './fields';

export default page('schedule_wizard_itr7/wizard_page1_itr7', {
  title: ['The organisation and its exemption', 'संगठन और उसकी छूट'],
  body: [
    section('Organisation', 'संगठन', Wizard.ResidentialStatus, Wizard.StatusOrCompanyType),
    section(
      'Exemption',
      'छूट',
      Wizard.gpu_receipt_flg,
      Wizard.gpu_17aa_flg,
      Wizard.gpu_10bb_flg,
      Wizard.gpu_13914_flg,
      // Who has chosen the section already is not asked again.
      shownWhen(
        any(isEmpty(FilingStatus.SecExemptionClaimed), isFilled(Wizard.exemptionGroup)),
        Wizard.exemptionGroup,
      ),
    ),
  ],
  leave: { next: to('wizard_page2_itr7', 'saved'), back: to('proceed_schedule_quest_itr7') },
});
