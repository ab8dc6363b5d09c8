import { any, isEmpty, isFilled, page, section, shownWhen, to } from '../../define';
import { FilingStatus } from '../general1_itr7/fields';
import { Wizard } from './fields';
import { maybeTrust } from './groups';

const isAnsweredHere = isFilled(Wizard.exemptionGroup);

export default page('schedule_wizard_itr7/wizard_page1_itr7', {
  title: ['The organisation and its exemption', 'संगठन और संगठन की छूट'],
  body: [
    section('Organisation', 'संगठन', Wizard.ResidentialStatus, Wizard.StatusOrCompanyType),
    shownWhen(
      any(maybeTrust, isAnsweredHere),
      section(
        'Exemption',
        'छूट',
        // Who has chosen the section already is not asked again.
        shownWhen(any(isEmpty(FilingStatus.SecExemptionClaimed), isAnsweredHere), Wizard.exemptionGroup),
        shownWhen(
          maybeTrust,
          Wizard.gpu_receipt_flg,
          Wizard.gpu_17aa_flg,
          Wizard.gpu_10bb_flg,
          Wizard.gpu_13914_flg,
        ),
      ),
    ),
  ],
  leave: { next: to('wizard_page2_itr7', 'saved'), back: to('proceed_schedule_quest_itr7') },
});
