/** The first page of the questions, and the pages with the resulting form and its reason. */
import { assessmentYear, persons } from '../../../law/year';
import { en, hi, marked, notes, page, to, type Page, type Text } from '../../define';

/** The text at the end of all four results: the papers to have at hand, and the next step. */
const WHAT_NEXT: Text[] = [
  ['Have at hand:', 'पास में रखें:'],
  ['your PAN and Aadhaar number,', 'अपना पैन और आधार संख्या,'],
  ['Form 16 or the accounts of your business,', 'प्रपत्र 16 या अपने कारबार के लेखे,'],
  ['Form 26AS and the annual information statement,', 'प्रपत्र 26AS और वार्षिक सूचना विवरण,'],
  ['the bank account for a refund.', 'प्रतिदाय के लिए बैंक खाता।'],
  ['This program fills in form ITR-7 only.', 'यह प्रोग्राम केवल प्रपत्र आईटीआर-7 भरता है।'],
  [
    'You find the program for your form on the portal, under Downloads.',
    'अपने प्रपत्र का प्रोग्राम आपको पोर्टल पर "डाउनलोड" में मिलेगा।',
  ],
];

/**
 * Builds a result page from a name, a title and the reasons for that form. The rest parameter
 * collects the reasons, and notes receives them before WHAT_NEXT, so a reader sees first why the
 * form fits and then what to prepare. The name gets the prefix wizard_pages/ here, while the
 * routes of the questions use it bare: 'proceedpage2' becomes wizard_pages/proceedpage2. The same
 * two exits go on each result, one to the summary of the answers and one to the closing page, both
 * as 'unsaved'.
 */
const proceed = (name: string, title: Text, ...why: Text[]): Page =>
  page(`wizard_pages/${name}`, {
    title,
    body: notes(...why, ...WHAT_NEXT),
    leave: {
      next: to('wizard_summary_question', 'unsaved', ['My answers', 'मेरे उत्तर']),
      end: to('wizard_end_page', 'unsaved', ['Close the questions', 'प्रश्न बंद करें']),
    },
  });

/**
 * Stands last among the reasons of each result, so it comes right before the list of papers. It is
 * passed by each caller, not added in proceed, so a new result page has to name it as its final
 * reason to get it.
 */
const CHANGE: Text = [
  'If an answer above was wrong, change it: the questions go on from there.',
  'यदि ऊपर का कोई उत्तर गलत था, तो उसे बदलें: प्रश्न वहीं से आगे बढ़ेंगे।',
];

/**
 * The result names are a contract with the routes in the questions: proceedpage is ITR-1, and
 * proceedpage2, 3 and 4 are ITR-2, ITR-3 and ITR-4. Swapping two names would send people to the
 * wrong form without any type error. The main page has an empty body and a single exit under
 * onload, which leads to Pre2. Several routes end on the same result, so the reasons for ITR-2 and
 * ITR-3 are joined by "or" and do not say which answer decided. The income limit comes from
 * persons in both languages, so text and law stay in step.
 */
export default [
  page('wizard_pages/wizard_main_page', {
    title: ['Which form is mine?', 'मेरा प्रपत्र कौन सा है?'],
    help: [
      `Some questions lead an individual to the right return form for ${assessmentYear}. Trusts, institutions and parties that claim exemption file ITR-7.`,
      `कुछ प्रश्न व्यक्ति को ${assessmentYear} के सही विवरणी प्रपत्र तक ले जाते हैं। छूट का दावा करने वाले न्यास, संस्थाएँ और दल आईटीआर-7 दाखिल करते हैं।`,
    ],
    body: [],
    leave: { onload: to('Pre2', 'unsaved', ['Begin', 'आरंभ करें']) },
  }),
  proceed(
    'proceedpage',
    ['Your form is ITR-1 (Sahaj)', 'आपका प्रपत्र आईटीआर-1 (सहज) है'],
    [
      `You are resident in India and your income is up to ${en(persons.incomeInSimpleForms)},`,
      `आप भारत के निवासी हैं और आपकी आय ${hi(persons.incomeInSimpleForms)} तक है,`,
    ],
    [
      'it comes from salary or pension, one house and other sources such as interest,',
      'वह वेतन या पेंशन, एक मकान और ब्याज जैसे अन्य स्रोतों से है,',
    ],
    ['you have no business,', 'आपका कोई कारबार नहीं है,'],
    ['no capital gains,', 'कोई पूंजी अभिलाभ नहीं है,'],
    ['and nothing outside India.', 'और भारत के बाहर कुछ नहीं है।'],
    ['ITR-2 is allowed too, but longer.', 'आईटीआर-2 भी दे सकते हैं, पर वह लंबा है।'],
    CHANGE,
  ),
  proceed(
    'proceedpage2',
    ['Your form is ITR-2', 'आपका प्रपत्र आईटीआर-2 है'],
    ['You have no income from a business or profession,', 'आपकी कारबार या वृत्ति से कोई आय नहीं है,'],
    [
      'but at least one of your answers does not fit into ITR-1:',
      'किंतु आपका कम से कम एक उत्तर आईटीआर-1 में नहीं समाता:',
    ],
    [
      `you were not ordinarily resident, or had income above ${en(persons.incomeInSimpleForms)},`,
      `आप मामूली तौर पर निवासी नहीं थे, या आय ${hi(persons.incomeInSimpleForms)} से अधिक थी,`,
    ],
    ['or capital gains, several houses or losses,', 'या पूंजी अभिलाभ, कई मकान या हानियाँ थीं,'],
    ['or a directorship, unlisted shares or something abroad,', 'या निदेशक पद, असूचीबद्ध शेयर या विदेश में कुछ था,'],
    ['or another of the cases that you were asked about.', 'या पूछी गई बातों में से कोई और।'],
    CHANGE,
  ),
  proceed(
    'proceedpage3',
    ['Your form is ITR-3', 'आपका प्रपत्र आईटीआर-3 है'],
    ['You have income from a business or profession,', 'आपकी कारबार या वृत्ति से आय है,'],
    ['and ITR-4 is not for you,', 'और आईटीआर-4 आपके लिए नहीं है,'],
    ['since the turnover or the fleet is too large,', 'क्योंकि आवर्त या वाहनों की संख्या बहुत बड़ी है,'],
    ['or you declare less than the law estimates,', 'या आप विधि के अनुमान से कम घोषित करते हैं,'],
    [
      'or you have other income for which ITR-4 has no room.',
      'या आपकी ऐसी अन्य आय है जिसके लिए आईटीआर-4 में स्थान नहीं है।',
    ],
    [
      'Books of account and an audit may be needed, but not for a partner’s share in a firm, or for income estimated under section 44AD, 44ADA or 44AE.',
      'लेखा बहियाँ और लेखापरीक्षा आवश्यक हो सकती हैं, पर फर्म में भागीदार के हिस्से के लिए या धारा 44कघ, 44कघक या 44कङ के अधीन अनुमानित आय के लिए नहीं।',
    ],
    CHANGE,
  ),
  proceed(
    'proceedpage4',
    ['Your form is ITR-4 (Sugam)', 'आपका प्रपत्र आईटीआर-4 (सुगम) है'],
    ['You have a business or profession', 'आपका कारबार या वृत्ति है'],
    [
      'whose income is estimated under section 44AD, 44ADA or 44AE,',
      'जिसकी आय का अनुमान धारा 44कघ, 44कघक या 44कङ के अधीन लगाया जाता है,',
    ],
    ['you are resident in India,', 'आप भारत के निवासी हैं,'],
    [
      `your income is up to ${en(persons.incomeInSimpleForms)},`,
      `आपकी आय ${hi(persons.incomeInSimpleForms)} तक है,`,
    ],
    ['and nothing else calls for a longer form.', 'और किसी बात के लिए लंबा प्रपत्र आवश्यक नहीं है।'],
    ['ITR-3 is allowed too, but longer.', 'आईटीआर-3 भी दे सकते हैं, पर वह लंबा है।'],
    CHANGE,
  ),
  page('wizard_pages/wizard_summary_question', {
    title: ['Your answers', 'आपके उत्तर'],
    body: [1286, 1287, 1288, 1289].map((number) => marked({ id: `wizard_summary_question_${number}` })),
    leave: {
      back: to('wizard_main_page', 'unsaved', ['Answer again', 'फिर से उत्तर दें']),
      end: to('wizard_end_page', 'unsaved', ['Close the questions', 'प्रश्न बंद करें']),
    },
  }),
  page('wizard_pages/wizard_end_page', {
    title: ['The questions are done', 'प्रश्न पूरे हुए'],
    body: notes([
      'None of your answers is kept. The returns on this machine are as they were.',
      'आपका कोई उत्तर सहेजा नहीं गया। इस कंप्यूटर की विवरणियाँ जैसी थीं वैसी ही हैं।',
    ]),
    leave: { back: to('wizard_main_page', 'unsaved', ['Begin again', 'फिर से शुरू करें']) },
  }),
];
