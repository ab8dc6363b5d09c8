/*
 * Builds a wizard page as one declarative value: sections hold questions, and each condition
 * around a question decides from the form's other answers whether it is shown. Several kinds of
 * taxpayer are asked about business through the same field, Wizard.schOA_flg, so the two constants
 * at the top only put other words and another help text around that field and store nothing of
 * their own. The page then picks the wording that fits the taxpayer, or the plain field with
 * general help. Because the answer lands in one field whichever wording was shown, code that reads
 * it need not know how it was asked.
 */
import {
  all,
  any,
  equal,
  explanation,
  inWords,
  isYes,
  not,
  notEqual,
  ownRow,
  page,
  section,
  shownWhen,
  to,
} from '../define';
import { exemptsInstitutions, whatToEnter } from '../exempt-heads';
import { OrgFirmInfo } from '../general/fields';
import { formOfThisYear } from '../schedules/deemed-application/fields';
import { Applies } from '../ticks';
import { Wizard } from './fields';
import { maybeFunds, maybeTrust } from './groups';
import { farming } from './income-questions';
import { STATUS, SUB_STATUS } from '../options/assessee';

/**
 * The question about businesses for a trust. Only the profit of a business that serves its objects and has separate
 * books is exempt (section 11(4A)).
 */
const businessOfTrust = inWords(
  Wizard.schOA_flg,
  'Does it run a business that serves none of its objects, such as a dealership, or one that serves them, such as a shop or stall, but has no books of its own?',
  'क्या संगठन ऐसा कारबार करता है जो उसके किसी उद्देश्य के लिए नहीं है, जैसे डीलरशिप, या ऐसा जो उनके लिए है, जैसे दुकान या स्टॉल, पर जिसकी अलग लेखा बहियाँ नहीं हैं?',
  [
    'Answer No for what it does for its objects or lets, even for a fee, such as a school with its hostel and buses, a hospital with its pharmacy, a guest house, a hall or a festival. A shop or stall that sells all year is a business.',
    'उद्देश्यों के काम और किराए के लिए "नहीं" चुनें, चाहे शुल्क मिलता हो: विद्यालय, छात्रावास, बसें, अस्पताल, फार्मेसी, धर्मशाला, हॉल, उत्सव। पूरे वर्ष बेचने वाली दुकान या स्टॉल कारबार है।',
  ],
);

/** The question about businesses for taxpayers whose exemption covers only schools and hospitals. */
const businessOfInstitution = inWords(
  Wizard.schOA_flg,
  'Does it carry on a business beside its schools or hospitals?',
  'क्या संगठन अपने विद्यालयों या अस्पतालों के अलावा कोई कारबार करता है?',
  [
    'A bus or a hall that is hired out by the day, or coaching for outsiders, is such a business. Its profit is taxed, and does not belong among the receipts of the school or hospital. A hall that is let for years is house property, and no business.',
    'दिन के हिसाब से किराए पर दी गई बस या हॉल, या बाहरी लोगों के लिए कोचिंग, ऐसा कारबार है। उसके लाभ पर कर लगता है, और वह विद्यालय या अस्पताल की प्राप्तियों में नहीं आता। जो हॉल वर्षों के लिए किराए पर है वह गृह संपत्ति है, कारबार नहीं।',
  ],
);

/**
 * The business question has three conditional rows for one field. The third is shown only if
 * neither of the first two conditions holds, so the question is put to every taxpayer. If you add
 * a wording for another kind, add its condition to that negated any() too, or its users see the
 * same field twice. The conditions on Wizard.schA_flg and Wizard.schD_flg are nested, so these
 * need both maybeFunds and maybeTrust, while Wizard.schIA_flg needs only maybeFunds.
 * Wizard.schSH_flg needs both tests: a company with the sub-status of a foreign company doesn't
 * see it, and neither does a taxpayer that is no company.
 */
export default page('schedule_wizard_itr7/wizard_page3_itr7', {
  title: ['Use of the income, and taxes', 'आय का उपयोग, और कर'],
  body: [
    shownWhen(
      maybeFunds,
      section(
        'Use of the income',
        'आय का उपयोजन',
        shownWhen(
          maybeTrust,
          ownRow(Wizard.schA_flg),
          ownRow(
            Wizard.schD_flg,
            formOfThisYear,
            explanation(
              'wizard_page3_itr7_dynamic_id_54',
              ['When is income treated as spent?', 'आय कब खर्च हुई मानी जाती है?'],
              [
                'When the organisation has declared so in Form 9A by the due date, or the delay was condoned (clause 2 of Explanation 1 to section 11(1)).',
                'जब संगठन ने नियत तारीख तक प्रपत्र 9क में ऐसा बताया हो, या विलंब की माफी मिली हो (धारा 11(1) के स्पष्टीकरण 1 का खंड 2)।',
              ],
            ),
          ),
        ),
        ownRow(Wizard.schIA_flg),
      ),
    ),
    section(
      'Taxes and others',
      'कर और अन्य',
      Wizard.schTDS_flg,
      shownWhen(maybeFunds, Wizard.schR_flg),
      shownWhen(isYes(Applies.trust), ownRow(businessOfTrust)),
      shownWhen(exemptsInstitutions, ownRow(businessOfInstitution)),
      shownWhen(
        not(any(isYes(Applies.trust), exemptsInstitutions)),
        ownRow(Wizard.schOA_flg, farming, ...whatToEnter('business')),
      ),
      shownWhen(
        all(
          equal(OrgFirmInfo.StatusOrCompanyType, STATUS.company),
          notEqual(OrgFirmInfo.SubStatus, SUB_STATUS.foreignCompany),
        ),
        Wizard.schSH_flg,
      ),
    ),
  ],
  leave: { next: to('summary_schwizard_itr7', 'validated'), back: to('wizard_page2_itr7', 'saved') },
});
