import { amount, entity } from '../../define';

const PLACE = 'ITRForm7.PartBTI3';

export const PartB_TI3 = entity('PartB_TI3', `${PLACE}.PartB_TI3`, {
  TotIncomeForPY: amount(
    'Total income for the previous year (10 of Schedule AI + C of Schedule VC)',
    'पूर्ववर्ष की कुल आय (अनुसूची एआई की पंक्ति 10 + अनुसूची वीसी की पंक्ति C)',
  ),
  TotExpIncrdInInd: amount(
    'Total expenditure incurred in India for the objects, revenue and capital, out of whatever source, with depreciation',
    'उद्देश्यों के लिए भारत में किया गया कुल व्यय: राजस्व और पूंजीगत, किसी भी स्रोत से, अवक्षयण सहित',
  ),
  IncChargeableUs11_4: amount('Income chargeable under section 11(4)', 'धारा 11(4) के अधीन प्रभार्य आय'),
  LossesOfCurrYr: amount(
    'Losses of the current year set off, against the heads alone (Schedule CYLA)',
    'मुजरा की गई चालू वर्ष की हानियाँ, केवल शीर्षों की आय में से (अनुसूची सीवाईएलए)',
  ),
  TotIncome: amount('Total income (1 - (2 - 3) + 4 + 5, + 7 - 8)', 'कुल आय (1 - (2 - 3) + 4 + 5, + 7 - 8)'),
  IncChargeableTaxSplRates: amount(
    'Income in it chargeable to tax at special rates (column (i) of Schedule SI)',
    'इसमें विशेष दरों पर कर से प्रभार्य आय (अनुसूची एसआई का स्तंभ (i))',
  ),
  DonationUs115BC: amount(
    'Anonymous donations in it, taxed at 30% under section 115BBC (D iii of Schedule VC)',
    'इसमें धारा 115खखग के अधीन 30 % पर कर योग्य अनाम संदान (अनुसूची वीसी की पंक्ति D iii)',
  ),
  IncChargblUs115BBI: amount(
    'Income in it chargeable at 30% under section 115BBI',
    'इसमें धारा 115खखझ के अधीन 30 % पर प्रभार्य आय',
  ),
  IncChargblToClause23C: amount(
    'Income chargeable at normal rates under the twenty-second proviso to section 10(23C) or section 13(10)',
    'धारा 10(23ग) के बाईसवें परंतुक या धारा 13(10) के अधीन सामान्य दरों पर प्रभार्य आय',
  ),
});

export const ExpToBeDisallowed = entity('ExpToBeDisallowed', `${PLACE}.ExpToBeDisallowed`, {
  ExpFromCorpus: amount(
    'To be disallowed: expenditure out of the corpus that stood there on 31 March 2023 (Schedule J, A1)',
    'अननुज्ञात किया जाने वाला व्यय: 31 मार्च 2023 को विद्यमान कॉर्पस में से (अनुसूची जे, A1)',
  ),
  ExpFromLoanOrBorrow: amount(
    'To be disallowed: expenditure out of a loan or borrowing (Schedule J, A2)',
    'अननुज्ञात किया जाने वाला व्यय: ऋण या उधार में से (अनुसूची जे, A2)',
  ),
  ApplicationOfInc: amount(
    'To be disallowed: depreciation of an asset whose cost was claimed as application of income in this or another year',
    'अननुज्ञात किया जाने वाला व्यय: ऐसी आस्ति का अवक्षयण जिसकी लागत का दावा इस या किसी अन्य वर्ष में आय के उपयोजन के रूप में किया गया',
  ),
  ExpInContrbtnForm: amount(
    'To be disallowed: contributions or donations to any person',
    'अननुज्ञात किया जाने वाला व्यय: किसी व्यक्ति को अंशदान या संदान',
  ),
  CapitalExp: amount('To be disallowed: capital expenditure', 'अननुज्ञात किया जाने वाला व्यय: पूंजीगत व्यय'),
  AmtDisallowableUExp_ia: amount(
    'To be disallowed: section 40(a)(ia), 30% of sums paid without deduction of tax',
    'अननुज्ञात किया जाने वाला व्यय: धारा 40(क)(iक), कर काटे बिना किए गए भुगतानों का 30 %',
  ),
  AmtDisallowableUSExp_3: amount(
    'To be disallowed: section 40A(3), payments above 10,000 in cash',
    'अननुज्ञात किया जाने वाला व्यय: धारा 40क(3), ₹ 10,000 से अधिक के नकद भुगतान',
  ),
  AmtDisallowableUSExp_3A: amount(
    'To be disallowed: section 40A(3A), cash payments for expenditure of earlier years',
    'अननुज्ञात किया जाने वाला व्यय: धारा 40क(3क), पिछले वर्षों के व्यय के नकद भुगतान',
  ),
  AnyOtherDisallowance: amount('Any other disallowance', 'कोई अन्य अननुज्ञात राशि'),
  TotExpToBeDisallowed: amount('Total expenditure to be disallowed', 'अननुज्ञात किया जाने वाला कुल व्यय'),
});

export const Additions = entity('Additions', `${PLACE}.Additions`, {
  IncChargblUs115BBI: amount(
    'Additions: income chargeable under section 115BBI (1 to 5 of Schedule 115BBI)',
    'जोड़ी जाने वाली राशियाँ: धारा 115खखझ के अधीन प्रभार्य आय (अनुसूची 115खखझ की पंक्तियाँ 1 से 5)',
  ),
  IncExpUS11: amount(
    'Additions: income deemed under an Explanation to section 11(1) that stands nowhere else',
    'जोड़ी जाने वाली राशियाँ: धारा 11(1) के किसी स्पष्टीकरण के अधीन आय मानी गई राशि, जो अन्यत्र शामिल नहीं',
  ),
  IncChargblUS12_2: amount(
    'Additions: income chargeable under section 12(2)',
    'जोड़ी जाने वाली राशियाँ: धारा 12(2) के अधीन प्रभार्य आय',
  ),
  IncExp3BSec80G2B: amount(
    'Additions: corpus of a place notified under section 80G(2)(b), deemed income under Explanation 3B to section 11(1)',
    'जोड़ी जाने वाली राशियाँ: धारा 80छ(2)(ख) के अधीन अधिसूचित स्थान का कॉर्पस, धारा 11(1) के स्पष्टीकरण 3ख के अधीन आय मानी गई राशि',
  ),
  IncExp1BSec80G2B: amount(
    'Additions: the same, under Explanation 1B to the third proviso to section 10(23C)',
    'जोड़ी जाने वाली राशियाँ: धारा 80छ(2)(ख) के अधीन अधिसूचित स्थान का कॉर्पस, धारा 10(23ग) के तीसरे परंतुक के स्पष्टीकरण 1ख के अधीन आय मानी गई राशि',
  ),
  AnyOthIncNotAllwbleIncAct: amount(
    'Additions: any other amount not allowable under the Act',
    'जोड़ी जाने वाली राशियाँ: अधिनियम के अधीन कोई अन्य अननुज्ञेय राशि',
  ),
  TotAdditions: amount('Additions, total', 'जोड़ी जाने वाली राशियाँ: योग'),
});
