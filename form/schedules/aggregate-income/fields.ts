import { days, firstIndexedYear, portions, previousYear } from '../../../law/year';
import { amount, anyRow, en, entity, hi, isNamed, table, text, yesNo, type Text } from '../../define';
import { noTrade } from '../../general/activity-fields';

const PLACE = 'ITRForm7.ScheduleAI';

export const ScheduleAI_OthersIncDtls = table(
  'ScheduleAI_OthersIncDtls',
  `${PLACE}.ScheduleAI_OthersIncDtls`,
  {
    OthNatOfInc: text('Nature', 'प्रकृति', { length: 50 }),
    OthAmount: amount('Amount', 'राशि'),
  },
);

const LOAN = '^(?!.*(interest|income|fee|charge|waive|ब्याज|आय|शुल्क)).*(loan|borrow|overdraft|ऋण|लोन|कर्ज|उधार)';
export const namesLoan = isNamed(ScheduleAI_OthersIncDtls.OthNatOfInc, LOAN);
export const hasLoanAsIncome = anyRow(ScheduleAI_OthersIncDtls, namesLoan);

const TAX_REFUND = '^(?!.*(interest|ब्याज|gst|property))(?=.*(refund|रिफंड|प्रतिदाय)).*(tax|tds|आयकर)';
export const namesTaxRefund = isNamed(ScheduleAI_OthersIncDtls.OthNatOfInc, TAX_REFUND);

const DEPOSIT =
  '^(?!.*(interest|forfeit|fixed|\\bfdr?\\b|ब्याज|ज़ब्त|जब्त|सावधि)).*((refundable|caution|security|entry|resident|tenant|student).*deposit|caution money|deposits?\\b.*(resident|tenant|student)|जमानत|कॉशन)';
/** A deposit that is to be given back. */
export const namesDeposit = isNamed(ScheduleAI_OthersIncDtls.OthNatOfInc, DEPOSIT);

/** The bank book shows what is left of it (section 198). */
const beforeTax: Text = ['With the tax that was deducted from it', 'उसमें से काटे गए कर सहित'];

const EARNED =
  'interest|dividend|\\brent|fee|charge|sale|gain|profit|grant|written|forfeit|ब्याज|लाभ|किराया|शुल्क|बिक्री|अनुदान';
const OWN_MONEY =
  '(transfer|withdr|drawn|taken).*(from|out of).*(fund|deposit|reserve|corpus|accumulat)|accumulated (income|fund)|(deposit|\\bfdr?\\b).*(matured|closed|encashed|withdrawn)|संचित (आय|निधि)|(निधि|जमा|कोष|आरक्षिति) से (अंतर|निकाल)';
/** Money of earlier years that was only moved or used, such as a transfer from a fund. */
export const namesOwnMoney = isNamed(
  ScheduleAI_OthersIncDtls.OthNatOfInc,
  `^(?!.*(${EARNED})).*(${OWN_MONEY})`,
);
export const namesIncome = isNamed(ScheduleAI_OthersIncDtls.OthNatOfInc, `${EARNED}|income|आय`);

const DONATION =
  '^(?!.*(interest|income|fee|sale|ब्याज|आय|शुल्क|बिक्री)).*(donation|\\bgrants?\\b|voluntary contribution|संदान|अनुदान|चंदा|स्वैच्छिक अंशदान)';
export const namesDonation = isNamed(ScheduleAI_OthersIncDtls.OthNatOfInc, DONATION);

export const ScheduleAI = entity('ScheduleAI', PLACE, {
  RecptMainObj: amount('Receipts from main objects', 'मुख्य उद्देश्यों से प्राप्तियाँ', {
    help: [
      `Such as members’ subscriptions, the fees of a school and its buses for ${previousYear}, and what a hospital and its own pharmacy took from patients. Enter them before tax deducted and scholarships set off, without fees that were waived; such scholarships belong in Schedule A, too. Donations and grants belong in Schedule VC, but what the Government or a company pays for work, such as for each person trained, belongs here, once it is due. Fees received for the next year belong to that year, unless the books are kept by the cash method.`,
      `जैसे सदस्यता शुल्क, ${previousYear} का विद्यालय शुल्क और बस शुल्क, और मरीज़ों से अस्पताल और उसकी अपनी फार्मेसी की प्राप्तियाँ। काटे गए कर और समायोजित छात्रवृत्तियाँ घटाए बिना भरें, पर माफ किए गए शुल्क के बिना; ऐसी छात्रवृत्तियाँ अनुसूची ए में भी आती हैं। संदान और अनुदान अनुसूची वीसी में आते हैं, पर सरकार या कंपनी काम के लिए जो देती है, जैसे प्रत्येक प्रशिक्षित व्यक्ति के लिए, वह देय होते ही यहाँ आता है। अगले वर्ष के लिए मिला शुल्क अगले वर्ष की आय है, जब तक कि लेखा पद्धति नकद न हो।`,
    ],
  }),
  /** Fees may come to the same amount as donations. */
  IsOtherMoney: yesNo(
    'Is line 1 other money than the same amount in Schedule VC?',
    'क्या पंक्ति 1 की राशि अनुसूची वीसी की उतनी ही राशि से भिन्न है?',
    { json: false },
  ),
  RecptsIncidentalObj: amount('Receipts from incidental objects', 'आनुषंगिक उद्देश्यों से प्राप्तियाँ', {
    help: [
      'Of a shop or other business only the profit (section 11(4)): its costs do not belong in Schedule A. One that does not serve the objects or has no books of its own belongs in Schedule BP, but school buses and a hospital’s own pharmacy in line 1. What stalls paid at a festival of the organisation belongs in line 1, too, and the costs of the festival in Schedule A. Also what sponsors paid for advertising.',
      'दुकान या अन्य कारबार का केवल लाभ (धारा 11(4)): उसकी लागत अनुसूची ए में नहीं आती। जो उद्देश्यों का आनुषंगिक नहीं है या जिसकी लेखा बहियाँ अलग नहीं हैं, वह अनुसूची बीपी में आता है, पर विद्यालय की बसें और अस्पताल की अपनी फार्मेसी पंक्ति 1 में। संगठन के अपने उत्सव या मेले में दुकानों से मिला शुल्क भी पंक्ति 1 में आता है, और उत्सव का व्यय अनुसूची ए में। विज्ञापन के लिए प्रायोजकों से मिली राशि भी।',
    ],
  }),
  Rent: amount('Rent', 'किराया', {
    help: [
      'Also of a hall let by the day, with the tax that was deducted from it. Municipal tax, repairs and watchman belong in A 10 of Schedule A.',
      'दिन के हिसाब से दिए गए हॉल का भी, उसमें से काटे गए कर सहित। नगरपालिका कर, मरम्मत और चौकीदार का व्यय अनुसूची ए के A 10 में आता है।',
    ],
  }),
  Commission: amount('Commission', 'कमीशन'),
  DividendIncome: amount('Dividend income', 'लाभांश से आय', { help: beforeTax }),
  InterestIncome: amount('Interest income', 'ब्याज से आय', { help: beforeTax }),
  AgricultureIncome: amount('Agriculture income', 'कृषि आय', {
    help: [
      'Leave it empty if you rely on section 10(1), which exempts agricultural income whether it is applied or not. Its costs then do not belong in Schedule A.',
      'यदि धारा 10(1) का सहारा लेते हैं तो खाली छोड़ें: उसके अधीन कृषि आय उपयोजन के बिना भी छूट प्राप्त है। तब उसकी लागत अनुसूची ए में नहीं आती।',
    ],
  }),
  NetConsdrnTrnsfrCapAsst: amount(
    'Gain on transfer of capital asset (“net consideration”)',
    'पूंजी आस्ति के अंतरण पर अभिलाभ ("शुद्ध प्रतिफल")',
    {
      help: [
        `Not the price, but the price less the expenses of the sale and the cost of the asset; what was given or left to you cost the value at which Schedule VC has or had it, or else what its previous owner paid (section 49(1)). For long-term assets take the indexed cost, where section 48 allows it, for those acquired before 1 April ${firstIndexedYear} on their value of that day; for listed shares and units of equity-oriented funds bought by ${en(days.oldSharesValued)} their value of that day, if it is higher, but no more than the price.`,
        `पूरा विक्रय मूल्य नहीं: उसमें से विक्रय का व्यय और आस्ति की लागत घटाकर; दान या वसीयत में मिली आस्ति की लागत अनुसूची वीसी में भरा गया उसका मूल्य है, या फिर वह जो पिछले स्वामी ने चुकाई (धारा 49(1))। दीर्घकालिक आस्ति की सूचकांकित लागत लें, जहाँ धारा 48 में उसकी अनुमति है, और 1 अप्रैल ${firstIndexedYear} से पहले अर्जित आस्ति के लिए उस दिन के मूल्य पर; ${hi(days.oldSharesValued)} तक खरीदे सूचीबद्ध शेयरों और इक्विटी उन्मुख निधियों की यूनिटों का उस दिन का मूल्य, यदि वह अधिक है, पर विक्रय मूल्य तक ही।`,
      ],
    },
  ),
  /** Such as tenancy rights. */
  HadNoCost: yesNo(
    'Is the whole price a gain, because the asset had no cost, not even for who gave it?',
    'क्या पूरा विक्रय मूल्य अभिलाभ है, क्योंकि आस्ति की कोई लागत नहीं थी, देने वाले के लिए भी नहीं?',
    { json: false },
  ),
  PassThroughIncome: amount('Pass-through income', 'पास-थ्रू आय', { signed: true }),
  OtherIncome: amount('Any other income, as listed below', 'कोई अन्य आय, नीचे की सूची के अनुसार', {
    json: false,
  }),
  TotalofAggregateIncomes: amount('Aggregate income', 'समग्र आय'),
  IsFromTrade: yesNo(
    `Lines 2 and 3 are more than ${portions.commercialReceipts}% of all receipts. Did trade, such as a hall let by the day, bring that much?`,
    `पंक्ति 2 और 3 कुल प्राप्तियों के ${portions.commercialReceipts} % से अधिक हैं। क्या इतनी राशि व्यापार से आई, जैसे दिन के हिसाब से किराए पर दिए गए हॉल से?`,
    { json: false, help: noTrade },
  ),
});

/** What the property of a trust or institution yields stands here alone. Only its user can tell what else another schedule has. */
export const outsideItsProperty = () =>
  yesNo(
    'Is all of this income from outside the property of the trust or institution?',
    'क्या यह पूरी आय न्यास या संस्था की संपत्ति से बाहर की है?',
    { json: false },
  );
