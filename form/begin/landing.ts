/*
 * Builds the page that tells the user, before any data is entered, whether ITR-7 fits, which
 * papers to have at hand, when the return is due, who signs it and what to file without an
 * exemption. It consists of texts in English and Hindi and holds no field of the return. The year
 * and the due dates come from law/year and are written into the texts when the module is loaded,
 * so a change there reaches both languages. The one way out leads back to pick_an_itr_form, which
 * in turn links here.
 */
import { dueDates, previousYear } from '../../law/year';
import { en, explanation, folded, hi, marked, note, page, section, to } from '../define';

/**
 * In each pair of texts the English one comes first and the Hindi one second, and both have to be
 * changed together. The answer on the due date names three dates in the same order in both:
 * without audit, with an audit required by law, and with a transfer-pricing report. Section
 * numbers and the names of other forms are plain text here, so unlike the dates they do not follow
 * law/year.
 */
export default page('common_pages/landing_ITR7', {
  title: ['Form ITR-7', 'प्रपत्र आईटीआर-7'],
  body: [
    note(
      'ITR-7 is for trusts, institutions, political parties and companies that claim exemption and file under section 139(4A) to (4D).',
      'आईटीआर-7 उन न्यासों, संस्थाओं, राजनीतिक दलों और कंपनियों के लिए है जो छूट का दावा करते हैं और धारा 139(4क) से (4घ) के अधीन विवरणी देते हैं।',
    ),
    folded(
      section(
        'What you need at hand',
        'आपके पास क्या होना चाहिए',
        marked(
          { id: 'landing_ITR7_26206', className: 'on-top' },
          marked(
            { id: 'landing_ITR7_26213', className: 'scrolls' },
            note(
              'The accounts; if audited, the report and the PAN of the audit firm, from its bill.',
              'लेखे; लेखापरीक्षा हुई हो तो रिपोर्ट और लेखापरीक्षा फर्म का पैन, उसके बिल से।',
            ),
            note('Form 26AS or the annual information statement.', 'प्रपत्र 26AS या वार्षिक सूचना विवरण।'),
            note(
              'Names, PAN and addresses of founders, trustees and managers.',
              'संस्थापकों, न्यासियों और प्रबंधकों के नाम, पैन और पते।',
            ),
            note(
              'Account number and IFSC code of the bank accounts.',
              'बैंक खातों की खाता संख्या और आईएफएससी कोड।',
            ),
            note('The order of registration or approval, if any.', 'पंजीकरण या अनुमोदन का आदेश, यदि हो।'),
          ),
        ),
      ),
    ),
    explanation(
      'landing_ITR7_29104',
      ['When is the return due?', 'विवरणी कब तक देनी है?'],
      [
        `For ${previousYear} on ${en(dueDates.withoutAudit)}, on ${en(dueDates.audited)} if the accounts must be audited by law, on ${en(dueDates.transferPricing)} with a transfer-pricing report.`,
        `${previousYear} के लिए ${hi(dueDates.withoutAudit)} तक, किसी अधिनियम के अधीन लेखापरीक्षा आवश्यक हो तो ${hi(dueDates.audited)} तक, अंतरण मूल्य रिपोर्ट के साथ ${hi(dueDates.transferPricing)} तक।`,
      ],
    ),
    explanation(
      'landing_ITR7_29118',
      ['Who signs it?', 'इस पर हस्ताक्षर कौन करता है?'],
      [
        'A trustee, or an officer such as secretary or president; for a political party its chief executive officer, for a company its managing director or, if it has none, another director.',
        'न्यासी, या सचिव या अध्यक्ष जैसे पदाधिकारी; राजनीतिक दल के लिए उसका मुख्य कार्यपालक अधिकारी, कंपनी के लिए उसका प्रबंध निदेशक या, वह न हो तो, कोई अन्य निदेशक।',
      ],
    ),
    explanation(
      'landing_ITR7_29133',
      ['And if the organisation claims no exemption?', 'और यदि संगठन छूट का दावा नहीं करता?'],
      [
        'Then an association or trust files ITR-5 and a company ITR-6. But a registered trust, a party, a school or a hospital that has only lost its exemption for the year still files ITR-7.',
        'तब संगम या न्यास आईटीआर-5 और कंपनी आईटीआर-6 दाखिल करती है। पर जिस पंजीकृत न्यास, राजनीतिक दल, विद्यालय या अस्पताल को केवल इस वर्ष की छूट नहीं मिलती, वह आईटीआर-7 ही दाखिल करता है।',
      ],
    ),
  ],
  leave: { back: to('pick_an_itr_form') },
});
