/*
 * Defines the choices about the legal position of an organisation: the provisions under which it
 * furnishes and files its return, the exemption it claims and its registrations. Labels take the
 * assessment year and the limit of receipts from the law of the year, and many rows take search
 * words from the shared groups, so a change there alters several rows at once. `MAIN_EXEMPTIONS`
 * filters the rows of `EXEMPTIONS` and so keeps their order, whatever the order of the codes in
 * its filter. The small objects and arrays of codes repeat codes of the lists by hand and must be
 * kept in step with them.
 */
import { assessmentYear, limits } from '../../law/year';
import { en, hi, optionList, type CodeOf } from '../define';
import {
  FUND_PARTY_OR_AUTHORITY,
  HOSPITAL,
  PLACE_OF_WORSHIP,
  PRIVATE_SCHOOL,
  PROFESSION,
  SCHOOL,
  SOCIETY,
  WORKERS,
} from './search-words';

/** The sub-section of section 139 that requires the organisation to furnish a return, if any does. */
export const FURNISHED_UNDER = optionList('furnishedUnder', [
  [
    '4A',
    'Section 139(4A): income from property held under trust for charitable or religious purposes',
    'धारा 139(4क): पूर्त या धार्मिक प्रयोजनों के लिए न्यास के अधीन धारित संपत्ति से आय',
  ],
  ['4B', 'Section 139(4B): political party', 'धारा 139(4ख): राजनीतिक दल'],
  [
    '4C',
    'Section 139(4C): institution, fund or association exempt under section 10',
    'धारा 139(4ग): धारा 10 के अधीन छूट प्राप्त संस्था, निधि या संगम',
  ],
  [
    '4D',
    'Section 139(4D): university, college or other institution under section 35(1)',
    'धारा 139(4घ): धारा 35(1) में निर्दिष्ट विश्वविद्यालय, महाविद्यालय या अन्य संस्था',
  ],
  [
    'OT',
    'None of these, as a local authority or a provident, superannuation or gratuity fund',
    'इनमें से कोई नहीं, जैसे स्थानीय प्राधिकारी, या भविष्य, अधिवर्षिता या उपदान निधि',
  ],
]);

/**
 * The rows are not in the order of their codes: 20 comes before 18, and 16 before 15. Find a row
 * by its code, not by its place. Codes have a meaning only within their own list: 11 is a return
 * in time here, but the exemption of section 11 in `EXEMPTIONS`, and 21 is an updated return here,
 * but a research association there.
 */
export const FILED_UNDER = optionList('filedUnder', [
  ['11', 'Section 139(1): on or before the due date', 'धारा 139(1): नियत तारीख को या उससे पहले'],
  ['12', 'Section 139(4): after the due date', 'धारा 139(4): नियत तारीख के बाद'],
  ['17', 'Section 139(5): revised return', 'धारा 139(5): संशोधित विवरणी'],
  ['20', 'Section 119(2)(b): after condonation of delay', 'धारा 119(2)(ख): विलंब की माफी के बाद'],
  ['18', 'Section 139(9): answer to a notice of defects', 'धारा 139(9): त्रुटि के नोटिस के उत्तर में'],
  [
    '13',
    'Section 142(1): answer to a notice, where no return was filed',
    'धारा 142(1): नोटिस के उत्तर में, जहाँ कोई विवरणी दाखिल नहीं हुई',
  ],
  ['14', 'Section 148: answer to a notice of reassessment', 'धारा 148: पुनर्निर्धारण के नोटिस के उत्तर में'],
  [
    '16',
    'Section 153C: answer to a notice after a search of another person',
    'धारा 153ग: अन्य व्यक्ति की तलाशी के बाद दिए गए नोटिस के उत्तर में',
  ],
  ['15', 'Section 153A: answer to a notice after a search', 'धारा 153क: तलाशी के बाद दिए गए नोटिस के उत्तर में'],
  ['21', 'Section 139(8A): updated return', 'धारा 139(8क): अद्यतन विवरणी'],
]);
/**
 * Names eight of the ten codes. The other two, 14 for section 148 and 16 for section 153C, have no
 * name here and occur in `NOTICE_SECTIONS` as bare codes. Code 18 also answers a notice, but one
 * about defects in a return already filed, so it is not among the notice sections; a test for
 * notices in general would have to add it.
 */
export const FILING_SECTION = {
  inTime: '11',
  late: '12',
  noticeToFile: '13',
  searched: '15',
  revised: '17',
  defective: '18',
  condoned: '20',
  updated: '21',
} as const;
/** Returns that answer a notice under section 142(1), 148, 153A or 153C. */
export const NOTICE_SECTIONS = ['13', '14', '15', '16'] as const;

/**
 * Sets the two exemptions for institutions financed by the Government, 23CIIIAB and 23CIIIAC,
 * apart from the rows for other schools and hospitals, with which they share the words of `SCHOOL`
 * and `HOSPITAL`. The Hindi words stand beside the English one so that either language finds them.
 */
const BY_GOVERNMENT = 'aided सरकारी सहायता प्राप्त अनुदानित';

/**
 * Search words for users who know only the sub-section of section 139 from the acknowledgement of an earlier return.
 */
const BY_4A = '139(4A) 139(4क)';
/**
 * Has the sub-section in both scripts, because the Hindi labels write 4C as 4ग. Rows whose
 * organisations may file under this sub-section include it, alone or before their other words. The
 * electoral trust has `BY_4A` instead, and the political party has 4B written directly in its row.
 */
const BY_4C = '139(4C) 139(4ग)';
/**
 * Stands beside `BY_4C` in two rows, the approved educational institution (23CVI) and the research
 * association (21), because a return of either may have been furnished under one sub-section or
 * the other.
 */
const BY_4D = '139(4D) 139(4घ)';

/**
 * The first array holds the exemptions. The second holds two prompts for users who may not find
 * their row: one leads those registered under section 12A or 12AB to section 11, and so repeats
 * its code, and the other offers questions. Some codes cover several clauses: 23CI stands for (i)
 * to (iiiaaaa), 23BBE for (23BBC) to (23BBH), and 26B for (26B) to (27), so a clause cannot be
 * read from the code alone. 23CIIIAD and 23CIIIAE take their limit of receipts from the same
 * value, in both languages.
 */
export const EXEMPTIONS = optionList(
  'exemptions',
  [
    [
      '11',
      `Section 11: charitable or religious trust whose registration under 12A, 12AA or 12AB covers AY ${assessmentYear}`,
      `धारा 11: पूर्त या धार्मिक न्यास, जिसका 12क, 12कक या 12कख के अधीन पंजीकरण निर्धारण वर्ष ${assessmentYear} के लिए है`,
      BY_4A,
    ],
    ['13A', 'Section 13A: political party', 'धारा 13क: राजनीतिक दल', '139(4B) 139(4ख) पार्टी राजनैतिक दल'],
    ['13B', 'Section 13B: electoral trust', 'धारा 13ख: निर्वाचन न्यास', `${BY_4A} चुनावी ट्रस्ट`],
    [
      '23CIV',
      'Section 10(23C)(iv): approved fund or institution for charitable purposes',
      'धारा 10(23ग)(iv): पूर्त प्रयोजनों के लिए अनुमोदित निधि या संस्था',
      `${BY_4C} ${SOCIETY}`,
    ],
    [
      '23CV',
      'Section 10(23C)(v): approved trust or institution for religious purposes',
      'धारा 10(23ग)(v): धार्मिक प्रयोजनों के लिए अनुमोदित न्यास या संस्था',
      `${BY_4C} ${PLACE_OF_WORSHIP}`,
    ],
    [
      '23CVI',
      'Section 10(23C)(vi): approved university or other educational institution',
      'धारा 10(23ग)(vi): अनुमोदित विश्वविद्यालय या अन्य शैक्षणिक संस्था',
      `${BY_4C} ${BY_4D} ${PRIVATE_SCHOOL}`,
    ],
    [
      '23CVIA',
      'Section 10(23C)(via): approved hospital or other medical institution',
      'धारा 10(23ग)(viक): अनुमोदित अस्पताल या अन्य चिकित्सा संस्था',
      `${BY_4C} ${HOSPITAL}`,
    ],
    [
      '23CIIIAB',
      'Section 10(23C)(iiiab): educational institution financed by the Government',
      'धारा 10(23ग)(iiiकख): सरकार द्वारा वित्तपोषित शैक्षणिक संस्था',
      `${BY_4C} ${BY_GOVERNMENT} ${SCHOOL}`,
    ],
    [
      '23CIIIAC',
      'Section 10(23C)(iiiac): hospital financed by the Government',
      'धारा 10(23ग)(iiiकग): सरकार द्वारा वित्तपोषित अस्पताल',
      `${BY_4C} ${BY_GOVERNMENT} ${HOSPITAL}`,
    ],
    [
      '23CIIIAD',
      `Section 10(23C)(iiiad): school, college, university or the like, solely for education and not for profit, with receipts up to ${en(limits.receiptsOfSmallInstitutions)}`,
      `धारा 10(23ग)(iiiकघ): विद्यालय, महाविद्यालय, विश्वविद्यालय या ऐसी संस्था, केवल शिक्षा के लिए, लाभ के लिए नहीं, ${hi(limits.receiptsOfSmallInstitutions)} तक की प्राप्तियाँ`,
      `${BY_4C} ${PRIVATE_SCHOOL} small छोटा`,
    ],
    [
      '23CIIIAE',
      `Section 10(23C)(iiiae): hospital or the like, solely philanthropic and not for profit, with receipts up to ${en(limits.receiptsOfSmallInstitutions)}`,
      `धारा 10(23ग)(iiiकङ): अस्पताल या ऐसी संस्था, केवल परोपकार के लिए, लाभ के लिए नहीं, ${hi(limits.receiptsOfSmallInstitutions)} तक की प्राप्तियाँ`,
      `${BY_4C} ${HOSPITAL} small छोटा`,
    ],
    [
      '23CI',
      'Section 10(23C)(i) to (iiiaaaa): relief fund of the Prime Minister, a Chief Minister or the like',
      'धारा 10(23ग)(i) से (iiiकककक): प्रधानमंत्री, मुख्यमंत्री का राहत कोष या ऐसी अन्य निधि',
    ],
    [
      '20',
      'Section 10(20): local authority (panchayat, municipality, district or cantonment board)',
      'धारा 10(20): स्थानीय प्राधिकारी (पंचायत, नगरपालिका, ज़िला या छावनी बोर्ड)',
      'municipality municipal corporation gram panchayat nagar palika zila zilla parishad नगरपालिका नगर निगम ग्राम पंचायत जिला परिषद',
    ],
    [
      '21',
      'Section 10(21): research association',
      'धारा 10(21): अनुसंधान संगम',
      `${BY_4C} ${BY_4D} institute संस्थान`,
    ],
    ['22B', 'Section 10(22B): news agency', 'धारा 10(22ख): समाचार एजेंसी'],
    [
      '23A',
      'Section 10(23A): approved professional association',
      'धारा 10(23क): अनुमोदित वृत्तिक संगम',
      `${BY_4C} ${PROFESSION}`,
    ],
    ['23AA', 'Section 10(23AA): regimental fund', 'धारा 10(23कक): रेजिमेंटल निधि'],
    [
      '23AAA',
      'Section 10(23AAA): fund for the welfare of employees',
      'धारा 10(23ककक): कर्मचारी कल्याण निधि',
      BY_4C,
    ],
    ['23AAB', 'Section 10(23AAB): pension fund of an insurer', 'धारा 10(23ककख): बीमाकर्ता की पेंशन निधि'],
    [
      '23B',
      'Section 10(23B): approved institution for khadi or village industries',
      'धारा 10(23ख): अनुमोदित खादी या ग्रामोद्योग संस्था',
      `${BY_4C} khadi gramodyog samiti sangh society समिति संघ सोसाइटी`,
    ],
    [
      '23BB',
      'Section 10(23BB): khadi and village industries board of a State',
      'धारा 10(23खख): राज्य का खादी और ग्रामोद्योग बोर्ड',
    ],
    [
      '23BBA',
      'Section 10(23BBA): statutory body that administers public religious or charitable trusts',
      'धारा 10(23खखक): सार्वजनिक धार्मिक या पूर्त न्यासों का प्रशासन करने वाला कानूनी निकाय',
      'administration',
    ],
    [
      '23BBE',
      'Section 10(23BBC) to (23BBH): SAARC Fund, IRDAI, CERC or Prasar Bharati',
      'धारा 10(23खखग) से (23खखज): सार्क कोष, आईआरडीएआई, सीईआरसी या प्रसार भारती',
      'regulator public broadcaster विनियामक लोक प्रसारक',
    ],
    ['23D', 'Section 10(23D): mutual fund', 'धारा 10(23घ): पारस्परिक निधि', `${BY_4C} म्यूचुअल फंड`],
    ['23DA', 'Section 10(23DA): securitisation trust', 'धारा 10(23घक): प्रतिभूतिकरण न्यास', BY_4C],
    [
      '23EA',
      'Section 10(23EA): investor protection fund of a stock exchange',
      'धारा 10(23ङक): स्टॉक एक्सचेंज की विनिधानकर्ता संरक्षण निधि',
    ],
    [
      '23EB',
      'Section 10(23EB): Credit Guarantee Fund Trust for Small Industries',
      'धारा 10(23ङख): लघु उद्योग प्रत्यय गारंटी निधि न्यास',
    ],
    [
      '23EC',
      'Section 10(23EC): investor protection fund of a commodity exchange',
      'धारा 10(23ङग): कमोडिटी एक्सचेंज की विनिधानकर्ता संरक्षण निधि',
      BY_4C,
    ],
    [
      '23ED',
      'Section 10(23ED): investor protection fund of a depository',
      'धारा 10(23ङघ): निक्षेपागार की विनिधानकर्ता संरक्षण निधि',
      BY_4C,
    ],
    [
      '23EE',
      'Section 10(23EE): Core Settlement Guarantee Fund',
      'धारा 10(23ङङ): मूल निपटान गारंटी निधि',
      BY_4C,
    ],
    [
      '23FB',
      'Section 10(23FB): venture capital fund',
      'धारा 10(23चख): जोखिम पूंजी निधि',
      `${BY_4C} वेंचर कैपिटल फंड`,
    ],
    [
      '24',
      'Section 10(24): trade union under the Trade Unions Act, or union of such unions',
      'धारा 10(24): व्यवसाय संघ अधिनियम के अधीन व्यवसाय संघ, या ऐसे संघों का संघ',
      `${BY_4C} ${WORKERS}`,
    ],
    [
      '25',
      'Section 10(25): recognised or statutory provident fund, approved superannuation or gratuity fund',
      'धारा 10(25): मान्यताप्राप्त या कानूनी भविष्य निधि, अनुमोदित अधिवर्षिता या उपदान निधि',
      'employees staff EPF PF gratuity कर्मचारी पीएफ ग्रेच्युटी पेंशन',
    ],
    [
      '25A',
      "Section 10(25A): Employees' State Insurance Fund",
      'धारा 10(25क): कर्मचारी राज्य बीमा निधि',
      'ESI ईएसआई',
    ],
    [
      '26AAB',
      'Section 10(26AAB): agricultural produce market committee',
      'धारा 10(26ककख): कृषि उपज मंडी समिति',
      'APMC mandi samiti',
    ],
    [
      '26B',
      'Section 10(26B) to (27): statutory corporation or Government-financed body for weaker sections or former soldiers',
      'धारा 10(26ख) से (27): कमज़ोर वर्गों या भूतपूर्व सैनिकों के लिए कानूनी निगम या सरकार द्वारा वित्तपोषित निकाय',
      'society सोसाइटी',
    ],
    ['29A', 'Section 10(29A): commodity board', 'धारा 10(29क): जिंस बोर्ड (कॉफ़ी, चाय, रबड़ आदि)', BY_4C],
    ['42', 'Section 10(42): body under a treaty', 'धारा 10(42): संधि के अधीन निकाय'],
    ['44', 'Section 10(44): New Pension System Trust', 'धारा 10(44): नई पेंशन प्रणाली न्यास', 'NPS एनपीएस पेंशन'],
    [
      '46',
      'Section 10(46): notified body, authority, board, trust or commission',
      'धारा 10(46): अधिसूचित निकाय, प्राधिकरण, बोर्ड, न्यास या आयोग',
      `${BY_4C} development authority विकास प्राधिकरण`,
    ],
    [
      '46A',
      'Section 10(46A): notified statutory body for housing, planning or regulation',
      'धारा 10(46क): आवास, योजना या विनियमन के लिए अधिसूचित कानूनी निकाय',
      'development authority housing board विकास प्राधिकरण',
    ],
    ['46B', 'Section 10(46B): credit guarantee fund', 'धारा 10(46ख): प्रत्यय गारंटी निधि'],
    ['47', 'Section 10(47): infrastructure debt fund', 'धारा 10(47): अवसंरचना ऋण निधि', BY_4C],
    [
      'NONE',
      'None: the income is taxed (whoever can never claim one files ITR-5 or ITR-6)',
      'कोई नहीं: आय पर कर लगता है (जिसे किसी भी वर्ष छूट नहीं मिल सकती, वह आईटीआर-5 या आईटीआर-6 भरता है)',
    ],
  ],
  [
    [
      '11',
      'Registered under section 12A or 12AB? Then section 11',
      'धारा 12क या 12कख के अधीन पंजीकृत? तो धारा 11',
      FUND_PARTY_OR_AUTHORITY,
    ],
    ['', 'Not sure? Let the questions help you to choose', 'निश्चित नहीं? प्रश्नों की सहायता से चुनें'],
  ],
);
/**
 * Only codes that are needed by name stand here. Take care with `creditGuaranteeFund`: it is 23EB,
 * the trust for small industries, and not 46B, whose label is also "credit guarantee fund". A rule
 * for section 10(46B) cannot use this name.
 */
export const EXEMPTION = {
  researchAssociation: '21',
  newsAgency: '22B',
  professionalAssociation: '23A',
  creditGuaranteeFund: '23EB',
  ventureCapitalFund: '23FB',
  tradeUnion: '24',
} as const;
/**
 * Derived from the list, so adding or removing a row changes the type as well. It includes NONE,
 * so a value of this type does not prove that the income is exempt; code that needs a real
 * exemption must test for NONE first.
 */
export type Exemption = CodeOf<typeof EXEMPTIONS>;

/**
 * The common exemptions of trusts, schools, hospitals and parties. The full list is offered in the general information.
 */
export const MAIN_EXEMPTIONS = optionList(
  'mainExemptions',
  EXEMPTIONS.options.filter(([code]) =>
    ['11', '23CIV', '23CV', '23CVI', '23CVIA', '23CIIIAD', '23CIIIAE', '13A', '13B', 'NONE'].includes(code),
  ),
);

/**
 * Registration under section 12A is open to charities, schools, hospitals and places of worship
 * alike, so its row must be found by the words of them all. The groups overlap: each of the four
 * contains `BODY`, so its words occur four times in this string. Nothing here removes the
 * repetitions.
 */
const TRUST = `12A 12AA 12AB 12क 12कक 12कख ${SOCIETY} ${PRIVATE_SCHOOL} ${HOSPITAL} ${PLACE_OF_WORSHIP}`;

/** Sections of the Income-tax Act under which an organisation can be registered, approved or notified. */
export const REGISTRATIONS = optionList('registrations', [
  ['I', 'Section 12A, 12AA or 12AB', 'धारा 12क, 12कक या 12कख', TRUST],
  ['II', 'Section 10(23C)(iv)', 'धारा 10(23ग)(iv)', SOCIETY],
  ['III', 'Section 10(23C)(v)', 'धारा 10(23ग)(v)', PLACE_OF_WORSHIP],
  ['IV', 'Section 10(23C)(vi)', 'धारा 10(23ग)(vi)', PRIVATE_SCHOOL],
  ['V', 'Section 10(23C)(via)', 'धारा 10(23ग)(viक)', HOSPITAL],
  ['VI', 'Section 35(1), for research', 'धारा 35(1), अनुसंधान के लिए'],
  ['VII', 'Section 80G, for donations', 'धारा 80छ, संदान के लिए'],
  ['VIII', 'Section 10(23AAA)', 'धारा 10(23ककक)'],
  ['IX', 'Section 13B, electoral trust', 'धारा 13ख, निर्वाचन न्यास'],
  ['XI', 'Section 10(23EC)', 'धारा 10(23ङग)'],
  ['XII', 'Section 10(46)', 'धारा 10(46)'],
  ['XIII', 'Section 10(46A)', 'धारा 10(46क)'],
  ['X', 'Another clause of section 10', 'धारा 10 का अन्य खंड'],
]);
/**
 * The Roman numerals are codes of this list, not clauses of the Act, and the two are easily
 * confused: IV is section 10(23C)(vi), while section 10(23C)(iv) is II. X, for any other clause of
 * section 10, stands last in the list, after XIII, so the rows are not in numerical order. The
 * names cover nine of the thirteen codes; VII, VIII, IX and X have none. The first five are the
 * same codes that `TRUST_REGISTRATIONS` holds.
 */
export const REGISTRATION = {
  section12AB: 'I',
  clause23CIV: 'II',
  clause23CV: 'III',
  clause23CVI: 'IV',
  clause23CVIA: 'V',
  research: 'VI',
  clause23EC: 'XI',
  clause46: 'XII',
  clause46A: 'XIII',
} as const;
/** Registration under section 12AB, or approval under section 10(23C). */
export const TRUST_REGISTRATIONS = ['I', 'II', 'III', 'IV', 'V'] as const;
