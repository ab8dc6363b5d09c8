import { amount, choice, date, entity, shown, table, text, yesNo, type OptionList } from '../../define';
import { AADHAAR, PAN, UDIN } from '../../formats';

const PLACE = 'ITRForm7.PartAGen2';

const AUDITED_SECTION: OptionList = {
  name: 'audited-section-16',
  options: [
    ['44AB', 'Section 44AB (business or profession)', 'धारा 44कख (कारबार या वृत्ति)'],
    ['12A1B', 'Section 12A(1)(b) (trust or institution)', 'धारा 12क(1)(ख) (न्यास या संस्था)'],
    ['23CIV', 'Section 10(23C)(iv)', 'धारा 10(23ग)(iv)'],
    ['23CV', 'Section 10(23C)(v)', 'धारा 10(23ग)(v)'],
    ['23CVI', 'Section 10(23C)(vi)', 'धारा 10(23ग)(vi)'],
    ['23CVIA', 'Section 10(23C)(via)', 'धारा 10(23ग)(viक)'],
    ['13A', 'Section 13A (political party)', 'धारा 13क (राजनीतिक दल)'],
    ['13B', 'Section 13B (electoral trust)', 'धारा 13ख (निर्वाचन न्यास)'],
    ['35', 'Section 35(1) (research association)', 'धारा 35(1) (अनुसंधान संगम)'],
    [
      '92E',
      'Section 92E (international or specified domestic transactions)',
      'धारा 92ङ (अंतरराष्ट्रीय या विनिर्दिष्ट देशी संव्यवहार)',
    ],
    ['OTH', 'Other section', 'अन्य धारा'],
  ],
};

const AUDITED_ACT: OptionList = {
  name: 'audited-act-16',
  options: [
    ['1', 'Companies Act, 2013', 'कंपनी अधिनियम, 2013'],
    [
      '2',
      'Societies Registration Act, 1860, or the corresponding law of a State',
      'सोसाइटी रजिस्ट्रीकरण अधिनियम, 1860 या राज्य की तत्स्थानी विधि',
    ],
    ['3', 'Public Trusts Act of a State', 'राज्य का लोक न्यास अधिनियम'],
    ['4', 'Co-operative Societies Act', 'सहकारी सोसाइटी अधिनियम'],
    ['5', 'Foreign Contribution (Regulation) Act, 2010', 'विदेशी अभिदाय (विनियमन) अधिनियम, 2010'],
    ['6', 'Securities and Exchange Board of India Act, 1992', 'भारतीय प्रतिभूति और विनिमय बोर्ड अधिनियम, 1992'],
    [
      '7',
      "Comptroller and Auditor-General's (Duties, Powers and Conditions of Service) Act, 1971",
      'नियंत्रक-महालेखापरीक्षक (कर्तव्य, शक्तियां और सेवा की शर्तें) अधिनियम, 1971',
    ],
    ['8', 'Trade Unions Act, 1926', 'व्यवसाय संघ अधिनियम, 1926'],
    ['9', 'Other Act', 'अन्य अधिनियम'],
  ],
};

export const AuditDetails = table('AuditDetails', `${PLACE}.AuditDetails`, {
  AuditedSection: choice(
    'Section under which you are liable for audit',
    'धारा जिसके अधीन संगठन लेखापरीक्षा के लिए दायी है',
    AUDITED_SECTION,
  ),
  OtherSectionDesc: text('Other section, please specify', 'अन्य धारा, कृपया बताएँ', { length: 125 }),
  DispDateOfAudit: shown('DateOfAudit'),
  DateOfAudit: date('Date of audit', 'लेखापरीक्षा की तारीख'),
  AuditFlag: yesNo(
    'Have the accounts been audited by an accountant?',
    'क्या लेखापाल द्वारा लेखाओं की लेखापरीक्षा हुई है?',
    { key: 'AuditFlag' },
  ),
  AuditorName: text(
    'Name of the auditor signing the audit report',
    'लेखापरीक्षा रिपोर्ट पर हस्ताक्षर करने वाले लेखापरीक्षक का नाम',
    { length: 125 },
  ),
  AuditorMemNo: text('Membership No. of the auditor', 'लेखापरीक्षक की सदस्यता संख्या', { length: 125 }),
  AudFrmName: text('Name of the auditor (proprietorship / firm)', 'लेखापरीक्षक का नाम (एकल स्वामित्व या फर्म)', {
    length: 125,
  }),
  AudFrmPAN: text('PAN of the auditor (proprietorship / firm)', 'लेखापरीक्षक का पैन (एकल स्वामित्व या फर्म)', {
    format: PAN,
  }),
  AudFrmAadhaar: text('Aadhaar No. of the auditor (proprietorship)', 'लेखापरीक्षक की आधार संख्या (एकल स्वामित्व)', {
    format: AADHAAR,
  }),
  DispAuditDate: shown('AuditDate'),
  AuditDate: date('Date of the audit report', 'लेखापरीक्षा रिपोर्ट की तारीख'),
  DispAuditReportFurnishDate: shown('AuditReportFurnishDate'),
  AuditReportFurnishDate: date('Date of furnishing the audit report', 'लेखापरीक्षा रिपोर्ट प्रस्तुत करने की तारीख'),
  AckNumAudtRpt: text('Acknowledgement number of the audit report', 'लेखापरीक्षा रिपोर्ट की पावती संख्या', {
    length: 125,
  }),
  UDIN: text('UDIN', 'यूडीआईएन', { format: UDIN }),
});

export const LiableAnyOthThnINTActDetails = table(
  'LiableAnyOthThnINTActDetails',
  `${PLACE}.LiableAnyOthThnINTActDetails`,
  {
    AuditedAct: choice('Act', 'अधिनियम', AUDITED_ACT),
    AuditedSection: text('Section', 'धारा', { length: 125 }),
    DispDateOfAudit: shown('DateOfAudit'),
    DateOfAudit: date('Date of audit report', 'लेखापरीक्षा रिपोर्ट की तारीख'),
    AuditedActOther: amount('Other Act, please specify', 'अन्य अधिनियम, कृपया बताएँ'),
  },
);

export const Questions = entity('', PLACE, {
  ChangeInActivitiesDuringYr: yesNo(
    'Is there any change in the objects / activities during the year on the basis of which approval / registration was granted?',
    'क्या वर्ष में उन उद्देश्यों या क्रियाकलापों में कोई परिवर्तन हुआ जिनके आधार पर अनुमोदन या पंजीकरण दिया गया था?',
  ),
  FreshRegSec12A: yesNo(
    'Has an application for fresh registration been made in the prescribed form and manner within thirty days of the change?',
    'क्या परिवर्तन के तीस दिन के भीतर विहित प्रपत्र और रीति में नए पंजीकरण के लिए आवेदन किया गया?',
  ),
  FreshRegGrantedUs12AA: yesNo(
    'Has fresh registration been granted under section 12AB?',
    'क्या धारा 12कख के अधीन नया पंजीकरण दिया गया?',
  ),
  FirstReturnFlag: yesNo('Is this your first return?', 'क्या यह संगठन की पहली विवरणी है?'),
  SecPrivisoSec10of23COr130f10Flag: yesNo(
    'Are the provisions of the twenty-second proviso to section 10(23C) or of section 13(10) applicable?',
    'क्या धारा 10(23ग) के बाईसवें परंतुक या धारा 13(10) के उपबंध लागू हैं?',
  ),
  Clause15Sec2ProvisioFlag: yesNo(
    'The proviso to clause (15) of section 2 is applicable',
    'धारा 2 के खंड (15) का परंतुक लागू है',
  ),
  SubClauseiSec12AViolateFlag: yesNo(
    'The condition on books of account is violated: clause (a) of the tenth proviso to section 10(23C) / section 12A(1)(b)(i)',
    'लेखा बहियों की शर्त का उल्लंघन हुआ: धारा 10(23ग) के दसवें परंतुक का खंड (क) या धारा 12क(1)(ख)(i)',
  ),
  SubClauseiiSec12AViolateFlag: yesNo(
    'The condition on audit is violated: clause (b) of the tenth proviso to section 10(23C) / section 12A(1)(b)(ii)',
    'लेखापरीक्षा की शर्त का उल्लंघन हुआ: धारा 10(23ग) के दसवें परंतुक का खंड (ख) या धारा 12क(1)(ख)(ii)',
  ),
  SubSec1Sec12AViolateFlag: yesNo(
    'The condition on furnishing the return in time is violated: twentieth proviso to section 10(23C) / section 12A(1)(ba)',
    'विवरणी समय पर प्रस्तुत करने की शर्त का उल्लंघन हुआ: धारा 10(23ग) का बीसवाँ परंतुक या धारा 12क(1)(खक)',
  ),
  LiableSec44ABflg: yesNo(
    'Are you liable for audit under the Income-tax Act?',
    'क्या संगठन आयकर अधिनियम के अधीन लेखापरीक्षा के लिए दायी है?',
  ),
  LiableAnyOthThnINTActflg: yesNo(
    'Are you liable for audit under any Act other than the Income-tax Act?',
    'क्या संगठन आयकर अधिनियम से भिन्न किसी अधिनियम के अधीन लेखापरीक्षा के लिए दायी है?',
  ),
});

export const OtherDetailsFor7 = entity('OtherDetailsFor7', `${PLACE}.OtherDetailsFor7`, {
  DispDateOfChange: shown('DateOfChange'),
  DateOfChange: date('Date of such change', 'परिवर्तन की तारीख'),
  DispDateOfFreshReg: shown('DateOfFreshReg'),
  DateOfFreshReg: date('Date of such fresh registration', 'नए पंजीकरण की तारीख'),
  Clause15Sec2ProvisioFlag: amount('copy', 'धारा 2 के खंड (15) का परंतुक लागू है'),
  SubClauseiSec12AViolateFlag: amount(
    'copy',
    'लेखा बहियों की शर्त का उल्लंघन हुआ: धारा 10(23ग) के दसवें परंतुक का खंड (क) या धारा 12क(1)(ख)(i)',
  ),
  SubClauseiiSec12AViolateFlag: amount(
    'copy',
    'लेखापरीक्षा की शर्त का उल्लंघन हुआ: धारा 10(23ग) के दसवें परंतुक का खंड (ख) या धारा 12क(1)(ख)(ii)',
  ),
  SubSec1Sec12AViolateFlag: amount(
    'copy',
    'विवरणी समय पर प्रस्तुत करने की शर्त का उल्लंघन हुआ: धारा 10(23ग) का बीसवाँ परंतुक या धारा 12क(1)(खक)',
  ),
});
