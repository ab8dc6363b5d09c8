import { explanation, page, section } from '../define';
import { RegApprUnderITADtls } from './table-fields';

export default page('general1_itr7/approval_income_tax_act_PI', {
  title: ['Registration or approval under the Income-tax Act', 'आयकर अधिनियम के अधीन पंजीकरण या अनुमोदन'],
  row: RegApprUnderITADtls,
  body: [
    section(
      'Registration or approval',
      'पंजीकरण या अनुमोदन',
      RegApprUnderITADtls.SectionRegistered,
      RegApprUnderITADtls.RegApprovalDate,
      RegApprUnderITADtls.EffectiveDate,
      // Behind the fields: between them the Tab key would stop here, and what is typed next would be lost.
      explanation(
        'approval_income_tax_act_PI_text_137',
        ['Which section do I choose?', 'कौन सी धारा चुनूँ?'],
        [
          'The section is given in the order of the Commissioner (Form 10AC or 10AD). Enter an approval for donations under section 80G as a row of its own.',
          'धारा आयुक्त के आदेश (प्रपत्र 10कग या 10कघ) में लिखी होती है। संदान के लिए धारा 80छ का अनुमोदन अलग पंक्ति में भरें।',
        ],
      ),
      explanation(
        'approval_income_tax_act_PI_text_613',
        ['Which day is it effective from?', 'यह किस दिन से प्रभावी है?'],
        [
          'The order names the first assessment year for which it holds. Enter the day on which that begins: for assessment year 2022-23, 1 April 2022.',
          'आदेश में वह पहला निर्धारण वर्ष लिखा होता है जिसके लिए वह मान्य है। वह दिन भरें जिस दिन वह आरंभ होता है: निर्धारण वर्ष 2022-23 के लिए 1 अप्रैल 2022।',
        ],
      ),
    ),
  ],
});
