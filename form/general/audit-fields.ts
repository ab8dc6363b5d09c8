/*
 * Holds the questions on registration, exemption and the duty to be audited, and the tables that
 * take the audits themselves. The answers and rows are checked in audit-rules, and DueDate asks
 * two of the questions a second time. Amounts, days and percentages come from law/year, so the
 * texts follow when the figures there change. The texts are put together while the module loads,
 * so constants such as withoutAudit and canBeWrittenUp have to stand above the entities that use
 * them. withoutAudit reads the first slab and thus depends on the order of the slabs.
 */
import { days, limits, portions, previousYear, rates, terms } from '../../law/year';
import {
  choice,
  date,
  en,
  entity,
  hi,
  oneOf,
  shown,
  table,
  text,
  yesNo,
  type Field,
  type Text,
} from '../define';
import { AADHAAR, MEMBERSHIP, PAN, RECEIPT, UDIN } from '../formats';
import { AUDITED_ACTS, AUDITED_SECTIONS, REPORTS } from '../options/audits';

/**
 * Both tables and OtherDetailsFor7 add their own name to this path, while AuditQuestions stands at
 * the path itself, as Activities does in activity-fields. A key added to AuditQuestions should
 * therefore not occur in Activities. OtherDetailsFor7 can repeat keys, since its path is one level
 * deeper.
 */
const PLACE = 'ITRForm7.PartAGen2';

/**
 * Above this income, a trust or institution has to keep the books of rule 17AA and be audited (section 12A(1)(b), tenth
 * proviso to 10(23C)).
 */
export const withoutAudit = rates.slabs[0].above;

/**
 * A piece of a sentence, without capital or full stop, to be put into a longer text. The words for
 * "by" are part of it because they stand before the day in English and after it in Hindi, so the
 * surrounding text must not add them again. Both days are given because a report under section 92E
 * has its own last day.
 */
export const untilLastDay: Text = [
  `by ${en(days.auditReports)} (${en(days.auditReportsUs92E)} where section 92E applies)`,
  `${hi(days.auditReports)} तक (धारा 92ङ लागू हो तो ${hi(days.auditReportsUs92E)} तक)`,
];

/**
 * The books that rule 17AA requires. Since the rule sets no date for writing them, missing ones can still be written up
 * before the audit.
 */
export const books: Text = [
  'cash book, ledger, journal, bills, receipts, and records of donations, spending, assets and loans',
  'रोकड़ बही, खाता बही (लेजर), जर्नल, बिल, रसीदें, और संदान, खर्च, आस्तियों और ऋणों के अभिलेख',
];
/**
 * Unlike the list in `books`, this is a whole sentence with its full stop, so it can stand between
 * others. The help on books of account adds "If you do that, answer No" right after it, so it has
 * to keep naming something the reader can do. It speaks of the ledger and journal alone, since
 * they are derived from the cash book and the vouchers, which must exist.
 */
export const canBeWrittenUp: Text = [
  'A missing ledger or journal can still be written up from the cash book and the vouchers before the audit.',
  'जो खाता बही या जर्नल न हो, वह लेखापरीक्षा से पहले रोकड़ बही और वाउचरों से अब भी लिखी जा सकती है।',
];

/**
 * The flag on section 13(10) says that the exemption is lost, and the four flags after it say why:
 * trade above the limit, books, audit report or return. The help of the first names the same four
 * reasons, so a change to one belongs in both. Yes about the audit report also means that
 * isFurnished in audit-rules no longer demands the furnishing date and acknowledgement number. The
 * limits are worded as "exceeds": at an income of exactly withoutAudit, books and an audit are not
 * yet needed.
 */
export const AuditQuestions = entity('', PLACE, {
  ChangeInActivitiesDuringYr: yesNo(
    `Did the objects or activities on which the registration or approval rests change in ${previousYear}?`,
    `क्या ${previousYear} में वे उद्देश्य या क्रियाकलाप बदले जिन पर पंजीकरण या अनुमोदन आधारित है?`,
  ),
  FreshRegSec12A: yesNo(
    `Was fresh registration applied for within ${terms.daysToRegisterAnew} days of the change?`,
    `क्या परिवर्तन के ${terms.daysToRegisterAnew} दिन के भीतर नए पंजीकरण के लिए आवेदन किया गया?`,
  ),
  FreshRegGrantedUs12AA: yesNo(
    'Has fresh registration been granted under section 12AB?',
    'क्या धारा 12कख के अधीन नया पंजीकरण दिया गया?',
  ),
  FirstReturnFlag: yesNo("Is this the organisation's first return?", 'क्या यह संगठन की पहली विवरणी है?'),
  SecPrivisoSec10of23COr130f10Flag: yesNo(
    'Is income computed under section 13(10) or the twenty-second proviso to section 10(23C)?',
    'क्या आय की संगणना धारा 13(10) या धारा 10(23ग) के बाईसवें परंतुक के अधीन होती है?',
    {
      help: [
        `Answer No unless the exemption of the year is lost, for example because a needed audit report came late and the delay was not condoned. Books and an audit are needed only if the income before the exemption exceeds ${en(withoutAudit)}. The exemption is also lost if needed books are missing, if no return was filed by ${en(days.lastForLateAndRevised)} and the delay was not condoned, or if general public utility is pursued and trade brings more than ${portions.commercialReceipts}% of all receipts.`,
        `"हाँ" तभी चुनें जब वर्ष की छूट नहीं मिलती, जैसे जब आवश्यक लेखापरीक्षा रिपोर्ट देर से आई और विलंब की माफी नहीं मिली, अन्यथा "नहीं"। लेखा बहियाँ और लेखापरीक्षा तभी आवश्यक हैं जब छूट से पहले की आय ${hi(withoutAudit)} से अधिक हो। छूट तब भी नहीं मिलती जब आवश्यक लेखा बहियाँ न हों, जब ${hi(days.lastForLateAndRevised)} तक कोई विवरणी दाखिल नहीं हुई और विलंब की माफी नहीं मिली, या जब संगठन सामान्य लोक उपयोगिता के लिए काम करे और कुल प्राप्तियों का ${portions.commercialReceipts} % से अधिक व्यापार से आए।`,
      ],
    },
  ),
  Clause15Sec2ProvisioFlag: yesNo(
    `Commercial receipts exceed ${portions.commercialReceipts}% of total receipts (proviso to section 2(15))`,
    `वाणिज्यिक प्राप्तियाँ कुल प्राप्तियों के ${portions.commercialReceipts} % से अधिक हैं (धारा 2(15) का परंतुक)`,
  ),
  SubClauseiSec12AViolateFlag: yesNo(
    'Books of account were needed, but not kept as prescribed (section 12A(1)(b)(i), tenth proviso to section 10(23C))',
    'लेखा बहियाँ आवश्यक थीं, पर विहित रूप में नहीं रखी गईं (धारा 12क(1)(ख)(i), धारा 10(23ग) का दसवाँ परंतुक)',
    {
      help: [
        `Rule 17AA: ${books[0]}. ${canBeWrittenUp[0]} If you do that, answer No.`,
        `नियम 17कक: ${books[1]}। ${canBeWrittenUp[1]} ऐसा करें, तो "नहीं" चुनें।`,
      ],
    },
  ),
  SubClauseiiSec12AViolateFlag: yesNo(
    'An audit report was due, but not furnished in time, nor was the delay condoned (section 12A(1)(b)(ii), tenth proviso to section 10(23C))',
    'लेखापरीक्षा रिपोर्ट आवश्यक थी, पर समय पर प्रस्तुत नहीं हुई, न विलंब की माफी मिली (धारा 12क(1)(ख)(ii), धारा 10(23ग) का दसवाँ परंतुक)',
  ),
  SubSec1Sec12AViolateFlag: yesNo(
    `No return was filed by ${en(days.lastForLateAndRevised)}, nor was the delay condoned (section 12A(1)(ba), twentieth proviso to section 10(23C))`,
    `${hi(days.lastForLateAndRevised)} तक कोई विवरणी दाखिल नहीं हुई, न विलंब की माफी मिली (धारा 12क(1)(खक), धारा 10(23ग) का बीसवाँ परंतुक)`,
  ),
  LiableSec44ABflg: yesNo(
    'Must the accounts be audited under the Income-tax Act?',
    'क्या आयकर अधिनियम के अधीन लेखापरीक्षा आवश्यक है?',
    {
      help: [
        `A trust or institution under section 11 or section 10(23C)(iv) to (via) answers Yes if its income before the exemption exceeds ${en(withoutAudit)}. It does so even if the exemption is lost. Its audit report is in Form 10B or 10BB. A taxed business answers Yes if its sales exceed ${en(limits.salesWithoutAudit)}, or ${en(limits.salesWithoutAuditNorCash)} if at most ${portions.cashOfBusiness}% is in cash. A research association (section 35(1)) always answers Yes, and so does whoever needs a report under section 92E. The due date of the return depends on your answer.`,
        `धारा 11 या धारा 10(23ग)(iv) से (viक) के न्यास या संस्था के लिए "हाँ" चुनें, यदि छूट से पहले की आय ${hi(withoutAudit)} से अधिक है। छूट न मिलने पर भी ऐसा ही करें। उसकी लेखापरीक्षा रिपोर्ट प्रपत्र 10ख या 10खख में होती है। कर योग्य कारबार के लिए "हाँ" तब चुनें जब बिक्री ${hi(limits.salesWithoutAudit)} से अधिक हो, या नकद ${portions.cashOfBusiness} % तक होने पर ${hi(limits.salesWithoutAuditNorCash)} से अधिक। अनुसंधान संगम (धारा 35(1)) के लिए सदा "हाँ" चुनें, और तब भी, जब धारा 92ङ की रिपोर्ट आवश्यक है। विवरणी की नियत तारीख आपके उत्तर पर निर्भर है।`,
      ],
    },
  ),
  LiableAnyOthThnINTActflg: yesNo(
    'Must the accounts be audited under any other Act?',
    'क्या किसी अन्य अधिनियम के अधीन लेखापरीक्षा आवश्यक है?',
    {
      help: [
        'Answer Yes if, for example, the Trade Unions Act, the Waqf Act, or the Public Trusts Act or Societies Registration Act of your State, asks for an audit. The due date depends on this, too.',
        '"हाँ" चुनें, यदि व्यवसाय संघ अधिनियम, वक्फ अधिनियम, या राज्य के लोक न्यास अधिनियम या सोसाइटी रजिस्ट्रीकरण अधिनियम जैसे किसी अधिनियम के अधीन लेखापरीक्षा आवश्यक है। विवरणी की नियत तारीख इस पर भी निर्भर है।',
      ],
    },
  ),
});

/** Returns a second field for a question about audits, shown beside the due date that depends on the answer. */
const asked = ({ label: [english, hindi], help, key }: Field) =>
  yesNo(english, hindi, { help, sameAs: key, forFilling: true });
/**
 * `asked` takes label and help from the original question, so its wording is kept in one place,
 * and passes the original's key as sameAs to tie the two together. Other options of the original
 * are not carried over; one that matters here too has to be added in `asked`. AuditQuestions must
 * be defined before this, since its fields are read at once.
 */
export const DueDate = entity('DueDate', false, {
  IsAudited: asked(AuditQuestions.LiableSec44ABflg),
  IsAuditedElsewhere: asked(AuditQuestions.LiableAnyOthThnINTActflg),
});

/**
 * The four flags have the same keys as their counterparts in AuditQuestions, and only the labels
 * are shorter. Tests such as isFurnished and isBrokenBelowShare read the flags of AuditQuestions,
 * not these. Each `shown` repeats the key of the date after it, so renaming a date means changing
 * that string as well.
 */
export const OtherDetailsFor7 = entity('OtherDetailsFor7', `${PLACE}.OtherDetailsFor7`, {
  DispDateOfChange: shown('DateOfChange'),
  DateOfChange: date('Date of the change', 'परिवर्तन की तारीख'),
  DispDateOfFreshReg: shown('DateOfFreshReg'),
  DateOfFreshReg: date('Date of the fresh registration', 'नए पंजीकरण की तारीख', { until: 'today' }),
  // The form stores each of these answers twice: here and in `AuditQuestions`.
  Clause15Sec2ProvisioFlag: yesNo('Proviso to section 2(15)', 'धारा 2(15) का परंतुक'),
  SubClauseiSec12AViolateFlag: yesNo('Condition on books of account', 'लेखा बहियों की शर्त'),
  SubClauseiiSec12AViolateFlag: yesNo('Condition on audit', 'लेखापरीक्षा की शर्त'),
  SubSec1Sec12AViolateFlag: yesNo('Condition on the return', 'विवरणी की शर्त'),
});

/** Help text of the date of the audit. The date of the report is another one, which may be later. */
export const auditEnds: Text = [
  'When the audit was completed. The report can be signed later.',
  'जब लेखापरीक्षा पूरी हुई। रिपोर्ट पर हस्ताक्षर बाद में भी हो सकते हैं।',
];

/**
 * The audit report does not show these numbers, so the label says where to find the PAN. A star marks that one of the
 * two is required.
 */
export const numberOfAuditor = {
  AudFrmPAN: text('PAN of the audit firm, from its bill', 'लेखापरीक्षा फर्म का पैन, उसके बिल से', { format: PAN }),
  AudFrmAadhaar: text(
    'Aadhaar number of the proprietor, if there is no PAN',
    'स्वत्वधारी की आधार संख्या, यदि पैन न हो',
    { format: AADHAAR },
  ),
};

/**
 * One row is one audit. The section decides whether OtherSectionDesc is required, which is so for
 * OTH alone, and helps to decide about the furnishing date and acknowledgement number. Without a
 * Yes in AuditFlag, audit-rules demands neither auditor nor dates. The three dates mean the end of
 * the audit, the date of the report and its acceptance on the portal, and they have to follow in
 * that order. numberOfAuditor is spread in after the name of the firm to keep PAN and Aadhaar
 * number beside it. FormOfReport, though marked json: false, is needed for the warnings about
 * Forms 10B and 10BB.
 */
export const Audits = table('AuditDetails', `${PLACE}.AuditDetails`, {
  AuditedSection: choice(
    'Section under which audit is due',
    'धारा जिसके अधीन लेखापरीक्षा आवश्यक है',
    AUDITED_SECTIONS,
  ),
  OtherSectionDesc: text('Section of this audit', 'इस लेखापरीक्षा की धारा', { length: 75 }),
  DispDateOfAudit: shown('DateOfAudit'),
  DateOfAudit: date('Date of audit', 'लेखापरीक्षा की तारीख', { until: 'today', help: auditEnds }),
  AuditFlag: yesNo('Has an accountant audited the accounts?', 'क्या चार्टर्ड अकाउंटेंट ने लेखाओं की लेखापरीक्षा की है?', {
    key: 'AuditFlag',
  }),
  AuditorName: text('Auditor who signed the report', 'रिपोर्ट पर हस्ताक्षर करने वाला लेखापरीक्षक', { length: 125 }),
  AuditorMemNo: text('Membership number of the auditor', 'लेखापरीक्षक की सदस्यता संख्या', { format: MEMBERSHIP }),
  AudFrmName: text('Name of the audit firm', 'लेखापरीक्षा फर्म का नाम', { length: 125 }),
  ...numberOfAuditor,
  DispAuditDate: shown('AuditDate'),
  AuditDate: date('Date of the audit report', 'लेखापरीक्षा रिपोर्ट की तारीख', { until: 'today' }),
  DispAuditReportFurnishDate: shown('AuditReportFurnishDate'),
  AuditReportFurnishDate: date('Date on which the report was furnished', 'रिपोर्ट प्रस्तुत करने की तारीख', {
    until: 'today',
    help: ['When the organisation accepted it on the portal.', 'जब संगठन ने उसे पोर्टल पर स्वीकार किया।'],
  }),
  FormOfReport: oneOf('In which form was it furnished?', 'वह किस प्रपत्र में प्रस्तुत की गई?', REPORTS, {
    json: false,
  }),
  IsDelayCondoned: yesNo(
    'Was the delay condoned, or does this report only correct one that was furnished in time?',
    'क्या विलंब की माफी मिली, या यह रिपोर्ट समय पर प्रस्तुत रिपोर्ट को केवल सुधारती है?',
    {
      json: false,
      help: [
        `If you answer No, and the report was needed, the exemption is lost: answer Yes about section 13(10), and about the report there. It is needed only for section 11 and section 10(23C)(iv) to (via), and only if the income before the exemption exceeds ${en(withoutAudit)}. Condonation can still be asked for (section 119(2)(b)). A Form 10BB in place of the Form 10B that was due does not count as a report in time.`,
        `यदि आप "नहीं" चुनते हैं, और रिपोर्ट आवश्यक थी, तो छूट नहीं मिलती: धारा 13(10) के प्रश्न में और वहाँ रिपोर्ट के बारे में "हाँ" चुनें। वह केवल धारा 11 और धारा 10(23ग)(iv) से (viक) के लिए आवश्यक है, और तभी, जब छूट से पहले की आय ${hi(withoutAudit)} से अधिक हो। विलंब की माफी अब भी माँगी जा सकती है (धारा 119(2)(ख))। देय प्रपत्र 10ख के स्थान पर दिया गया प्रपत्र 10खख समय पर दी गई रिपोर्ट नहीं गिना जाता।`,
      ],
    },
  ),
  AckNumAudtRpt: text('Acknowledgement number of the report', 'रिपोर्ट की पावती संख्या', { format: RECEIPT }),
  UDIN: text('UDIN', 'यूडीआईएन', { format: UDIN }),
});

/**
 * DateOfAudit is the date of the report here, whereas the same key in Audits means the day on
 * which the audit ended. AuditedSection is free text, because the sections differ from Act to Act;
 * audit-rules proposes one for companies and trade unions, and NA serves where the report names
 * none. AuditedActOther is required only if the chosen Act is AUDITED_ACT.another.
 */
export const LiableAnyOthThnINTActDetails = table(
  'LiableAnyOthThnINTActDetails',
  `${PLACE}.LiableAnyOthThnINTActDetails`,
  {
    AuditedAct: choice('Act', 'अधिनियम', AUDITED_ACTS),
    AuditedSection: text('Section', 'धारा', {
      length: 75,
      help: [
        'The audit report names it, such as 33 of the Public Trusts Act of Maharashtra or Gujarat. If it names none, enter NA.',
        'लेखापरीक्षा रिपोर्ट में दी होती है, जैसे महाराष्ट्र या गुजरात के लोक न्यास अधिनियम की धारा 33। न दी हो, तो NA भरें।',
      ],
    }),
    DispDateOfAudit: shown('DateOfAudit'),
    DateOfAudit: date('Date of the audit report', 'लेखापरीक्षा रिपोर्ट की तारीख', { until: 'today' }),
    AuditedActOther: text('Name of the Act', 'अधिनियम का नाम', { length: 125 }),
  },
);
