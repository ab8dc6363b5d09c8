/*
 * Asks for the status of the taxpayer before a form is picked. The answer goes into the same field
 * that the questions about schedules use, so it need not be given twice. An explanation beside it
 * tells how to read the status from the PAN.
 */
import { explanation, page, section, to, together } from '../define';
import { Wizard } from '../choice/fields';

/**
 * The only exit asks for 'validated', not 'unsaved'.
 */
export default page('common_pages/select_status', {
  title: ['Who files the return?', 'विवरणी कौन दाखिल करता है?'],
  body: [
    section(
      'Status',
      'प्रास्थिति',
      together(
        Wizard.StatusOrCompanyType,
        explanation(
          'select_status_172',
          ['Which status does a trust have?', 'न्यास की प्रास्थिति क्या होती है?'],
          [
            'The fourth letter of the PAN shows it: A, B or T is an association or trust, J or G an artificial juridical person, L or G a local authority, C a company.',
            'पैन का चौथा अक्षर बताता है: A, B या T संगम या न्यास है, J या G कृत्रिम विधिक व्यक्ति, L या G स्थानीय प्राधिकारी, C कंपनी।',
          ],
        ),
      ),
    ),
  ],
  leave: { next: to('pick_an_itr_form', 'validated', ['Continue', 'आगे बढ़ें']) },
});
