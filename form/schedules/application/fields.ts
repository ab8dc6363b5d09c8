import { days, portions } from '../../../law/year';
import { amount, en, entity, hi, table, text, type FieldOptions } from '../../define';

const PLACE = 'ITRForm7.ScheduleA';
const donationsApplied = 100 - portions.donationsNotApplied;

/** A line of the schedule: what was spent on revenue and on capital account. */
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

// A: applied to the stated objects, from whatever source

export const OtherThanCorpus = spent(
  'OtherThanCorpus',
  'Donation, other than corpus, to a trust or institution registered under section 12AB',
  'धारा 12कख के अधीन पंजीकृत न्यास या संस्था को कॉर्पस से भिन्न संदान',
  {
    help: [
      "Of what was handed over when the organisation ended, only this year's income belongs in Schedule A.",
      'संगठन समाप्त होने पर जो दिया गया, उसमें से केवल इस वर्ष की आय अनुसूची ए में आती है।',
    ],
  },
);
export const DonationsOthCorpus_us_23C = spent(
  'DonationsOthCorpus_us_23C',
  'Donation, other than corpus, to an institution approved under section 10(23C)(iv), (v), (vi) or (via)',
  'धारा 10(23ग)(iv), (v), (vi) या (viक) के अधीन अनुमोदित संस्था को कॉर्पस से भिन्न संदान',
);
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
export const ApplicationUnder1to9Above = spent(
  'ApplicationUnder1to9Above',
  'Application that cannot be put under 1 to 9 above',
  'ऊपर 1 से 9 में न आने वाला उपयोजन',
  {
    help: [
      'Such as office costs, bank charges, audit and legal fees, and the municipal tax, repairs and watchman of a let building. No deficit of an earlier year: it does not count. Also what founders, trustees, their relatives and firms were paid beyond a fair price, unless another line has it; line 3 of Schedule 115BBI taxes it.',
      'जैसे कार्यालय व्यय, बैंक प्रभार, लेखापरीक्षा और विधिक शुल्क, और किराए पर दिए गए भवन का नगरपालिका कर, मरम्मत और चौकीदार का व्यय। पिछले वर्षों का घाटा नहीं: वह नहीं गिना जाता। संस्थापकों, न्यासियों, उनके नातेदारों और फर्मों को उचित मूल्य से अधिक चुकाई गई राशि भी, यदि वह किसी अन्य पंक्ति में नहीं है; उस पर अनुसूची 115खखझ की पंक्ति 3 में कर लगता है।',
    ],
  },
);

const newAsset = (help?: FieldOptions['help']) =>
  amount(
    'Cost of new asset for exemption under section 11(1A)',
    'धारा 11(1क) के अधीन छूट के लिए नई आस्ति की लागत',
    { help },
  );
export const CostOfAssetExpUS111A = entity('CostOfAssetExpUS111A', `${PLACE}.CostOfAssetExpUS111A`, {
  Capital: newAsset([
    'The gain (Schedule AI, line 8) on assets or units whose price went into assets for the objects or, under section 11 alone, others, units or deposits of six months or more.',
    'बेची गई आस्तियों या यूनिटों का अभिलाभ (अनुसूची एआई, पंक्ति 8), जिनका मूल्य उद्देश्यों की आस्ति या केवल धारा 11 में अन्य आस्ति, यूनिट या छह मास या अधिक की जमा में लगा।',
  ]),
  Total: newAsset(),
});
/** What A 11 is made of. */
export const ReplacedAsset = entity('ReplacedAsset', false, {
  OldPrice: amount(
    'Price of the asset that was sold, less the expenses of the sale',
    'बेची गई आस्ति का विक्रय मूल्य, विक्रय का व्यय घटाकर',
  ),
  NewPrice: amount('Price of the new asset bought with it', 'उससे खरीदी गई नई आस्ति का मूल्य', {
    help: [
      'Units and bank deposits of six months or more count only under section 11, up to the old price.',
      'यूनिट और छह मास या अधिक की बैंक जमा केवल धारा 11 में गिनी जाती हैं, पुराने मूल्य तक।',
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
/** How the application compares with the income of the year. */
export const Overspent = entity('ComparedApplication', false, {
  BeyondIncome: amount('Applied beyond the income of the year', 'वर्ष की आय से अधिक उपयोजित राशि'),
});
export const TotalA = spent('TotalA', 'Applied to the stated objects', 'घोषित उद्देश्यों के लिए उपयोजित राशि');

// B: what of it is no application

export const TotalB = spent(
  'TotalB',
  'Expenditure in A not allowed as application',
  'A में शामिल व्यय जो उपयोजन के रूप में अनुज्ञात नहीं',
);
export const DonationOtherThanTrust = spent(
  'DonationOtherThanTrust',
  'Corpus donation to another trust or institution (registered under section 12AB or approved under section 10(23C))',
  'अन्य न्यास या संस्था को कॉर्पस संदान (धारा 12कख के अधीन पंजीकृत या धारा 10(23ग) के अधीन अनुमोदित)',
  {
    help: ['Enter it in A 10, too: here it only comes off again.', 'इसे A 10 में भी भरें: यहाँ वह केवल फिर घटता है।'],
  },
);
export const DonationTowardsOtherThanCorpus = spent(
  'DonationTowardsOtherThanCorpus',
  `${portions.donationsNotApplied}% of the donations, other than corpus, to other trusts and institutions (A 1)`,
  `अन्य न्यासों और संस्थाओं को कॉर्पस से भिन्न संदान (A 1) का ${portions.donationsNotApplied} %`,
);
export const DonationNotSameObject = spent(
  'DonationNotSameObject',
  'Donation to a trust or institution not having the same objects',
  'भिन्न उद्देश्यों वाले न्यास या संस्था को संदान',
);
export const DonationToAnyPerson = spent(
  'DonationToAnyPerson',
  'Donation to any person other than a registered or approved trust or institution',
  'पंजीकृत या अनुमोदित न्यास या संस्था से भिन्न किसी व्यक्ति को संदान',
  {
    help: ['No help to persons that the objects provide for.', 'उद्देश्यों के अनुसार व्यक्तियों को दी गई सहायता नहीं।'],
  },
);
export const ApplicationOutSideIndia = spent(
  'ApplicationOutSideIndia',
  'Application outside India for which approval under section 11(1)(c) was obtained',
  'धारा 11(1)(ग) के अधीन अनुमोदन के साथ भारत के बाहर उपयोजन',
  {
    help: [
      'If the return has Part B1, enter it there in line 4 a, too: that exempts it.',
      'यदि विवरणी में भाग ख1 है, तो इसे वहाँ पंक्ति 4 a में भी भरें: छूट उसी से मिलती है।',
    ],
  },
);
export const ApplicationOutSideIndiaNotObtained = spent(
  'ApplicationOutSideIndiaNotObtained',
  'Application outside India for which approval was not obtained',
  'अनुमोदन के बिना भारत के बाहर उपयोजन',
);
export const AppliedBeyondObject = spent(
  'AppliedBeyondObject',
  'Applied beyond the objects',
  'उद्देश्यों से परे उपयोजित राशि',
);
export const AnyOthrDisallowableExpenditure = spent(
  'AnyOthrDisallowableExpenditure',
  'Any other disallowable expenditure',
  'कोई अन्य अननुज्ञेय व्यय',
  {
    help: [
      'No payments in cash or without tax deducted: they belong in “Total income”.',
      'नकद या कर काटे बिना किए गए भुगतान नहीं: वे "कुल आय" में आते हैं।',
    ],
  },
);

// C: where the money came from

export const IncDerFrmPrprty = spent(
  'IncDerFrmPrprty',
  'Income of this year: what the sources below leave of A',
  'इस वर्ष की आय: A में से नीचे के स्रोतों के बाद शेष',
  { signed: true },
);
export const IncAccumulatedEarlierYr = spent(
  'IncAccumulatedEarlierYr',
  'Income accumulated in earlier years under section 11(2) or the third proviso to section 10(23C)',
  'पिछले वर्षों में धारा 11(2) या धारा 10(23ग) के तीसरे परंतुक के अधीन संचित आय',
);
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
      "What A holds and an old deposit or other investment paid for, such as a new roof; not one of corpus or under Form 9A or 10. What the ordinary bank account paid for stays in C 1, even out of last year's balance.",
      'A का वह व्यय जो पुरानी सावधि जमा या अन्य विनिधान से हुआ, जैसे नई छत; कॉर्पस या प्रपत्र 9क या 10 की जमा से नहीं। सामान्य बैंक खाते से हुआ व्यय C 1 में रहता है, पिछले वर्ष के शेष से भी।',
    ],
  },
);
export const Corpus = spent('Corpus', 'Corpus', 'कॉर्पस');
export const BorrowedFund = spent('BorrowedFund', 'Borrowed fund', 'उधार ली गई निधि');

export const OthersIncDtls = table('OthersIncDtls', `${PLACE}.OthersIncDtls`, {
  OthNatOfInc: text('Nature of the source', 'स्रोत की प्रकृति', {
    length: 50,
    help: [
      'No grant, donation or income of this year: what it paid for stays in C 1.',
      'इस वर्ष का अनुदान, संदान या आय नहीं: उससे किया गया व्यय C 1 में रहता है।',
    ],
  }),
  OthRevAmount: amount('Revenue', 'राजस्व'),
  OthCapAmount: amount('Capital', 'पूंजीगत'),
  Total: amount('Total', 'योग'),
});

// D to G: what counts

export const TotAmtAppDrngPrvYr = spent(
  'TotAmtAppDrngPrvYr',
  'Applied out of the income of this year (C 1 less B)',
  'इस वर्ष की आय में से उपयोजित राशि (C 1 में से B घटाकर)',
  { signed: true },
);
export const AmountNotPaidPY = spent(
  'AmountNotPaidPY',
  `Part of D not actually paid by ${en(days.yearEnds)}`,
  `D का भाग जिसका ${hi(days.yearEnds)} तक वास्तव में भुगतान नहीं किया गया`,
  {
    help: [
      `This year's outstanding expenses and creditors, also for assets, as far as A holds them. Provisions only if A holds them, too. Of donations under A 1 enter ${donationsApplied}%: B 2 has the rest.`,
      `इस वर्ष के अदत्त व्यय और लेनदार, आस्तियों के भी, जितने A में हैं। प्रावधान केवल तब, जब वे भी A में हैं। A 1 के संदानों का ${donationsApplied} % भरें: शेष B 2 में है।`,
    ],
  },
);
export const AmountPaidPY = spent(
  'AmountPaidPY',
  'Paid during the year, accrued in an earlier year and not claimed as application then',
  'वर्ष में भुगतान की गई राशि, जो किसी पिछले वर्ष में प्रोद्भूत हुई और तब जिसका दावा नहीं किया गया',
  {
    help: [
      `Last year's creditors and outstanding expenses, and gratuity out of old provisions, if paid this year, not counted then and not in A; no deficit. Of donations to other trusts enter ${donationsApplied}%.`,
      `पिछले वर्ष के लेनदार और अदत्त व्यय, और पुराने प्रावधान से ग्रेच्युटी, यदि इस वर्ष चुकाए गए और न तब गिने गए, न A में हैं; घाटा नहीं। अन्य न्यासों को संदानों का ${donationsApplied} % भरें।`,
    ],
  },
);
export const TotalAmt = spent('TotalAmt', 'Allowed as application', 'उपयोजन के रूप में अनुज्ञात राशि', {
  signed: true,
});
