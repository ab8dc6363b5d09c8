/*
 * Lays out the page on which one registration or approval under the Income-tax Act is entered. The
 * fields come from the table `RegApprUnderITADtls`, which is also the `row` of the page, so an
 * entry here is a row of that table. Explanations below the fields help to pick the section and
 * the effective date.
 */
import { explanation, page, section } from '../define';
import { RegApprUnderITADtls } from './table-fields';

/**
 * An assessment year begins on 1 April of the first year in its name, so 2022-23 gives 1 April
 * 2022. The same example stands in the help of `EffectiveDate` in `table-fields.ts`; change both
 * together.
 */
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
      // The explanation stands after the fields, so that the Tab key does not stop at it between two of them.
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
          'If the order holds from a day, such as “from 2021-04-01”, enter that day: 1 April 2021. If it names only assessment years, enter the day on which the first of them begins: for 2022-23, 1 April 2022.',
          'यदि आदेश किसी तारीख से मान्य है, जैसे "from 2021-04-01", तो वही भरें: 1 अप्रैल 2021। यदि उसमें केवल निर्धारण वर्ष हैं, तो वह दिन भरें जिस दिन उनमें से पहला आरंभ होता है: 2022-23 के लिए 1 अप्रैल 2022।',
        ],
      ),
    ),
  ],
});
