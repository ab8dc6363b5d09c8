/*
 * Declares the lines of Schedule A, from what was spent to what counts as application. Part A
 * holds the spending by object, part B takes off what is not allowed, and part C splits A by the
 * source of the money, so that C 1 keeps what this year's income paid for. D is C 1 less B, and
 * the last lines adjust it for bills paid late. One helper gives most lines the same columns for
 * revenue, capital and total, with the help on the first alone. Nothing is added up here: the
 * texts tell the user which amounts must stand in two places.
 */
import { days, portions } from '../../../law/year';
import { amount, en, entity, hi, table, text, type FieldOptions } from '../../define';

/**
 * The names passed to `spent` are appended to this path, so renaming one moves its line in the
 * return, whatever the constant is called.
 */
const PLACE = 'ITRForm7.ScheduleA';
/**
 * The percentage of a donation that remains after line B 2. If 15% is not applied, this is 85. The
 * help on unpaid and late-paid donations uses it, so that they are entered net of what B 2 takes
 * off.
 */
const donationsApplied = 100 - portions.donationsNotApplied;

/** Returns a line of the schedule, with revenue and capital expenditure. */
const spent = (
  name: string,
  english: string,
  hindi: string,
  { signed, help }: Pick<FieldOptions, 'signed' | 'help'> = {},
) =>
  entity(name, `${PLACE}.${name}`, {
    Revenue: amount(english, hindi, { signed, help }),
    Capital: amount(english, hindi, { signed }),
    Total: amount(english, hindi, { signed }),
  });

// A: application to the stated objects, from any source

export const OtherThanCorpus = spent(
  'OtherThanCorpus',
  'Donation, other than corpus, to a trust or institution registered under section 12AB',
  'धारा 12कख के अधीन पंजीकृत न्यास या संस्था को कॉर्पस से भिन्न संदान',
  {
    help: [
      `Enter the whole donation if this year’s income paid for it, and again in B 3 if the receiver’s objects differ. B 2 takes ${portions.donationsNotApplied}% off again. A donation out of other money belongs in A 10, but one out of a Form 10 accumulation only in line 10 of Schedule I. If the organisation has ended, only this year’s income among what it handed over belongs in Schedule A.`,
      `इस वर्ष की आय में से दिया गया पूरा संदान भरें, और यदि पाने वाले के उद्देश्य भिन्न हैं, तो B 3 में भी। B 2 में उसका ${portions.donationsNotApplied} % फिर घट जाता है। किसी अन्य राशि में से दिया गया संदान A 10 में आता है, पर प्रपत्र 10 के संचय में से दिया गया केवल अनुसूची "आई" की पंक्ति 10 में। यदि संगठन समाप्त हो गया है, तो उसने जो दे दिया, उसमें से केवल इस वर्ष की आय अनुसूची ए में आती है।`,
    ],
  },
);
/**
 * Shares the rules of the donation above, and its help differs only in lacking the sentence on an
 * organisation that has ended. A change to the common part must be made in both, and in both
 * languages.
 */
export const DonationsOthCorpus_us_23C = spent(
  'DonationsOthCorpus_us_23C',
  'Donation, other than corpus, to an institution approved under section 10(23C)(iv), (v), (vi) or (via)',
  'धारा 10(23ग)(iv), (v), (vi) या (viक) के अधीन अनुमोदित संस्था को कॉर्पस से भिन्न संदान',
  {
    help: [
      `Enter the whole donation if this year’s income paid for it, and again in B 3 if the receiver’s objects differ. B 2 takes ${portions.donationsNotApplied}% off again. A donation out of other money belongs in A 10, but one out of a Form 10 accumulation only in line 10 of Schedule I.`,
      `इस वर्ष की आय में से दिया गया पूरा संदान भरें, और यदि पाने वाले के उद्देश्य भिन्न हैं, तो B 3 में भी। B 2 में उसका ${portions.donationsNotApplied} % फिर घट जाता है। किसी अन्य राशि में से दिया गया संदान A 10 में आता है, पर प्रपत्र 10 के संचय में से दिया गया केवल अनुसूची "आई" की पंक्ति 10 में।`,
    ],
  },
);
/**
 * This is A 2, and the lines follow in order up to A 9, general public utility. The numbers stand
 * only in the texts: “A 4” in the help of A 10 means Educational. Moving or inserting a line would
 * make those texts point to the wrong place. Lines without options rely on the default `{}` in
 * `spent`, as destructuring undefined would throw.
 */
export const Religious = spent('Religious', 'Religious', 'धार्मिक');
export const ReliefOfPoor = spent('ReliefOfPoor', 'Relief of the poor', 'निर्धनों की सहायता');
export const Educational = spent('Educational', 'Educational', 'शैक्षणिक');
export const Yoga = spent('Yoga', 'Yoga', 'योगाभ्यास');
export const MedicalRelief = spent('MedicalRelief', 'Medical relief', 'चिकित्सा सहायता');
export const PreservationOfEnvrmnt = spent(
  'PreservationOfEnvrmnt',
  'Preservation of environment (including watersheds, forests and wildlife)',
  'पर्यावरण का परिरक्षण (जल-संभर, वन और वन्य जीव सहित)',
);
export const PreservationOfMonuments = spent(
  'PreservationOfMonuments',
  'Preservation of monuments or places or objects of artistic or historic interest',
  'स्मारकों या कलात्मक या ऐतिहासिक महत्व के स्थानों या वस्तुओं का परिरक्षण',
);
export const GeneralPublicUtility = spent(
  'GeneralPublicUtility',
  'Any other object of general public utility',
  'सामान्य लोक उपयोगिता का कोई अन्य उद्देश्य',
);
/**
 * This is A 10. Besides general costs it takes donations that part B or C then takes off, because
 * an amount can only come off if part A has it first.
 */
export const ApplicationUnder1to9Above = spent(
  'ApplicationUnder1to9Above',
  'Application that cannot be put under 1 to 9 above',
  'ऊपर 1 से 9 में न आने वाला उपयोजन',
  {
    help: [
      'Enter office costs, bank charges and audit fees here, but the interest on a loan for a school building in A 4. Interest for an office building belongs here. So do legal fees, and municipal tax, repairs and the watchman of a let building. Corpus donations to other trusts belong here and mostly in B 1, too. What founders, trustees, their relatives and firms were paid beyond a fair price belongs here if no other line has it, and in line 3 of Schedule 115BBI. Leave out deficits of earlier years.',
      'कार्यालय व्यय, बैंक प्रभार और लेखापरीक्षा शुल्क यहाँ भरें, पर विद्यालय भवन के ऋण का ब्याज A 4 में। कार्यालय भवन के ऋण का ब्याज यहाँ आता है। विधिक शुल्क और किराए पर दिए गए भवन का नगरपालिका कर, मरम्मत और चौकीदार का खर्च भी यहाँ आते हैं। अन्य न्यासों को कॉर्पस संदान यहाँ और प्रायः B 1 में भी आता है। संस्थापकों, न्यासियों, उनके नातेदारों और फर्मों को उचित मूल्य से अधिक चुकाई गई राशि यहाँ आती है, यदि वह किसी अन्य पंक्ति में नहीं है, और अनुसूची 115खखझ की पंक्ति 3 में भी। पिछले वर्षों का घाटा न भरें।',
    ],
  },
);

/**
 * Gives both columns of A 11 the same label. As in `spent`, only the first column gets the help,
 * so that it does not appear twice.
 */
const newAsset = (help?: FieldOptions['help']) =>
  amount(
    'Cost of new asset for exemption under section 11(1A)',
    'धारा 11(1क) के अधीन छूट के लिए नई आस्ति की लागत',
    { help },
  );
/**
 * Not made with `spent`, because the cost of an asset has no revenue column. Code that goes
 * through the lines of part A must expect `Revenue` to be absent here. The user enters the prices
 * in the entity below, whose `AmongObjects` says how much of the new price may still stand in A 2
 * to A 10. Entering the whole price there as well could count the same money twice.
 */
export const CostOfAssetExpUS111A = entity('CostOfAssetExpUS111A', `${PLACE}.CostOfAssetExpUS111A`, {
  Capital: newAsset([
    'If you sold a vehicle, machine or building at a gain and bought another for the objects, enter both prices above this table. This line then fills itself. Of the new price, enter in A 2 to A 10 only what is shown above the table for them. The fields for the prices appear once line 8 of Schedule AI has the gain. Under section 11 alone, the price may also go into other assets, units or a deposit of six months or more. Sold units count like sold assets.',
    'यदि वाहन, मशीन या भवन अभिलाभ पर बेचा गया और उद्देश्यों के लिए दूसरा खरीदा गया, तो दोनों मूल्य इस तालिका के ऊपर भरें। तब यह पंक्ति अपने-आप भर जाती है। नई आस्ति के मूल्य में से A 2 से A 10 में केवल उतनी राशि भरें, जितनी तालिका के ऊपर उनके लिए दिखती है। मूल्य भरने की जगह तब दिखती है, जब अनुसूची एआई की पंक्ति 8 में अभिलाभ हो। केवल धारा 11 में मूल्य अन्य आस्ति, यूनिट या छह मास या अधिक की जमा में भी लग सकता है। बेची गई यूनिट भी बेची गई आस्ति की तरह गिनी जाती है।',
  ]),
  Total: newAsset(),
});
/** The amounts from which line A 11 is computed. */
export const ReplacedAsset = entity('ReplacedAsset', false, {
  OldPrice: amount(
    'Price of the asset that was sold, less the expenses of the sale',
    'बेची गई आस्ति का विक्रय मूल्य, विक्रय का व्यय घटाकर',
  ),
  NewPrice: amount('Price of the new asset bought with it', 'उससे खरीदी गई नई आस्ति का मूल्य', {
    help: [
      'Under section 11, add units and bank deposits of six months or more, up to the old price.',
      'धारा 11 में यूनिट और छह मास या अधिक की बैंक जमा भी जोड़ें, पुराने मूल्य तक।',
    ],
  }),
  AmongObjects: amount(
    'Enter only this much in A 2 to A 10, nothing of units or a deposit',
    'A 2 से A 10 में केवल इतनी राशि भरें, यूनिट या जमा में से कुछ नहीं',
  ),
  Gain: amount(
    'Gain on it, if other assets were sold, too, and not replaced',
    'उस पर अभिलाभ, यदि अन्य आस्तियाँ भी बेची गईं जिनके बदले कुछ नहीं खरीदा गया',
  ),
});
/**
 * Has `false` instead of a path, like `ReplacedAsset`, so it has no place under Schedule A. Its
 * name as an entity is `ComparedApplication`, which differs from the constant.
 */
export const Overspent = entity('ComparedApplication', false, {
  BeyondIncome: amount('Applied beyond the income of the year', 'वर्ष की आय से अधिक उपयोजित राशि'),
});
/**
 * The starting point for part C: with 1,000 here and 300 paid out of corpus, C 1 is 700.
 */
export const TotalA = spent('TotalA', 'Applied to the stated objects', 'घोषित उद्देश्यों के लिए उपयोजित राशि');

// B: parts of A that do not count as application

export const TotalB = spent(
  'TotalB',
  'Expenditure in A not allowed as application',
  'A में शामिल व्यय जो उपयोजन के रूप में अनुज्ञात नहीं',
);
/**
 * This is B 1. The donation must stand in A 10 as well: 1,000 there and 1,000 here cancel out.
 * Entered here alone, it would lower D by 1,000 that part A never had.
 */
export const DonationOtherThanTrust = spent(
  'DonationOtherThanTrust',
  'Corpus donation to another trust or institution (registered under section 12AB or approved under section 10(23C))',
  'अन्य न्यास या संस्था को कॉर्पस संदान (धारा 12कख के अधीन पंजीकृत या धारा 10(23ग) के अधीन अनुमोदित)',
  {
    help: [
      'Enter the donation here and in A 10, as here it only comes off. If corpus, a loan or old deposit paid for it, take it off in part C instead.',
      'यह संदान यहाँ और A 10 में भी भरें, क्योंकि यहाँ वह केवल फिर घटता है। यदि वह कॉर्पस, ऋण या पुरानी जमा में से दिया गया, तो उसे यहाँ के बजाय भाग C में घटाएँ।',
    ],
  },
);
/**
 * The percentage comes from the same figure as the help of A 1 and `donationsApplied`, so the
 * three agree. At 15%, a donation of 1,000 in A 1 gives 150 here and leaves 850.
 */
export const DonationTowardsOtherThanCorpus = spent(
  'DonationTowardsOtherThanCorpus',
  `${portions.donationsNotApplied}% of the donations, other than corpus, to other trusts and institutions (A 1)`,
  `अन्य न्यासों और संस्थाओं को कॉर्पस से भिन्न संदान (A 1) का ${portions.donationsNotApplied} %`,
);
/**
 * This is B 3. Its counterpart is A 1 and not A 10, unlike the other donations in this part. The
 * help changes that to A 10 if other money than this year's income paid for it, because B 2 takes
 * its share of whatever stands in A 1.
 */
export const DonationNotSameObject = spent(
  'DonationNotSameObject',
  'Donation to a trust or institution not having the same objects',
  'भिन्न उद्देश्यों वाले न्यास या संस्था को संदान',
  {
    help: [
      'Enter the donation here and in A 1, as here it only comes off. If corpus, a loan or old deposit paid for it, use A 10 and part C instead.',
      'यह संदान यहाँ और A 1 में भी भरें, क्योंकि यहाँ वह केवल फिर घटता है। यदि वह कॉर्पस, ऋण या पुरानी जमा में से दिया गया, तो इनके बजाय उसे A 10 और भाग C में भरें।',
    ],
  },
);
/**
 * Part B or part C may take off a donation, but not both. If corpus paid 1,000 and the amount
 * stood in A 10, here and in part C, C 1 would be 0 and D −1,000, though the donation should have
 * no effect.
 */
export const DonationToAnyPerson = spent(
  'DonationToAnyPerson',
  'Donation to any person other than a registered or approved trust or institution',
  'पंजीकृत या अनुमोदित न्यास या संस्था से भिन्न किसी व्यक्ति को संदान',
  {
    help: [
      'Enter the donation here and in A 10, but help that your objects provide for, such as to the poor, only in part A. If corpus, a loan or old deposit paid for it, take it off in part C instead.',
      'यह संदान यहाँ और A 10 में भरें, पर उद्देश्यों के अनुसार दी गई सहायता, जैसे निर्धनों को, केवल भाग A में। यदि वह कॉर्पस, ऋण या पुरानी जमा में से दिया गया, तो उसे यहाँ के बजाय भाग C में घटाएँ।',
    ],
  },
);
/**
 * Comes off here because Part B1 exempts it in a line of its own, and leaving it in D as well
 * would count it twice. The help therefore names three places, or two if the exemption is lost and
 * there is no Part B1.
 */
export const ApplicationOutSideIndia = spent(
  'ApplicationOutSideIndia',
  'Application outside India for which approval under section 11(1)(c) was obtained',
  'धारा 11(1)(ग) के अधीन अनुमोदन के साथ भारत के बाहर उपयोजन',
  {
    help: [
      'Enter this spending here, in part A and in line 4 a of Part B1, because only that line exempts it. If the exemption of the year is lost, the return has no Part B1. Then part A and this line are enough.',
      'यह व्यय यहाँ, भाग A में और भाग ख1 की पंक्ति 4 a में भरें, क्योंकि छूट उसी पंक्ति से मिलती है। यदि इस वर्ष की छूट नहीं मिलती, तो विवरणी में भाग ख1 नहीं होता। तब भाग A और यह पंक्ति काफी हैं।',
    ],
  },
);
/**
 * Unlike the line above, this one has no counterpart in Part B1: what is entered in part A and
 * here simply does not count.
 */
export const ApplicationOutSideIndiaNotObtained = spent(
  'ApplicationOutSideIndiaNotObtained',
  'Application outside India for which approval was not obtained (leave out imports)',
  'अनुमोदन के बिना भारत के बाहर उपयोजन (आयात न भरें)',
);
export const AppliedBeyondObject = spent(
  'AppliedBeyondObject',
  'Applied beyond the objects',
  'उद्देश्यों से परे उपयोजित राशि',
);
/**
 * A payment in cash or without tax deducted would be disallowed twice if it were entered here and
 * in the lines of “Total income”.
 */
export const AnyOthrDisallowableExpenditure = spent(
  'AnyOthrDisallowableExpenditure',
  'Any other disallowable expenditure',
  'कोई अन्य अननुज्ञेय व्यय',
  {
    help: [
      'Leave out payments in cash or without tax deducted, because “Total income” has lines of its own for them.',
      'नकद या कर काटे बिना किए गए भुगतान यहाँ न भरें, क्योंकि उनके लिए "कुल आय" में अलग पंक्तियाँ हैं।',
    ],
  },
);

// C: sources of the money

export const IncDerFrmPrprty = spent(
  'IncDerFrmPrprty',
  'Income of this year: what the sources below leave of A',
  'इस वर्ष की आय: A में से नीचे के स्रोतों के बाद शेष',
  { signed: true },
);
/**
 * Spending out of this money stands in part A first and comes off through this line. A donation
 * out of a Form 10 accumulation is different: the help of A 1 sends it only to Schedule I, so it
 * belongs neither in part A nor here.
 */
export const IncAccumulatedEarlierYr = spent(
  'IncAccumulatedEarlierYr',
  'Income accumulated in earlier years under section 11(2) or the third proviso to section 10(23C)',
  'पिछले वर्षों में धारा 11(2) या धारा 10(23ग) के तीसरे परंतुक के अधीन संचित आय',
);
/**
 * This income already counted as applied in an earlier year. Spending it now must therefore leave
 * C 1, or it would count a second time.
 */
export const IncDeemdPrcdngYr = spent(
  'IncDeemdPrcdngYr',
  'Income deemed to have been applied in an earlier year (Explanation 1 to section 11(1))',
  'किसी पिछले वर्ष में उपयोजित मानी गई आय (धारा 11(1) का स्पष्टीकरण 1)',
);
export const IncOfEarlierYrUpto15Per = spent(
  'IncOfEarlierYrUpto15Per',
  `Income of earlier years up to ${portions.setApart}% accumulated or set apart`,
  `पिछले वर्षों की ${portions.setApart} % तक संचित या अलग रखी गई आय`,
  {
    help: [
      'If an old deposit or investment was cashed to pay for something, such as a new roof, enter that here and in part A. What the ordinary bank account paid for stays in C 1, even out of money left from last year. A deposit of the corpus, or of money under Form 9A or 10, is not meant here.',
      'यदि किसी खर्च के लिए, जैसे नई छत के लिए, पुरानी जमा या विनिधान भुनाया गया, तो उसे यहाँ और भाग A में भरें। सामान्य बैंक खाते से हुआ खर्च C 1 में रहता है, चाहे वह पिछले वर्ष के शेष से हुआ हो। कॉर्पस की जमा, या प्रपत्र 9क या 10 की राशि की जमा, यहाँ नहीं आती।',
    ],
  },
);
/**
 * Corpus and the borrowed fund are sources and not kinds of spending: what they paid for must
 * stand in part A, too, or C 1 becomes too low.
 */
export const Corpus = spent('Corpus', 'Corpus', 'कॉर्पस');
export const BorrowedFund = spent('BorrowedFund', 'Borrowed fund', 'उधार ली गई निधि');

/**
 * A table, since there can be several other sources, each with a name. Its columns are called
 * OthRevAmount and OthCapAmount, not Revenue and Capital as in the lines made with `spent`, so
 * code that adds up part C has to read them separately. The help keeps grants and income out,
 * because naming them here would take them out of C 1.
 */
export const OthersIncDtls = table('OthersIncDtls', `${PLACE}.OthersIncDtls`, {
  OthNatOfInc: text('Nature of the source', 'स्रोत की प्रकृति', {
    length: 50,
    help: [
      'Name money that no other line has, such as residents’ deposits, but no grant, donation or income, even of last year. What the ordinary bank account paid out of income stays in C 1.',
      'वह स्रोत लिखें जो किसी अन्य पंक्ति में नहीं है, जैसे निवासियों की जमा, पर अनुदान, संदान या आय नहीं, पिछले वर्ष की भी नहीं। सामान्य बैंक खाते से आय का जो खर्च हुआ, वह C 1 में रहता है।',
    ],
  }),
  OthRevAmount: amount('Revenue', 'राजस्व'),
  OthCapAmount: amount('Capital', 'पूंजीगत'),
  Total: amount('Total', 'योग'),
});

// D to G: the amount that counts

export const TotAmtAppDrngPrvYr = spent(
  'TotAmtAppDrngPrvYr',
  'Applied out of the income of this year (C 1 less B)',
  'इस वर्ष की आय में से उपयोजित राशि (C 1 में से B घटाकर)',
  { signed: true },
);
/**
 * Takes unpaid amounts out again, but only as far as they are still in D. An unpaid donation of
 * 1,000 under A 1 has already lost 150 in B 2, if that takes 15%, so 850 belongs here. Entering
 * 1,000 would take off the 150 twice.
 */
export const AmountNotPaidPY = spent(
  'AmountNotPaidPY',
  `Part of D not actually paid by ${en(days.yearEnds)}`,
  `D का भाग जिसका ${hi(days.yearEnds)} तक वास्तव में भुगतान नहीं किया गया`,
  {
    help: [
      `Enter this year’s creditors and outstanding expenses here again, also for assets, as far as part A holds them. Provisions, such as for gratuity, belong here only if you entered them in part A. Leave out what part B takes off: of an unpaid donation under A 1, enter ${donationsApplied}%. If the exemption of the year is lost, this line changes nothing.`,
      `इस वर्ष के लेनदार और बकाया व्यय, आस्तियों के भी, यहाँ भी भरें, जितने भाग A में हैं। प्रावधान, जैसे ग्रेच्युटी के लिए, यहाँ तभी आते हैं, जब आपने उन्हें भाग A में भरा है। जो भाग B में घटता है, उसे न भरें: A 1 के जिस संदान का भुगतान नहीं हुआ, उसका ${donationsApplied} % भरें। वर्ष की छूट न मिलने पर इस पंक्ति से कुछ नहीं बदलता।`,
    ],
  },
);
/**
 * The counterpart of the line above, one year later. If 700 was left unpaid last year and 500 of
 * it was paid now, 500 belongs here. In part A it would count a second time, and if it had already
 * counted last year, it belongs in neither.
 */
export const AmountPaidPY = spent(
  'AmountPaidPY',
  'Paid during the year, accrued in an earlier year and not claimed as application then',
  'वर्ष में भुगतान की गई राशि, जो किसी पिछले वर्ष में प्रोद्भूत हुई और तब जिसका दावा नहीं किया गया',
  {
    help: [
      `What you paid this year of last year’s unpaid bills belongs here, and not in part A. Leave out what already counted then. These bills are last year’s creditors and outstanding expenses. Gratuity paid out of an old provision belongs in part A, if the provision had not counted. Of donations to other trusts, enter ${donationsApplied}%. A deficit does not belong here. If the exemption of the year is lost, this line changes nothing.`,
      `पिछले वर्ष के बकाया बिलों में से जो इस वर्ष चुकाया गया, वह यहाँ आता है, भाग A में नहीं। जो तब गिना जा चुका है, उसे न भरें। ये बिल पिछले वर्ष के लेनदार और बकाया व्यय हैं। पुराने प्रावधान में से चुकाई गई ग्रेच्युटी भाग A में आती है, यदि वह प्रावधान पहले नहीं गिना गया। अन्य न्यासों को संदानों का ${donationsApplied} % भरें। घाटा यहाँ नहीं आता। वर्ष की छूट न मिलने पर इस पंक्ति से कुछ नहीं बदलता।`,
    ],
  },
);
/**
 * Signed like C 1 and D, because D can fall below zero and this line must be able to follow. With
 * 400 in part A, 300 from other sources and 250 in part B, C 1 is 100 and D is −150. The remaining
 * lines made with `spent` are not marked as signed.
 */
export const TotalAmt = spent('TotalAmt', 'Allowed as application', 'उपयोजन के रूप में अनुज्ञात राशि', {
  signed: true,
});
