import { days, firstIndexedYear, previousYear } from '../../../law/year';
import {
  amount,
  anyRow,
  en,
  entity,
  hi,
  isNamed,
  isOpen,
  rupees,
  table,
  text,
  warn,
  type Text,
} from '../../define';

const PLACE = 'ITRForm7.ScheduleAI';

export const ScheduleAI_OthersIncDtls = table(
  'ScheduleAI_OthersIncDtls',
  `${PLACE}.ScheduleAI_OthersIncDtls`,
  {
    OthNatOfInc: text('Nature', 'प्रकृति', { length: 50 }),
    OthAmount: amount('Amount', 'राशि'),
  },
);

const { OthNatOfInc, OthAmount } = ScheduleAI_OthersIncDtls;
const isCalled = (what: string, butNot: string, and = '') =>
  isNamed(OthNatOfInc, `^(?!.*(${butNot}))(?=.*(${and})).*(${what})`);

/** What donors give. */
export const GIFTS = 'donation|\\bgrants?\\b|\\bcsr\\b|contribution|संदान|अनुदान|चंदा|अंशदान';
const EARNED =
  'interest|dividend|\\brent|fee|charge|sale|gain|profit|written|forfeit|ब्याज|लाभ|किराया|शुल्क|बिक्री';
const RETURNED = 'repa(id|y)|return|refund|recover|back|waive|लौट|वापस|वसूल|माफ';

export const namesLoan = isCalled('\\bloan|borrow|overdraft|ऋण|लोन|कर्ज|उधार', `${EARNED}|${RETURNED}`);
export const loanAsIncome = warn(OthNatOfInc, {
  brokenWhen: namesLoan,
  says: [
    `Are these ${rupees(OthAmount)} income, and no loan that you took? A loan belongs only in part A2 of Schedule J.`,
    `क्या ये ${rupees(OthAmount)} आय हैं, और आपका लिया गया ऋण नहीं? ऋण केवल अनुसूची जे के भाग A2 में आता है।`,
  ],
});
export const hasLoanAsIncome = anyRow(ScheduleAI_OthersIncDtls, isOpen(loanAsIncome));

export const namesDonation = isCalled(GIFTS, `${EARNED}|${RETURNED}`);
/** Of other taxes: a cost that comes back. */
const OTHER_TAX = 'gst|\\bvat\\b|property|municipal|service|sales|जीएसटी|संपत्ति';
export const namesTaxRefund = isCalled(
  '\\btax(es)?\\b|\\bt[dc]s\\b|आयकर|टीडीएस',
  `interest|ब्याज|${OTHER_TAX}`,
  'refund|रिफंड|प्रतिदाय',
);
/** Money of earlier years that was only moved or used, such as a transfer from a fund. */
export const namesOwnMoney = isCalled(
  '(transfer|withdr|drawn|taken).*(from|out of).*(fund|deposit|reserve|corpus|accumulat)|accumulated (income|fund)|(deposit|\\bfdr?\\b).*(matured|closed|encashed|withdrawn)|संचित (आय|निधि)|(निधि|जमा|कोष|आरक्षिति) से (अंतर|निकाल)',
  `${EARNED}|${GIFTS}`,
);
export const namesIncome = isNamed(OthNatOfInc, `${EARNED}|${GIFTS}`);

/** The bank book shows what is left of it (section 198). */
const beforeTax: Text = ['Before TDS', 'टीडीएस सहित'];

export const ScheduleAI = entity('ScheduleAI', PLACE, {
  RecptMainObj: amount('Receipts from main objects', 'मुख्य उद्देश्यों से प्राप्तियाँ', {
    help: [
      `Gross: fees, hostel, mess, buses, subscriptions; what patients and residents pay, also at your own pharmacy; a guest house for pilgrims, if an object; your festival or fund-raising dinner with stalls, sponsors’ banners and souvenir advertisements; what the Government or a company pays for work, such as per trainee. Enter what was earned in ${previousYear} (cash method: received), before tax deducted and scholarships set off, without waived fees. Costs and such scholarships belong in Schedule A, donations and grants in Schedule VC.`,
      `सकल राशि: शुल्क, छात्रावास, मेस, बसें, सदस्यता; मरीज़ों और निवासियों से, अपनी फार्मेसी में भी; तीर्थयात्रियों का अतिथि गृह, यदि वह उद्देश्य है; अपना उत्सव या सहायतार्थ भोज, स्टॉल, प्रायोजकों के बैनर और स्मारिका के विज्ञापन सहित; सरकार या कंपनी से काम के लिए, जैसे प्रति प्रशिक्षु। ${previousYear} में अर्जित (नकद पद्धति में: प्राप्त) राशि भरें, काटे गए कर और समायोजित छात्रवृत्ति सहित, माफ शुल्क के बिना। लागत और ऐसी छात्रवृत्ति अनुसूची ए में आती हैं, संदान और अनुदान अनुसूची वीसी में।`,
    ],
  }),
  RecptsIncidentalObj: amount('Receipts from incidental objects', 'आनुषंगिक उद्देश्यों से प्राप्तियाँ', {
    help: [
      'Only the profit of a shop, all-year stall or other business that serves the objects and has books of its own (section 11(4A)), without its costs in Schedule A. A business without such books, or for no object: Schedule BP. Hostel, mess, buses, the hospital’s own pharmacy and a festival or fund-raising dinner with its sponsors belong in line 1, whatever books they have.',
      'केवल उस दुकान, पूरे वर्ष के स्टॉल या अन्य कारबार का लाभ जो उद्देश्यों का आनुषंगिक है और जिसकी लेखा बहियाँ अलग हैं (धारा 11(4क)), लागत अनुसूची ए में नहीं। जिसकी बहियाँ अलग नहीं या जो आनुषंगिक नहीं: अनुसूची बीपी। छात्रावास, मेस, बसें, अस्पताल की अपनी फार्मेसी और उत्सव या सहायतार्थ भोज, प्रायोजकों सहित, पंक्ति 1 में आते हैं, लेखा बहियाँ चाहे जैसी हों।',
    ],
  }),
  Rent: amount('Rent', 'किराया', {
    help: [
      'Also of a hall let by the day, and arrears that no return had yet, but not of farmland (line 7). Before repairs, municipal tax and TDS.',
      'दिन के हिसाब से दिए हॉल का और पहले न गिना गया बकाया भी, पर कृषि भूमि का नहीं (पंक्ति 7)। मरम्मत, नगरपालिका कर, टीडीएस घटाए बिना।',
    ],
  }),
  Commission: amount('Commission', 'कमीशन'),
  DividendIncome: amount('Dividend income', 'लाभांश से आय', { help: beforeTax }),
  InterestIncome: amount('Interest income', 'ब्याज से आय', {
    help: [`${beforeTax[0]}, also if credited to a fund`, `${beforeTax[1]}; निधि का भी`],
  }),
  AgricultureIncome: amount('Agriculture income', 'कृषि आय', {
    help: [
      'Normally empty: section 10(1) exempts it, spent or not, also the rent of farmland. Its costs then do not belong in Schedule A.',
      'प्रायः खाली: धारा 10(1) उपयोजन के बिना भी छूट देती है, कृषि भूमि के किराए पर भी। तब उसकी लागत अनुसूची ए में नहीं आती।',
    ],
  }),
  NetConsdrnTrnsfrCapAsst: amount(
    'Gain on transfer of capital asset, not the book profit (“net consideration”)',
    'पूंजी आस्ति के अंतरण पर अभिलाभ, बहियों का लाभ नहीं ("शुद्ध प्रतिफल")',
    {
      help: [
        `Price less expenses and cost (not book value). Losses come off gains, long-term ones only off long-term gains; 0 if negative. A gift or legacy cost what its previous owner paid, even if it was income (section 49(1)). Index long-term costs where section 48 allows; if either owner had them before 1 April ${firstIndexedYear}, you may index their value then, of land and buildings up to stamp value. Listed shares and equity-oriented units bought by ${en(days.oldSharesValued)} cost their value then, if higher, up to the price.`,
        `विक्रय मूल्य से व्यय, लागत (बही मूल्य नहीं) घटाकर। हानियाँ अभिलाभ से घटती हैं, दीर्घकालिक केवल दीर्घकालिक से; ऋणात्मक तो 0। दान या वसीयत की आस्ति पिछले स्वामी की लागत पर, आय थी तो भी (धारा 49(1))। दीर्घकालिक लागत सूचकांकित, जहाँ धारा 48 अनुमति दे; 1 अप्रैल ${firstIndexedYear} से पहले आपकी या उस स्वामी की हो, तो चाहें तो उस दिन का मूल्य, भूमि-भवन का स्टाम्प मूल्य तक। ${hi(days.oldSharesValued)} तक खरीदे सूचीबद्ध शेयरों और इक्विटी उन्मुख यूनिटों का उस दिन का मूल्य, अधिक हो तो, विक्रय मूल्य तक।`,
      ],
    },
  ),
  PassThroughIncome: amount('Pass-through income', 'पास-थ्रू आय', { signed: true }),
  OtherIncome: amount('Any other income, as listed below', 'कोई अन्य आय, नीचे की सूची के अनुसार', {
    json: false,
  }),
  TotalofAggregateIncomes: amount('Aggregate income', 'समग्र आय'),
});
