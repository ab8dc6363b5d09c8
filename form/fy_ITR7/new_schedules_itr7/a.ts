/*
 * Declares the amounts of the application schedule, from sums spent on the objects down to the
 * total allowed. The labels use letters: A is the amount applied, B the part of it not allowed, C
 * the source of the funds, D the remainder, E the unpaid part of D and F earlier dues paid now.
 * The labels give D as A less B less C 2 to C 7, and the last total as D less E plus F. Most lines
 * have a revenue, a capital and a total figure. No sum is worked out here.
 */
import { amount, entity, table } from '../../define';

/**
 * Each path below is this prefix plus the entity's own name, so a change here moves the whole
 * schedule.
 */
const PLACE = 'ITRForm7.ScheduleA';

/**
 * The one table among entities. Counting the sources in C from IncDerFrmPrprty, Corpus is the
 * fifth and BorrowedFund the sixth, which leaves C 7 for these other sources. Its amount fields
 * carry the prefix Oth, but Total does not.
 */
export const OthersIncDtls = table('OthersIncDtls', `${PLACE}.OthersIncDtls`, {
  OthNatOfInc: amount('Nature of the source', 'स्रोत की प्रकृति'),
  OthRevAmount: amount('Revenue', 'राजस्व'),
  OthCapAmount: amount('Capital', 'पूंजीगत'),
  Total: amount('Total', 'योग'),
});

/**
 * Together with the next entity this makes up item A 1, split by the provision under which the
 * recipient is registered or approved. Corpus donations are kept out and have an entity of their
 * own further down.
 */
export const OtherThanCorpus = entity('OtherThanCorpus', `${PLACE}.OtherThanCorpus`, {
  Revenue: amount(
    'Donation, other than corpus, to a trust or institution registered under section 12AB, revenue',
    'धारा 12कख के अधीन पंजीकृत न्यास या संस्था को कॉर्पस से भिन्न संदान: राजस्व',
  ),
  Capital: amount(
    'Donation, other than corpus, to a trust or institution registered under section 12AB, capital',
    'धारा 12कख के अधीन पंजीकृत न्यास या संस्था को कॉर्पस से भिन्न संदान: पूंजीगत',
  ),
  Total: amount(
    'Donation, other than corpus, to a trust or institution registered under section 12AB, total',
    'धारा 12कख के अधीन पंजीकृत न्यास या संस्था को कॉर्पस से भिन्न संदान: योग',
  ),
});

/**
 * Second half of item A 1. It does not take a number of its own: only so does GeneralPublicUtility
 * come out as item 9, which the label of ApplicationUnder1to9Above relies on.
 */
export const DonationsOthCorpus_us_23C = entity(
  'DonationsOthCorpus_us_23C',
  `${PLACE}.DonationsOthCorpus_us_23C`,
  {
    Revenue: amount(
      'Donation, other than corpus, to an institution approved under section 10(23C)(iv), (v), (vi) or (via), revenue',
      'धारा 10(23ग)(iv), (v), (vi) या (viक) के अधीन अनुमोदित संस्था को कॉर्पस से भिन्न संदान: राजस्व',
    ),
    Capital: amount(
      'Donation, other than corpus, to an institution approved under section 10(23C)(iv), (v), (vi) or (via), capital',
      'धारा 10(23ग)(iv), (v), (vi) या (viक) के अधीन अनुमोदित संस्था को कॉर्पस से भिन्न संदान: पूंजीगत',
    ),
    Total: amount(
      'Donation, other than corpus, to an institution approved under section 10(23C)(iv), (v), (vi) or (via), total',
      'धारा 10(23ग)(iv), (v), (vi) या (viक) के अधीन अनुमोदित संस्था को कॉर्पस से भिन्न संदान: योग',
    ),
  },
);

/**
 * Item 2 of A, the first of the lines arranged by object instead of by recipient.
 */
export const Religious = entity('Religious', `${PLACE}.Religious`, {
  Revenue: amount('Religious, revenue', 'धार्मिक: राजस्व'),
  Capital: amount('Religious, capital', 'धार्मिक: पूंजीगत'),
  Total: amount('Religious, total', 'धार्मिक: योग'),
});

/**
 * Item 3 of A. The three figures are separate fields, so a changed revenue or capital figure does
 * not alter Total by anything declared here.
 */
export const ReliefOfPoor = entity('ReliefOfPoor', `${PLACE}.ReliefOfPoor`, {
  Revenue: amount('Relief of the poor, revenue', 'निर्धनों की सहायता: राजस्व'),
  Capital: amount('Relief of the poor, capital', 'निर्धनों की सहायता: पूंजीगत'),
  Total: amount('Relief of the poor, total', 'निर्धनों की सहायता: योग'),
});

/**
 * Item 4 of A. Revenue of 300 and capital of 200 would call for a Total of 500, and the same holds
 * for the neighbouring objects.
 */
export const Educational = entity('Educational', `${PLACE}.Educational`, {
  Revenue: amount('Educational, revenue', 'शैक्षणिक: राजस्व'),
  Capital: amount('Educational, capital', 'शैक्षणिक: पूंजीगत'),
  Total: amount('Educational, total', 'शैक्षणिक: योग'),
});

/**
 * Item 5 of A, kept apart from education and medical relief, so an amount entered here should not
 * be repeated there.
 */
export const Yoga = entity('Yoga', `${PLACE}.Yoga`, {
  Revenue: amount('Yoga, revenue', 'योगाभ्यास: राजस्व'),
  Capital: amount('Yoga, capital', 'योगाभ्यास: पूंजीगत'),
  Total: amount('Yoga, total', 'योगाभ्यास: योग'),
});

/**
 * Item 6 of A. The name is written three times, as the export, as the entity name and as the end
 * of the path; a rename has to cover them all.
 */
export const MedicalRelief = entity('MedicalRelief', `${PLACE}.MedicalRelief`, {
  Revenue: amount('Medical relief, revenue', 'चिकित्सा सहायता: राजस्व'),
  Capital: amount('Medical relief, capital', 'चिकित्सा सहायता: पूंजीगत'),
  Total: amount('Medical relief, total', 'चिकित्सा सहायता: योग'),
});

/**
 * Item 7 of A. The shortened spelling is part of the path as well, so correcting it would change
 * where the amounts are stored.
 */
export const PreservationOfEnvrmnt = entity('PreservationOfEnvrmnt', `${PLACE}.PreservationOfEnvrmnt`, {
  Revenue: amount(
    'Preservation of environment (including watersheds, forests and wildlife), revenue',
    'पर्यावरण का परिरक्षण (जल-संभर, वन और वन्य जीव सहित): राजस्व',
  ),
  Capital: amount(
    'Preservation of environment (including watersheds, forests and wildlife), capital',
    'पर्यावरण का परिरक्षण (जल-संभर, वन और वन्य जीव सहित): पूंजीगत',
  ),
  Total: amount(
    'Preservation of environment (including watersheds, forests and wildlife), total',
    'पर्यावरण का परिरक्षण (जल-संभर, वन और वन्य जीव सहित): योग',
  ),
});

/**
 * Item 8 of A, covering both buildings or places and movable objects of artistic or historic
 * interest.
 */
export const PreservationOfMonuments = entity('PreservationOfMonuments', `${PLACE}.PreservationOfMonuments`, {
  Revenue: amount(
    'Preservation of monuments or places or objects of artistic or historic interest, revenue',
    'स्मारकों या कलात्मक या ऐतिहासिक महत्व के स्थानों या वस्तुओं का परिरक्षण: राजस्व',
  ),
  Capital: amount(
    'Preservation of monuments or places or objects of artistic or historic interest, capital',
    'स्मारकों या कलात्मक या ऐतिहासिक महत्व के स्थानों या वस्तुओं का परिरक्षण: पूंजीगत',
  ),
  Total: amount(
    'Preservation of monuments or places or objects of artistic or historic interest, total',
    'स्मारकों या कलात्मक या ऐतिहासिक महत्व के स्थानों या वस्तुओं का परिरक्षण: योग',
  ),
});

/**
 * Item 9 of A and the last named object. The word "other" in the label makes it the place for
 * public purposes that fit none of the objects before it.
 */
export const GeneralPublicUtility = entity('GeneralPublicUtility', `${PLACE}.GeneralPublicUtility`, {
  Revenue: amount(
    'Any other object of general public utility, revenue',
    'सामान्य लोक उपयोगिता का कोई अन्य उद्देश्य: राजस्व',
  ),
  Capital: amount(
    'Any other object of general public utility, capital',
    'सामान्य लोक उपयोगिता का कोई अन्य उद्देश्य: पूंजीगत',
  ),
  Total: amount(
    'Any other object of general public utility, total',
    'सामान्य लोक उपयोगिता का कोई अन्य उद्देश्य: योग',
  ),
});

/**
 * Item 10, the remainder of A. The numbers 1 to 9 stand in both the name and the labels, so adding
 * or removing an object above makes them wrong.
 */
export const ApplicationUnder1to9Above = entity(
  'ApplicationUnder1to9Above',
  `${PLACE}.ApplicationUnder1to9Above`,
  {
    Revenue: amount(
      'Application that cannot be put under 1 to 9 above, revenue',
      'ऊपर 1 से 9 में न आने वाला उपयोजन: राजस्व',
    ),
    Capital: amount(
      'Application that cannot be put under 1 to 9 above, capital',
      'ऊपर 1 से 9 में न आने वाला उपयोजन: पूंजीगत',
    ),
    Total: amount(
      'Application that cannot be put under 1 to 9 above, total',
      'ऊपर 1 से 9 में न आने वाला उपयोजन: योग',
    ),
  },
);

/**
 * Has no Revenue field, since the cost of a new asset is a capital outlay. Code that goes through
 * the entities and reads Revenue, Capital and Total has to allow for its absence here, and when A
 * is totalled this line adds to the capital and total columns alone.
 */
export const CostOfAssetExpUS111A = entity('CostOfAssetExpUS111A', `${PLACE}.CostOfAssetExpUS111A`, {
  Capital: amount(
    'Cost of new asset for exemption under section 11(1A), capital',
    'धारा 11(1क) के अधीन छूट के लिए नई आस्ति की लागत: पूंजीगत',
  ),
  Total: amount(
    'Cost of new asset for exemption under section 11(1A), total',
    'धारा 11(1क) के अधीन छूट के लिए नई आस्ति की लागत: योग',
  ),
});

/**
 * Closes section A. With 600 revenue and 400 capital in the lines above, the three figures would
 * be 600, 400 and 1,000. It is the starting figure from which B and the sources in C are taken off
 * to reach D.
 */
export const TotalA = entity('TotalA', `${PLACE}.TotalA`, {
  Revenue: amount('Total A, revenue', 'A का योग: राजस्व'),
  Capital: amount('Total A, capital', 'A का योग: पूंजीगत'),
  Total: amount('Total A: amount applied to the stated objects', 'A का योग: घोषित उद्देश्यों के लिए उपयोजित राशि'),
});

/**
 * Declared before its parts, whereas TotalA comes after them. Its label speaks of expenditure in
 * A, so an amount belongs here only if it has been counted there too; otherwise A less B would
 * take off something never added.
 */
export const TotalB = entity('TotalB', `${PLACE}.TotalB`, {
  Revenue: amount('Total B, revenue', 'B का योग: राजस्व'),
  Capital: amount('Total B, capital', 'B का योग: पूंजीगत'),
  Total: amount(
    'Total B: expenditure in A not allowed as application',
    'B का योग: A में शामिल व्यय जो उपयोजन के रूप में अनुज्ञात नहीं',
  ),
});

/**
 * Holds corpus donations, the counterpart of the donations in A 1. The name does not show this, so
 * go by the label when linking a figure to it.
 */
export const DonationOtherThanTrust = entity('DonationOtherThanTrust', `${PLACE}.DonationOtherThanTrust`, {
  Revenue: amount(
    'Corpus donation to another trust or institution (registered under section 12AB or approved under section 10(23C)), revenue',
    'अन्य न्यास या संस्था को कॉर्पस संदान (धारा 12कख के अधीन पंजीकृत या धारा 10(23ग) के अधीन अनुमोदित): राजस्व',
  ),
  Capital: amount(
    'Corpus donation to another trust or institution (registered under section 12AB or approved under section 10(23C)), capital',
    'अन्य न्यास या संस्था को कॉर्पस संदान (धारा 12कख के अधीन पंजीकृत या धारा 10(23ग) के अधीन अनुमोदित): पूंजीगत',
  ),
  Total: amount(
    'Corpus donation to another trust or institution (registered under section 12AB or approved under section 10(23C)), total',
    'अन्य न्यास या संस्था को कॉर्पस संदान (धारा 12कख के अधीन पंजीकृत या धारा 10(23ग) के अधीन अनुमोदित): योग',
  ),
});

/**
 * Based on A 1, hence on OtherThanCorpus and DonationsOthCorpus_us_23C taken together. Donations
 * of 120,000 and 80,000 make 200,000, of which 15 % is 30,000; the other 170,000 stays in the
 * application. The rate stands in the labels only, and nothing here calculates it.
 */
export const DonationTowardsOtherThanCorpus = entity(
  'DonationTowardsOtherThanCorpus',
  `${PLACE}.DonationTowardsOtherThanCorpus`,
  {
    Revenue: amount(
      '15 % of the donations, other than corpus, to other trusts and institutions (A 1), revenue',
      'अन्य न्यासों और संस्थाओं को कॉर्पस से भिन्न संदान (A 1) का 15 %: राजस्व',
    ),
    Capital: amount(
      '15 % of the donations, other than corpus, to other trusts and institutions (A 1), capital',
      'अन्य न्यासों और संस्थाओं को कॉर्पस से भिन्न संदान (A 1) का 15 %: पूंजीगत',
    ),
    Total: amount(
      '15 % of the donations, other than corpus, to other trusts and institutions (A 1), total',
      'अन्य न्यासों और संस्थाओं को कॉर्पस से भिन्न संदान (A 1) का 15 %: योग',
    ),
  },
);

/**
 * The test is the recipient's objects, not its registration, which sets it apart from the next
 * entity.
 */
export const DonationNotSameObject = entity('DonationNotSameObject', `${PLACE}.DonationNotSameObject`, {
  Revenue: amount(
    'Donation to a trust or institution not having the same objects, revenue',
    'भिन्न उद्देश्यों वाले न्यास या संस्था को संदान: राजस्व',
  ),
  Capital: amount(
    'Donation to a trust or institution not having the same objects, capital',
    'भिन्न उद्देश्यों वाले न्यास या संस्था को संदान: पूंजीगत',
  ),
  Total: amount(
    'Donation to a trust or institution not having the same objects, total',
    'भिन्न उद्देश्यों वाले न्यास या संस्था को संदान: योग',
  ),
});

/**
 * Here the recipient is neither registered nor approved. A donation should be entered under one of
 * these two lines, not both, or B takes it off twice.
 */
export const DonationToAnyPerson = entity('DonationToAnyPerson', `${PLACE}.DonationToAnyPerson`, {
  Revenue: amount(
    'Donation to any person other than a registered or approved trust or institution, revenue',
    'पंजीकृत या अनुमोदित न्यास या संस्था से भिन्न किसी व्यक्ति को संदान: राजस्व',
  ),
  Capital: amount(
    'Donation to any person other than a registered or approved trust or institution, capital',
    'पंजीकृत या अनुमोदित न्यास या संस्था से भिन्न किसी व्यक्ति को संदान: पूंजीगत',
  ),
  Total: amount(
    'Donation to any person other than a registered or approved trust or institution, total',
    'पंजीकृत या अनुमोदित न्यास या संस्था से भिन्न किसी व्यक्ति को संदान: योग',
  ),
});

/**
 * Spending abroad is divided by approval, and this is the approved half. The capital S in
 * "OutSide" is part of the path.
 */
export const ApplicationOutSideIndia = entity('ApplicationOutSideIndia', `${PLACE}.ApplicationOutSideIndia`, {
  Revenue: amount(
    'Application outside India for which approval under section 11(1)(c) was obtained, revenue',
    'धारा 11(1)(ग) के अधीन अनुमोदन के साथ भारत के बाहर उपयोजन: राजस्व',
  ),
  Capital: amount(
    'Application outside India for which approval under section 11(1)(c) was obtained, capital',
    'धारा 11(1)(ग) के अधीन अनुमोदन के साथ भारत के बाहर उपयोजन: पूंजीगत',
  ),
  Total: amount(
    'Application outside India for which approval under section 11(1)(c) was obtained, total',
    'धारा 11(1)(ग) के अधीन अनुमोदन के साथ भारत के बाहर उपयोजन: योग',
  ),
});

/**
 * The unapproved half of spending abroad. Its name begins with the whole name of the approved
 * entity, so a search or match by prefix finds both.
 */
export const ApplicationOutSideIndiaNotObtained = entity(
  'ApplicationOutSideIndiaNotObtained',
  `${PLACE}.ApplicationOutSideIndiaNotObtained`,
  {
    Revenue: amount(
      'Application outside India for which approval was not obtained, revenue',
      'अनुमोदन के बिना भारत के बाहर उपयोजन: राजस्व',
    ),
    Capital: amount(
      'Application outside India for which approval was not obtained, capital',
      'अनुमोदन के बिना भारत के बाहर उपयोजन: पूंजीगत',
    ),
    Total: amount(
      'Application outside India for which approval was not obtained, total',
      'अनुमोदन के बिना भारत के बाहर उपयोजन: योग',
    ),
  },
);

/**
 * Concerns the purpose of the spending, while the donation lines above concern the recipient.
 */
export const AppliedBeyondObject = entity('AppliedBeyondObject', `${PLACE}.AppliedBeyondObject`, {
  Revenue: amount('Applied beyond the objects, revenue', 'उद्देश्यों से परे उपयोजित राशि: राजस्व'),
  Capital: amount('Applied beyond the objects, capital', 'उद्देश्यों से परे उपयोजित राशि: पूंजीगत'),
  Total: amount('Applied beyond the objects, total', 'उद्देश्यों से परे उपयोजित राशि: योग'),
});

/**
 * Takes what fits none of the earlier disallowances, and is the last line before the labels turn
 * from spending to its sources.
 */
export const AnyOthrDisallowableExpenditure = entity(
  'AnyOthrDisallowableExpenditure',
  `${PLACE}.AnyOthrDisallowableExpenditure`,
  {
    Revenue: amount('Any other disallowable expenditure, revenue', 'कोई अन्य अननुज्ञेय व्यय: राजस्व'),
    Capital: amount('Any other disallowable expenditure, capital', 'कोई अन्य अननुज्ञेय व्यय: पूंजीगत'),
    Total: amount('Any other disallowable expenditure, total', 'कोई अन्य अननुज्ञेय व्यय: योग'),
  },
);

/**
 * First source in C, and the one that is not taken off: the label of D subtracts C 2 to C 7 and
 * leaves C 1 out. What was paid from this year's income therefore remains in the amount applied.
 * Total has a fuller label than the other two figures and does not end in "total".
 */
export const IncDerFrmPrprty = entity('IncDerFrmPrprty', `${PLACE}.IncDerFrmPrprty`, {
  Revenue: amount('Income of this year, revenue', 'इस वर्ष की आय: राजस्व'),
  Capital: amount('Income of this year, capital', 'इस वर्ष की आय: पूंजीगत'),
  Total: amount(
    'Income derived from the property or earned during the previous year',
    'संपत्ति से व्युत्पन्न या पूर्ववर्ष में अर्जित आय',
  ),
});

/**
 * C 2, the first source taken off in reaching D. Spending met from income accumulated in earlier
 * years thus does not count as application of this year's income.
 */
export const IncAccumulatedEarlierYr = entity('IncAccumulatedEarlierYr', `${PLACE}.IncAccumulatedEarlierYr`, {
  Revenue: amount(
    'Income accumulated under section 11(2) or the third proviso to section 10(23C) in earlier years, revenue',
    'पिछले वर्षों में धारा 11(2) या धारा 10(23ग) के तीसरे परंतुक के अधीन संचित आय: राजस्व',
  ),
  Capital: amount(
    'Income accumulated under section 11(2) or the third proviso to section 10(23C) in earlier years, capital',
    'पिछले वर्षों में धारा 11(2) या धारा 10(23ग) के तीसरे परंतुक के अधीन संचित आय: पूंजीगत',
  ),
  Total: amount(
    'Income accumulated under section 11(2) or the third proviso to section 10(23C) in earlier years, total',
    'पिछले वर्षों में धारा 11(2) या धारा 10(23ग) के तीसरे परंतुक के अधीन संचित आय: योग',
  ),
});

/**
 * C 3. It differs from the line before in that the income was deemed applied in a preceding year,
 * not accumulated, so the two should not hold the same sum.
 */
export const IncDeemdPrcdngYr = entity('IncDeemdPrcdngYr', `${PLACE}.IncDeemdPrcdngYr`, {
  Revenue: amount(
    'Income deemed to have been applied in a preceding year under clause (2) of Explanation 1 to section 11(1), revenue',
    'धारा 11(1) के स्पष्टीकरण 1 के खंड (2) के अधीन किसी पिछले वर्ष में उपयोजित मानी गई आय: राजस्व',
  ),
  Capital: amount(
    'Income deemed to have been applied in a preceding year under clause (2) of Explanation 1 to section 11(1), capital',
    'धारा 11(1) के स्पष्टीकरण 1 के खंड (2) के अधीन किसी पिछले वर्ष में उपयोजित मानी गई आय: पूंजीगत',
  ),
  Total: amount(
    'Income deemed to have been applied in a preceding year under clause (2) of Explanation 1 to section 11(1), total',
    'धारा 11(1) के स्पष्टीकरण 1 के खंड (2) के अधीन किसी पिछले वर्ष में उपयोजित मानी गई आय: योग',
  ),
});

/**
 * C 4. The 15 % here limits income set apart in earlier years; it has nothing to do with the 15 %
 * of donations in B, although both figures read alike in the labels.
 */
export const IncOfEarlierYrUpto15Per = entity('IncOfEarlierYrUpto15Per', `${PLACE}.IncOfEarlierYrUpto15Per`, {
  Revenue: amount(
    'Income of earlier years up to 15 % accumulated or set apart, revenue',
    'पिछले वर्षों की 15 % तक संचित या अलग रखी गई आय: राजस्व',
  ),
  Capital: amount(
    'Income of earlier years up to 15 % accumulated or set apart, capital',
    'पिछले वर्षों की 15 % तक संचित या अलग रखी गई आय: पूंजीगत',
  ),
  Total: amount(
    'Income of earlier years up to 15 % accumulated or set apart, total',
    'पिछले वर्षों की 15 % तक संचित या अलग रखी गई आय: योग',
  ),
});

/**
 * C 5. This is corpus as a source of funds, whereas DonationOtherThanTrust holds corpus as a
 * donation paid out.
 */
export const Corpus = entity('Corpus', `${PLACE}.Corpus`, {
  Revenue: amount('Corpus, revenue', 'कॉर्पस: राजस्व'),
  Capital: amount('Corpus, capital', 'कॉर्पस: पूंजीगत'),
  Total: amount('Corpus, total', 'कॉर्पस: योग'),
});

/**
 * C 6. Spending from a loan is included in A and taken off again through this line.
 */
export const BorrowedFund = entity('BorrowedFund', `${PLACE}.BorrowedFund`, {
  Revenue: amount('Borrowed fund, revenue', 'उधार ली गई निधि: राजस्व'),
  Capital: amount('Borrowed fund, capital', 'उधार ली गई निधि: पूंजीगत'),
  Total: amount('Borrowed fund, total', 'उधार ली गई निधि: योग'),
});

/**
 * This is D. With A 1,000, B 100 and C 2 to C 7 adding up to 200, it comes to 700. If C 1 to C 7
 * together equal A less B, that is 900, then D is the same as C 1. The letters are fixed in the
 * label, so moving a section means rewriting it.
 */
export const TotAmtAppDrngPrvYr = entity('TotAmtAppDrngPrvYr', `${PLACE}.TotAmtAppDrngPrvYr`, {
  Revenue: amount('Amount applied during the previous year, revenue', 'पूर्ववर्ष में उपयोजित राशि: राजस्व'),
  Capital: amount('Amount applied during the previous year, capital', 'पूर्ववर्ष में उपयोजित राशि: पूंजीगत'),
  Total: amount(
    'Total amount applied during the previous year: A less B less C 2 to C 7',
    'पूर्ववर्ष में उपयोजित कुल राशि: A - B - (C 2 से C 7)',
  ),
});

/**
 * This is E, a part of D, so it should not exceed D. It is taken off because the amount was
 * applied but not actually paid in the year.
 */
export const AmountNotPaidPY = entity('AmountNotPaidPY', `${PLACE}.AmountNotPaidPY`, {
  Revenue: amount(
    'Part of D not actually paid during the previous year, revenue',
    'D का भाग जिसका पूर्ववर्ष में वास्तव में भुगतान नहीं किया गया: राजस्व',
  ),
  Capital: amount(
    'Part of D not actually paid during the previous year, capital',
    'D का भाग जिसका पूर्ववर्ष में वास्तव में भुगतान नहीं किया गया: पूंजीगत',
  ),
  Total: amount(
    'Part of D not actually paid during the previous year, total',
    'D का भाग जिसका पूर्ववर्ष में वास्तव में भुगतान नहीं किया गया: योग',
  ),
});

/**
 * This is F, the reverse of E: dues of an earlier year paid in this one. It is added back on
 * condition that they were not claimed as application before, since otherwise the same expense
 * would count in two years.
 */
export const AmountPaidPY = entity('AmountPaidPY', `${PLACE}.AmountPaidPY`, {
  Revenue: amount(
    'Actually paid during the previous year, accrued in an earlier year and not claimed as application then, revenue',
    'पूर्ववर्ष में वास्तव में भुगतान की गई राशि, जो किसी पिछले वर्ष में प्रोद्भूत हुई और तब उपयोजन के रूप में जिसका दावा नहीं किया गया: राजस्व',
  ),
  Capital: amount(
    'Actually paid during the previous year, accrued in an earlier year and not claimed as application then, capital',
    'पूर्ववर्ष में वास्तव में भुगतान की गई राशि, जो किसी पिछले वर्ष में प्रोद्भूत हुई और तब उपयोजन के रूप में जिसका दावा नहीं किया गया: पूंजीगत',
  ),
  Total: amount(
    'Actually paid during the previous year, accrued in an earlier year and not claimed as application then, total',
    'पूर्ववर्ष में वास्तव में भुगतान की गई राशि, जो किसी पिछले वर्ष में प्रोद्भूत हुई और तब उपयोजन के रूप में जिसका दावा नहीं किया गया: योग',
  ),
});

/**
 * The result of the schedule. Continuing from D of 700, an unpaid part of 50 and earlier dues of
 * 30 give 700 - 50 + 30 = 680. The formula is worded in the Total label; the revenue and capital
 * labels do not repeat it.
 */
export const TotalAmt = entity('TotalAmt', `${PLACE}.TotalAmt`, {
  Revenue: amount('Total amount allowed as application, revenue', 'उपयोजन के रूप में अनुज्ञात कुल राशि: राजस्व'),
  Capital: amount('Total amount allowed as application, capital', 'उपयोजन के रूप में अनुज्ञात कुल राशि: पूंजीगत'),
  Total: amount(
    'Total amount allowed as application: D less E plus F',
    'उपयोजन के रूप में अनुज्ञात कुल राशि: D - E + F',
  ),
});
