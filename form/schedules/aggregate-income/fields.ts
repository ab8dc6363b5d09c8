/*
 * Declares the amounts of Schedule AI and the table of other income, and tells from the words in a
 * row's name whether it looks like a loan, a donation, a tax refund or the organisation's own
 * money. The word lists stand above the conditions that use them, because the patterns are put
 * together while the module loads. A name that fits the loan pattern breaks a warning, and a last
 * condition carries this from the rows to the whole table. The other conditions are exported for
 * rules elsewhere, as the one for tax refunds is for page.ts. Figures of the law come from
 * law/year and fill the help texts.
 */
import { costInflation, days, firstIndexedYear, indexByYear, previousYear, terms } from '../../../law/year';
import { farFromTowns, whenFarFromTowns } from '../../common-rules';
import { amount, anyRow, en, entity, hi, isNamed, isOpen, rupees, table, text, warn } from '../../define';

/**
 * Both the table and the entity below take their path from here, so a change moves the two
 * together.
 */
const PLACE = 'ITRForm7.ScheduleAI';
const { landAndUnlisted, listed, others } = terms.monthsHeld;

export const ScheduleAI_OthersIncDtls = table(
  'ScheduleAI_OthersIncDtls',
  `${PLACE}.ScheduleAI_OthersIncDtls`,
  {
    OthNatOfInc: text('Nature', 'प्रकृति', { length: 50 }),
    OthAmount: amount('Amount', 'राशि'),
  },
);

/**
 * Taken out of the table once, so that the patterns and the warning refer to the very fields of
 * the row.
 */
const { OthNatOfInc, OthAmount } = ScheduleAI_OthersIncDtls;
/**
 * Builds one pattern from lists of alternatives. The first lookahead refuses a name that has a
 * word of `butNot` anywhere, the second asks for a word of `and` anywhere, and then a word of
 * `what` must occur. Since both look from the start of the name, the order of the words does not
 * matter. An empty `and` is met by any name. An empty `butNot` would refuse every name, so it
 * needs at least one word.
 */
const isCalled = (what: string, butNot: string, and = '') =>
  isNamed(OthNatOfInc, `^(?!.*(${butNot}))(?=.*(${and})).*(${what})`);

/** Words for donations and grants, as they appear in accounts. */
export const GIFTS = 'donation|\\bgrants?\\b|\\bcsr\\b|contribution|संदान|अनुदान|चंदा|अंशदान';
/**
 * Words that mark a receipt as earned, even if a loan or tax is named beside them. The boundary in
 * `\\brent` keeps “current” and “parent” from counting as rent. The Hindi words have no `\\b`,
 * because JavaScript takes only ASCII letters, digits and the underscore for parts of a word, so a
 * boundary beside Devanagari letters would not mark the edge of a word.
 */
const EARNED =
  'interest|dividend|\\brent|fee|charge|sale|gain|profit|written|forfeit|ब्याज|लाभ|किराया|शुल्क|बिक्री';
/**
 * Words for money that came back or was let off. They keep a loan that others repaid, or a grant
 * that was refunded, from being taken for a new one. The stems are open at the end: “repay” also
 * finds “repayment”, and “waive” finds “waiver”.
 */
const RETURNED = 'repa(id|y)|return|refund|recover|back|waive|लौट|वापस|वसूल|माफ';

/**
 * “loan from a bank” fits. “interest on staff loan” does not, because of “interest”, nor does
 * “loan repaid by a student”, because of “repaid”: both can be income.
 */
export const namesLoan = isCalled('\\bloan|borrow|overdraft|ऋण|लोन|कर्ज|उधार', `${EARNED}|${RETURNED}`);
/**
 * The name alone cannot prove that the money must be paid back, so this asks a question and quotes
 * the amount of the same row. The English text comes first and the Hindi second, as in the other
 * pairs.
 */
export const loanAsIncome = warn(OthNatOfInc, {
  brokenWhen: namesLoan,
  says: [
    `A loan that you took is no income. Are these ${rupees(OthAmount)} yours to keep? If not, delete this row, and enter the loan in part A2 of Schedule J.`,
    `लिया गया ऋण आय नहीं है। क्या ये ${rupees(OthAmount)} संगठन के अपने हैं, जिन्हें लौटाना नहीं है? यदि नहीं, तो यह पंक्ति हटाएँ, और ऋण अनुसूची जे के भाग A2 में भरें।`,
  ],
});
/**
 * Reads the state of the warning and not the name, so it must stay tied to `loanAsIncome` if the
 * pattern changes. One such row is enough.
 */
export const hasLoanAsIncome = anyRow(ScheduleAI_OthersIncDtls, isOpen(loanAsIncome));

/**
 * Uses the same exclusions as the loan: “donation for the library” fits, but “interest on corpus
 * donation” and “grant refunded” do not.
 */
export const namesDonation = isCalled(GIFTS, `${EARNED}|${RETURNED}`);
/** Names of taxes other than income-tax, whose refund is income. */
const OTHER_TAX = 'gst|\\bvat\\b|property|municipal|service|sales|जीएसटी|संपत्ति';
/**
 * Needs a word for tax and one for refund, in either order: “tax refund” and “refund of tax” both
 * fit. “interest on tax refund” is left out because that interest is income, and “refund of
 * property tax” because of the list above.
 */
export const namesTaxRefund = isCalled(
  '\\btax(es)?\\b|\\bt[dc]s\\b|आयकर|टीडीएस',
  `interest|ब्याज|${OTHER_TAX}`,
  'refund|रिफंड|प्रतिदाय',
);
/** Names of transfers and withdrawals, which move money of earlier years and are no income. */
export const namesOwnMoney = isCalled(
  '(transfer|withdr|drawn|taken).*(from|out of).*(fund|deposit|reserve|corpus|accumulat)|accumulated (income|fund)|(deposit|\\bfdr?\\b).*(matured|closed|encashed|withdrawn)|संचित (आय|निधि)|(निधि|जमा|कोष|आरक्षिति) से (अंतर|निकाल)',
  `${EARNED}|${GIFTS}`,
);
/**
 * A plain search without exclusions, so it overlaps with the conditions above: “donation returned”
 * fits here, though `namesDonation` refuses it because of “return”.
 */
export const namesIncome = isNamed(OthNatOfInc, `${EARNED}|${GIFTS}`);

export const ScheduleAI = entity('ScheduleAI', PLACE, {
  RecptMainObj: amount('Receipts from main objects', 'मुख्य उद्देश्यों से प्राप्तियाँ', {
    help: [
      `Enter the fees, charges and subscriptions of students, patients, residents and members for ${previousYear}, also for hostel, mess, buses or a building fund, but leave out waived fees. A development fee credited to a fund belongs here, too. So do payments for your work, such as per trainee, the hospital’s own pharmacy, a pilgrims’ guest house among your objects, and your festival or fund-raising dinner with stalls, sponsors’ banners and souvenir advertisements. Where a scholarship was set off, enter the full fee, and the scholarship in Schedule A. Under the cash method enter what was received.`,
      `छात्रों, मरीज़ों, निवासियों और सदस्यों का वर्ष ${previousYear} का शुल्क भरें, छात्रावास, मेस, बसों या भवन निधि का भी, पर माफ किया गया शुल्क न भरें। विकास शुल्क भी यहाँ आता है, चाहे वह बहियों में किसी निधि में जमा हो। काम के लिए मिला भुगतान, जैसे प्रति प्रशिक्षु, अस्पताल की अपनी फार्मेसी, तीर्थयात्रियों का अतिथि गृह, यदि वह उद्देश्य है, और अपना उत्सव या सहायतार्थ भोज भी यहाँ आते हैं, स्टॉल, प्रायोजकों के बैनर और स्मारिका के विज्ञापन सहित। जहाँ छात्रवृत्ति शुल्क में समायोजित हुई, वहाँ पूरा शुल्क यहाँ और छात्रवृत्ति अनुसूची ए में भरें। नकद पद्धति में वह राशि भरें जो प्राप्त हुई।`,
    ],
  }),
  RecptsIncidentalObj: amount('Receipts from incidental objects', 'आनुषंगिक उद्देश्यों से प्राप्तियाँ', {
    help: [
      'Enter only the profit of a shop or business with its own books, but hostel, buses and hospital pharmacy in line 1. Leave the shop’s costs out of Schedule A. The business must serve your objects. One that serves none, or has no books of its own, belongs in Schedule BP (section 11(4A)). The mess and a festival or fund-raising dinner with its sponsors belong in line 1, too, whatever books they have. A stall belongs here if it sells all year.',
      'केवल उस दुकान या कारबार का लाभ भरें जिसकी लेखा बहियाँ अलग हैं, पर छात्रावास, बसें और अस्पताल की फार्मेसी पंक्ति 1 में। दुकान की लागत अनुसूची ए में न भरें। कारबार संगठन के उद्देश्यों के लिए होना चाहिए। जो किसी उद्देश्य के लिए नहीं है या जिसकी बहियाँ अलग नहीं हैं, वह अनुसूची बीपी में आता है (धारा 11(4क))। मेस और उत्सव या सहायतार्थ भोज, प्रायोजकों सहित, भी पंक्ति 1 में आते हैं, लेखा बहियाँ चाहे जैसी हों। स्टॉल यहाँ तब आता है, जब वह पूरे वर्ष चलता है।',
    ],
  }),
  Rent: amount('Rent', 'किराया', {
    help: [
      'Enter rent, also of a hall let by the day or a wall let for advertising, before repairs, municipal tax and TDS, but not the rent of farmland, which is exempt. Arrears of rent belong here unless an earlier year’s return had them. Repairs and municipal tax belong in A 10 of Schedule A. For the rent of farmland see line 7.',
      'किराया, दिन के हिसाब से दिए गए हॉल या विज्ञापन के लिए दी गई दीवार का भी, मरम्मत, नगरपालिका कर और टीडीएस घटाए बिना भरें, पर कृषि भूमि का किराया नहीं, क्योंकि उस पर छूट है। बकाया किराया मिलने पर यहाँ भरें, यदि वह किसी पिछले वर्ष की विवरणी में नहीं था। मरम्मत और नगरपालिका कर अनुसूची ए की A 10 में आते हैं। कृषि भूमि के किराए के लिए पंक्ति 7 देखें।',
    ],
  }),
  Commission: amount('Commission', 'कमीशन'),
  DividendIncome: amount('Dividend income', 'लाभांश से आय', {
    help: ['Enter dividends before TDS.', 'लाभांश टीडीएस घटाए बिना भरें।'],
  }),
  InterestIncome: amount('Interest income', 'ब्याज से आय', {
    help: [
      'Enter all interest before TDS, also that on an income-tax refund and what the books credit to a fund, but not what must go back to the giver of a grant. The refund itself is no income.',
      'पूरा ब्याज टीडीएस घटाए बिना भरें, आयकर प्रतिदाय पर मिला और बहियों में किसी निधि में जमा ब्याज भी, पर वह नहीं जो अनुदान देने वाले को लौटाना है। प्रतिदाय स्वयं आय नहीं है।',
    ],
  }),
  AgricultureIncome: amount('Agriculture income', 'कृषि आय', {
    help: [
      'Normally leave this line empty, since agricultural income (crops, not milk or poultry) and the rent of farmland are exempt, and leave their costs out of Schedule A. Section 10(1) exempts them whether you spent them on your objects or not.',
      'यह पंक्ति प्रायः खाली छोड़ें, क्योंकि कृषि आय (फसलें, न कि दूध या मुर्गीपालन) और कृषि भूमि के किराए पर छूट है, और उनकी लागत अनुसूची ए में भी न भरें। धारा 10(1) की यह छूट तब भी मिलती है, जब आय उद्देश्यों पर खर्च नहीं हुई।',
    ],
  }),
  NetConsdrnTrnsfrCapAsst: amount(
    'Gain on transfer of capital asset, not the book profit (“net consideration”)',
    'पूंजी आस्ति के अंतरण पर अभिलाभ, बहियों का लाभ नहीं ("शुद्ध प्रतिफल")',
    {
      help: [
        `Enter the price less selling expenses and original cost, indexed if long-term. Leave out farmland ${farFromTowns[0]}, and vehicles sold below cost. If you replaced the asset, see Schedule A, A 11. Long-term are land, buildings and unlisted shares held for more than ${landAndUnlisted} months, listed securities and equity-oriented units ${listed}, others ${others}. ${whenFarFromTowns[0]} Leave out compensation under the land acquisition Act of 2013. Losses reduce only gains, long-term ones only long-term gains, and nothing if the exemption of the year is lost. Gifts and legacies cost what the previous owner paid, even if they were income. Do not index shares sold on an exchange, equity-oriented units and most bonds (section 48). Indexed cost: cost × ${costInflation.at(-1)} ÷ the index of the year of purchase. What you or that owner had before 1 April ${firstIndexedYear} may take its value then (index ${costInflation[0]}), land and buildings up to stamp value. Listed shares and equity-oriented units bought by ${en(days.oldSharesValued)} take their value then, if higher, up to the price. Cost inflation index: ${indexByYear}.`,
        `विक्रय मूल्य में से बेचने का व्यय और मूल लागत घटाकर भरें, दीर्घकालिक हो तो सूचकांकित लागत। ${farFromTowns[1]} की कृषि भूमि के लिए कुछ न भरें, न लागत से कम में बिके वाहन के लिए। बदले में दूसरी आस्ति खरीदी हो, तो अनुसूची ए की A 11 देखें। दीर्घकालिक हैं ${landAndUnlisted} महीने से अधिक धारित भूमि, भवन और असूचीबद्ध शेयर, ${listed} महीने से अधिक धारित सूचीबद्ध प्रतिभूतियाँ और इक्विटी उन्मुख यूनिटें, और ${others} महीने से अधिक धारित अन्य आस्तियाँ। ${whenFarFromTowns[1]} 2013 के भूमि अर्जन अधिनियम का प्रतिकर भी न भरें। हानि केवल अभिलाभ में से घटती है, दीर्घकालिक हानि केवल दीर्घकालिक अभिलाभ में से, और वर्ष की छूट न मिलने पर किसी में से नहीं। संदान या वसीयत में मिली आस्ति की लागत वह है जो पिछले स्वामी ने चुकाई, चाहे वह आय में गिनी गई हो। स्टॉक एक्सचेंज पर बेचे गए शेयरों, इक्विटी उन्मुख यूनिटों और अधिकतर बंधपत्रों की लागत सूचकांकित न करें (धारा 48)। सूचकांकित लागत: लागत × ${costInflation.at(-1)} ÷ क्रय के वर्ष का सूचकांक। जो आस्ति 1 अप्रैल ${firstIndexedYear} से पहले आपकी या उस स्वामी की थी, उसका चाहें तो उस दिन का मूल्य लें (सूचकांक ${costInflation[0]}), भूमि और भवन का स्टाम्प मूल्य तक। ${hi(days.oldSharesValued)} तक खरीदे सूचीबद्ध शेयरों और इक्विटी उन्मुख यूनिटों का उस दिन का मूल्य लें, यदि वह लागत से अधिक हो, पर विक्रय मूल्य तक। लागत मुद्रास्फीति सूचकांक: ${indexByYear}।`,
      ],
    },
  ),
  PassThroughIncome: amount('Pass-through income', 'पास-थ्रू आय', { signed: true }),
  OtherIncome: amount('Any other income, as listed below', 'कोई अन्य आय, नीचे की सूची के अनुसार', {
    json: false,
  }),
  TotalofAggregateIncomes: amount('Aggregate income', 'समग्र आय'),
});
