/*
 * Declares the labelled amounts, in English and Hindi, of the total income computation for a trust
 * that has lost its exemption. It calculates nothing: the formulas in lost-exemption-totals.ts
 * combine these fields, and the rules in lost-exemption.ts fill or propose their values. Data runs
 * from the income and expenditure fields through the disallowed amounts and the additions to the
 * heads of income, and ends in the total and its split by rate. Percentages, limits and dates
 * within the labels come from the law of the year, so they need no editing here when those values
 * change.
 */
import { days, limits, portions, rateOf } from '../../law/year';
import { amount, en, entity, hi } from '../define';
import { TIAdditions } from './exempt-fields';

/**
 * Prefix of the path of each entity below that has a place in the return. Elsewhere has none and
 * passes false instead, as its amounts only serve the warnings.
 */
const PLACE = 'ITRForm7.PartBTI3';

/**
 * The label of TotIncome spells out the sum by line number, so it has to change together with the
 * line numbers in lost-exemption.ts and with the formula there. The four fields after it only
 * divide that total by tax rate and add nothing to it.
 */
export const PartB_TI3 = entity('PartB_TI3', `${PLACE}.PartB_TI3`, {
  TotIncomeForPY: amount('Total income for the previous year', 'पूर्ववर्ष की कुल आय'),
  TotExpIncrdInInd: amount(
    'Total expenditure incurred in India for the objects, revenue and capital, out of whatever source, with depreciation',
    'उद्देश्यों के लिए भारत में किया गया कुल व्यय: राजस्व और पूंजीगत, किसी भी स्रोत से, अवक्षयण सहित',
    {
      help: [
        'Enter what part A of Schedule A shows, without spending outside India or beyond the objects. Add depreciation only if Schedule A lacks it. Leave out the costs of a business of which only the profit is entered.',
        'अनुसूची ए के भाग A की राशि भरें, भारत के बाहर या उद्देश्यों से परे हुआ व्यय छोड़कर। अवक्षयण तभी जोड़ें जब वह अनुसूची ए में न हो। उस कारबार की लागत छोड़ दें जिसका केवल लाभ भरा गया है।',
      ],
    },
  ),
  IncChargeableUs11_4: amount('Income chargeable under section 11(4)', 'धारा 11(4) के अधीन प्रभार्य आय'),
  LossesOfCurrYr: amount(
    'Losses of the current year set off, against the heads alone',
    'मुजरा की गई चालू वर्ष की हानियाँ, केवल शीर्षों की आय में से',
  ),
  TotIncome: amount('Total income (1 - (2 - 3) + 4 + 5, + 7 - 8)', 'कुल आय (1 - (2 - 3) + 4 + 5, + 7 - 8)'),
  IncChargeableTaxSplRates: amount(
    'Income in it chargeable to tax at special rates',
    'इसमें विशेष दरों पर कर से प्रभार्य आय',
  ),
  DonationUs115BC: amount(
    `Anonymous donations in it, taxed at ${rateOf('5BBC')}% under section 115BBC`,
    `इसमें धारा 115खखग के अधीन ${rateOf('5BBC')} % पर कर योग्य अनाम संदान`,
  ),
  IncChargblUs115BBI: amount(
    `Income in it chargeable at ${rateOf('5BBI')}% under section 115BBI`,
    `इसमें धारा 115खखझ के अधीन ${rateOf('5BBI')} % पर प्रभार्य आय`,
  ),
  IncChargblToClause23C: amount(
    'Income chargeable at normal rates under the twenty-second proviso to section 10(23C) or section 13(10)',
    'धारा 10(23ग) के बाईसवें परंतुक या धारा 13(10) के अधीन सामान्य दरों पर प्रभार्य आय',
  ),
});

export const Disallowed = entity('ExpToBeDisallowed', `${PLACE}.ExpToBeDisallowed`, {
  ExpFromCorpus: amount(
    `Expenditure out of the corpus that stood there on ${en(days.lastYearEnds)}`,
    `${hi(days.lastYearEnds)} को विद्यमान कॉर्पस में से व्यय`,
  ),
  ExpFromLoanOrBorrow: amount('Expenditure out of a loan or borrowing', 'ऋण या उधार में से व्यय'),
  ApplicationOfInc: amount(
    'Depreciation in line 2 of an asset whose cost was claimed as application in an earlier year',
    'पंक्ति 2 में शामिल ऐसी आस्ति का अवक्षयण जिसकी लागत का दावा किसी पिछले वर्ष में आय के उपयोजन के रूप में किया गया',
  ),
  ExpInContrbtnForm: amount('Contributions or donations to any person', 'किसी व्यक्ति को अंशदान या संदान', {
    help: [
      'Enter lines A 1, B 1 and B 4 of Schedule A, and money given to persons, such as scholarships. Money or things given to clubs and other bodies belong here, too. By a strict reading, so do things given to persons.',
      'अनुसूची ए की पंक्तियाँ A 1, B 1 और B 4 भरें, और व्यक्तियों को दिया गया धन, जैसे छात्रवृत्ति। क्लबों और अन्य निकायों को दिया गया धन या वस्तुएँ भी यहाँ आती हैं। कड़ी व्याख्या में व्यक्तियों को दी गई वस्तुएँ भी।',
    ],
  }),
  CapitalExp: amount('Other capital expenditure', 'अन्य पूंजीगत व्यय'),
  AmtDisallowableUExp_ia: amount(
    `TDS that was due but not deducted, or not deposited by the due date of this return: ${portions.withoutTaxDeducted}% of the payment (section 40(a)(ia))`,
    `देय टीडीएस जो काटा नहीं गया, या इस विवरणी की नियत तारीख तक जमा नहीं किया गया: भुगतान का ${portions.withoutTaxDeducted} % (धारा 40(क)(iक))`,
  ),
  AmtDisallowableUSExp_3: amount(
    `Cash payments above ${en(limits.cashPayments)} to a person in a day, but not those that rule 6DD allows, such as to farmers for their produce (section 40A(3))`,
    `किसी व्यक्ति को एक दिन में ${hi(limits.cashPayments)} से अधिक के नकद भुगतान, पर वे नहीं जिनकी नियम 6घघ अनुमति देता है, जैसे किसानों को उनकी उपज के लिए (धारा 40क(3))`,
  ),
  AmtDisallowableUSExp_3A: amount(
    'Such cash payments for expenditure of earlier years (section 40A(3A))',
    'पिछले वर्षों के व्यय के ऐसे नकद भुगतान (धारा 40क(3क))',
  ),
  AnyOtherDisallowance: amount('Any other disallowance', 'कोई अन्य अननुज्ञात राशि'),
  TotExpToBeDisallowed: amount('Total expenditure to be disallowed', 'अननुज्ञात किया जाने वाला कुल व्यय'),
});

/** Amounts of other schedules that belong in line 2 or are disallowed in line 3, named in warnings. */
export const Elsewhere = entity('ElsewhereInReturn', false, {
  Spent: amount('Spent in India, by Schedule A', 'अनुसूची ए के अनुसार भारत में व्यय'),
  Donated: amount('Donated to others, by Schedule A', 'अनुसूची ए के अनुसार दूसरों को संदान'),
  ForPersons: amount(
    'Spent on education and relief, by Schedule A',
    'अनुसूची ए के अनुसार शिक्षा और सहायता पर व्यय',
  ),
  Capital: amount('Other capital expenditure, by Schedule A', 'अनुसूची ए के अनुसार अन्य पूंजीगत व्यय'),
  WithoutTax: amount('Paid without TDS, by Part B1', 'भाग ख1 के अनुसार टीडीएस के बिना भुगतान'),
  InCash: amount('Paid in cash, by Part B1', 'भाग ख1 के अनुसार नकद भुगतान'),
});

/**
 * The label is a pair, English first and Hindi second. Taking it from the field of Part B1 keeps
 * the wording of both parts the same, which matters because each answer is the default of the
 * other.
 */
const freeServices = TIAdditions.IncChargeableUs12_2.label;
/**
 * These amounts are added after expenditure has been deducted, so spending never reduces them. The
 * two repair corpus fields exclude each other on the page: Explanation 3B is shown for section 11,
 * Explanation 1B otherwise.
 */
export const Additions = entity('Additions', `${PLACE}.Additions`, {
  IncChargblUs115BBI: amount('Income chargeable under section 115BBI', 'धारा 115खखझ के अधीन प्रभार्य आय'),
  IncExpUS11: amount(
    'Income deemed under an Explanation to section 11(1) that is entered nowhere else',
    'धारा 11(1) के किसी स्पष्टीकरण के अधीन आय मानी गई राशि, जो अन्यत्र शामिल नहीं',
  ),
  IncChargblUS12_2: amount(freeServices[0], freeServices[1]),
  IncExp3BSec80G2B: amount(
    'Repair corpus of a notified place (section 80G(2)(b)) spent or invested wrongly, or not shown apart (Explanation 3B to section 11(1))',
    'अधिसूचित स्थान की मरम्मत (धारा 80छ(2)(ख)) का कॉर्पस, जो अन्यत्र खर्च हुआ, गलत विनिहित है या लेखे में अलग नहीं (धारा 11(1) का स्पष्टीकरण 3ख)',
  ),
  IncExp1BSec80G2B: amount(
    'Repair corpus of a notified place (section 80G(2)(b)) spent or invested wrongly, or not shown apart (Explanation 1B to the third proviso to section 10(23C))',
    'अधिसूचित स्थान की मरम्मत (धारा 80छ(2)(ख)) का कॉर्पस, जो अन्यत्र खर्च हुआ, गलत विनिहित है या लेखे में अलग नहीं (धारा 10(23ग) के तीसरे परंतुक का स्पष्टीकरण 1ख)',
  ),
  AnyOthIncNotAllwbleIncAct: amount(
    'Any other amount not allowable under the Act',
    'अधिनियम के अधीन कोई अन्य अननुज्ञेय राशि',
  ),
  TotAdditions: amount('Additions, total', 'योग'),
});

/**
 * The total here also takes in the capital gains, although their field is in CapGain3. Losses are
 * not netted in it; they are subtracted afterwards through LossesOfCurrYr.
 */
export const Heads = entity('ProfBusGain_TI3', `${PLACE}.ProfBusGain`, {
  IncomeFromHP: amount('Income from house property', 'गृह संपत्ति से आय'),
  ProfGainNoSpecBus: amount('Profits and gains of business or profession', 'कारबार या वृत्ति के लाभ और अभिलाभ'),
  IncFromOS: amount('Income from other sources', 'अन्य स्रोतों से आय'),
  TotIncNotPart7And11Abv: amount('Income under the heads', 'शीर्षों के अधीन आय'),
});

/**
 * An intermediate figure: it goes into SumofCapGains and must not be counted again among the
 * heads.
 */
export const ShortTerm3 = entity('ShortTerm', `${PLACE}.ShortTerm`, {
  TotalShortTerm: amount('Short-term capital gains', 'अल्पकालिक पूंजी अभिलाभ'),
});

/**
 * The second field contains the first and adds the gains from virtual assets. Short-term gains of
 * 40,000 and long-term gains of 60,000 give 100,000; with 5,000 from virtual assets the second
 * field is 105,000, and only that counts towards the heads.
 */
export const CapGain3 = entity('CapGain_TI3', `${PLACE}.CapGain`, {
  SumofCapGains: amount('Short-term and long-term capital gains', 'अल्पकालिक और दीर्घकालिक पूंजी अभिलाभ'),
  TotalCapGains: amount('Capital gains', 'पूंजी अभिलाभ'),
});
