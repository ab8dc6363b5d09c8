/*
 * Defines the fields of the balance sheet in English and Hindi, grouped by their place in the
 * return. One side holds own funds and long-term borrowings, the other holds assets less current
 * liabilities and provisions. The rules and pages of this folder compute and show these fields.
 * The last entities have `false` instead of a place, because they serve comparisons and questions
 * and not the printed form.
 */
import { days } from '../../../law/year';
import { amount, en, entity, hi, table, text, tick, yesNo } from '../../define';

/**
 * Common start of the paths below. It is not exported, and neither are the helpers, because the
 * chapter treats each export of this file as an entity.
 */
const PLACE = 'ITRForm7.PartABS';
/** Scripts expect this check at the end of the page “Application of funds”. */
const beforeClosingCheck = { countedBefore: 'ApplicationOfFunds_Temp_ApplicationOfFundsUS11_5' };

/**
 * The lines a to d add up to `TotalFund` in the statement of sources.ts. `TotalOtherReserve` is
 * computed there from the rows of `OtherReserveAmount`. Accumulated income is split: if 300 is
 * shown apart and 100 of it has been spent, 200 goes into `BalDeemedInc` and 100 into d. The two
 * kinds of corpus are compared with Schedule R in page.ts.
 */
export const OwnFund = entity('OwnFund', `${PLACE}.OwnFund`, {
  Corpus80G: amount(
    'Corpus for places notified under section 80G(2)(b)',
    'धारा 80छ(2)(ख) के अधीन अधिसूचित स्थानों के लिए कॉर्पस',
  ),
  OtherCorpus: amount('Other corpus', 'अन्य कॉर्पस'),
  BalDeemedInc: amount(
    'Income accumulated, set apart or deemed to be applied',
    'संचित, अलग रखी गई या उपयोजित मानी गई आय',
    {
      help: [
        'Fill this in only if the balance sheet shows such income apart from the general fund or surplus. Enter what is still unspent of it here, and the rest in d.',
        'इसे तभी भरें, जब तुलनपत्र ऐसी आय को सामान्य निधि या अधिशेष से अलग दिखाता है। उसमें से जो अब तक खर्च नहीं हुआ, वह यहाँ भरें, और बाकी d में।',
      ],
    },
  ),
  TotalOtherReserve: amount('Other reserves', 'अन्य आरक्षितियाँ'),
  TotalFund: amount('Own funds', 'स्वयं की निधियाँ'),
});

/**
 * Rows behind line d of the own funds. The amount is signed because a deficit lowers the reserves:
 * a general fund of 800 and a deficit of -300 give 500. Both columns are required by the rules in
 * sources.ts.
 */
export const OtherReserveAmount = table('OtherReserveAmount', `${PLACE}.OtherReserveAmount`, {
  Nature: text('Nature', 'प्रकृति', { length: 125 }),
  Amount: amount('Amount', 'राशि', { signed: true }),
});

/**
 * Only long-term loans belong here. Short-term ones are current liabilities and come off the
 * assets on the other side, so a loan entered in both places would be counted twice.
 */
export const LongTermBorrowings = entity('LongTermBorrowings', `${PLACE}.LongTermBorrowings`, {
  SecuredLoan: amount('Secured loans', 'प्रतिभूत ऋण'),
  UnSecuredLoan: amount('Unsecured loans', 'अप्रतिभूत ऋण'),
  TotalLoanFund: amount('Long-term borrowings', 'दीर्घकालिक उधार'),
});

/**
 * Own funds and long-term borrowings together, such as 700 + 300 = 1,000. This must equal
 * `TotalApplicationOfFunds`. It shares its place in the counting order with
 * `Agreement.Difference`, through the same constant.
 */
export const SourcesOfFund = entity('SourcesOfFund', `${PLACE}.SourcesOfFund`, {
  TotSourceFund: amount('Sources of funds', 'निधियों के स्रोत', { countedLast: true, ...beforeClosingCheck }),
});

/**
 * Holds the value that is left after depreciation: a building bought for 1,000 with 400 written
 * off is entered as 600.
 */
export const FixedAsset = entity('FixedAsset', `${PLACE}.FixedAsset`, {
  NetBlock: amount('Fixed assets after depreciation', 'अवक्षयण के बाद स्थिर आस्तियाँ', {
    help: [
      'Include capital work in progress, such as a building that is not finished yet.',
      'चालू पूंजीगत कार्य भी जोड़ें, जैसे अधूरा भवन।',
    ],
  }),
});

/**
 * `InvestmentUS11_5` is a part of `TotalAssets`, not a further asset: if 600 of 1,000 are in those
 * forms, the assets remain 1,000. `TotalAssets` is a figure before liabilities, so it can be
 * larger than `TotalApplicationOfFunds`, which is the amount that has to match the sources.
 */
export const ApplicationOfFunds = entity('ApplicationOfFunds', `${PLACE}.ApplicationOfFunds`, {
  Investments: amount('Investments', 'विनिधान', {
    help: [
      'Enter investments and long-term deposits here, and again in Schedule J if your return has it.',
      'विनिधान और दीर्घकालिक जमा यहाँ भरें, और विवरणी में अनुसूची जे हो, तो उसमें भी।',
    ],
  }),
  TotalAssets: amount('All these assets, before liabilities', 'दायित्व घटाने से पूर्व ये सभी आस्तियाँ'),
  InvestmentUS11_5: amount(
    'Of them, in the forms and modes of section 11(5)',
    'उनमें से, धारा 11(5) के रूपों और ढंगों में',
    {
      help: [
        'Land, buildings and deposits with banks count, too.',
        'भूमि, भवन और बैंकों में जमा भी इसमें गिने जाते हैं।',
      ],
    },
  ),
  ExpenditureNotWrittenOff: amount('Expenditure not written off', 'अपलिखित न किया गया व्यय'),
  DeferredTaxAsset: amount('Deferred tax asset', 'आस्थगित कर आस्ति'),
  OtherAssets: amount('Anything else', 'कुछ और'),
  TotalOther: amount('Other application of funds', 'निधियों का अन्य उपयोजन'),
  TotalApplicationOfFunds: amount('Application of funds', 'निधियों का उपयोजन'),
});

/**
 * Leaves out loans and advances given, which have their own field in the next entity and join this
 * amount in its `Total`.
 */
export const CurrentAssets = entity('CurrentAssets', `${PLACE}.CurrentAssets`, {
  TotCurrAssets: amount('Current assets', 'चालू आस्तियाँ', {
    help: [
      'Enter stock, receivables, cash and bank balances here, and the bank balances again in Schedule J if your return has it.',
      'स्टॉक, प्राप्य राशियाँ, नकद और बैंक शेष यहाँ भरें, और विवरणी में अनुसूची जे हो, तो बैंक शेष उसमें भी।',
    ],
  }),
});

/**
 * From the gross current assets to the net ones. With current assets of 400 and loans given of
 * 100, `Total` is 500; liabilities of 150 and provisions of 50 leave `NetCurrAssets` at 300. Loans
 * that the organisation gave and short-term loans that it took are thus on opposite sides.
 */
export const CurrentAssetsLoanAdv = entity('CurrentAssetsLoanAdv', `${PLACE}.CurrentAssetsLoanAdv`, {
  LoansAndAdvances: amount('Loans and advances given', 'दिए गए ऋण और अग्रिम', {
    help: [
      'Enter loans and advances that you gave. If your return has Schedule A, the study loans and the advances for work or goods that you gave this year belong there, too.',
      'दिए गए ऋण और अग्रिम भरें। यदि विवरणी में अनुसूची ए है, तो इस वर्ष पढ़ाई के लिए दिए गए ऋण, और इस वर्ष काम या माल के लिए दिए गए अग्रिम, उसमें भी आते हैं।',
    ],
  }),
  Total: amount('Current assets, loans and advances', 'चालू आस्तियाँ, ऋण और अग्रिम'),
  CurrentLiabilities: amount('Current liabilities', 'चालू दायित्व', {
    help: [
      'Enter unpaid bills here, and again in line E of Schedule A if its part A holds them. Enter unspent grants here, too, and this year’s again in Schedule VC. See A ii a there for grants that must be given back if unspent. Short-term loans and the deposits of students, residents or tenants belong here, too. If a registered or approved body has spent a short-term loan, it belongs in part A2 of Schedule J, too.',
      'बकाया बिल यहाँ भरें, और यदि वे अनुसूची ए के भाग A में हैं, तो उसकी पंक्ति E में भी। अव्ययित अनुदान भी यहाँ भरें, और इस वर्ष मिले अनुदान अनुसूची वीसी में भी। जो अनुदान खर्च न होने पर लौटाना है, उसके लिए वहाँ A ii a देखें। अल्पकालिक ऋण और विद्यार्थियों, निवासियों या किराएदारों की जमा भी यहाँ आते हैं। यदि पंजीकृत या अनुमोदित निकाय ने अल्पकालिक ऋण खर्च किया है, तो वह अनुसूची जे के भाग A2 में भी आता है।',
    ],
  }),
  Provisions: amount('Provisions', 'प्रावधान', {
    help: [
      'Enter provisions, such as for gratuity or doubtful debts, here. If your return has Schedule A, leave them out there. But gratuity paid out of an old provision belongs in its part A, and so do bills that are printed as provisions, such as the audit fee.',
      'ग्रेच्युटी, संदिग्ध ऋण आदि के प्रावधान यहाँ भरें। यदि विवरणी में अनुसूची ए है, तो उन्हें वहाँ न भरें। पर पुराने प्रावधान में से चुकाई गई ग्रेच्युटी उसके भाग A में आती है, और प्रावधान के रूप में छपे बिल भी, जैसे लेखापरीक्षा शुल्क।',
    ],
  }),
  NetCurrAssets: amount('Net current assets', 'शुद्ध चालू आस्तियाँ'),
});

/** Values that are only compared, and not printed in the form. */
export const Agreement = entity('Agreement', false, {
  Difference: amount('Difference', 'अंतर', beforeClosingCheck),
  IsNothingLeft: tick(
    `There was nothing left on ${en(days.yearEnds)}: the organisation had ended`,
    `${hi(days.yearEnds)} को कुछ शेष नहीं था: संगठन समाप्त हो चुका था`,
    { forFilling: true },
  ),
  IsTaxedAtEnd: yesNo(
    'Did the organisation have a registration or approval under section 12A, 12AA, 12AB or 10(23C)(iv) to (via), and did anybody without one get assets of it?',
    'क्या धारा 12क, 12कक, 12कख या 10(23ग)(iv) से (viक) के अधीन संगठन का पंजीकरण या अनुमोदन था, और क्या उसकी कोई आस्ति किसी ऐसे को मिली जिसके पास यह नहीं है?',
    {
      help: [
        'Creditors and buyers do not count, nor does a section 8 company that the organisation became. Answer Yes, too, after a merger with a body of other objects. Schedule 115TD then taxes the assets.',
        'लेनदार और क्रेता नहीं गिने जाते, न धारा 8 की वह कंपनी जो संगठन स्वयं बना। भिन्न उद्देश्यों वाले निकाय में विलयन पर भी "हाँ" चुनें। तब अनुसूची 115नघ में आस्तियों पर कर लगता है।',
      ],
      forFilling: true,
    },
  ),
});

/**
 * Gives both comparisons the same three fields, so that one function in page.ts can fill either of
 * them. The name must differ for each call, since it identifies the entity.
 */
const compared = (name: string) =>
  entity(name, false, {
    BalanceSheet: amount('Balance sheet', 'तुलनपत्र'),
    ScheduleR: amount('Schedule R', 'अनुसूची आर'),
    Difference: amount('Difference', 'अंतर'),
  });
/**
 * Sets corpus for places notified under section 80G(2)(b) against its closing balance in Schedule
 * R.
 */
export const ComparedPlaces = compared('ComparedPlaces');
/**
 * Sets the other corpus against two closing balances of Schedule R added together.
 */
export const ComparedCorpus = compared('ComparedCorpus');
