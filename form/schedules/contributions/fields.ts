/*
 * Defines the amounts of the schedule: domestic and foreign contributions, their grand total, and
 * the anonymous donations among them. Each side separates corpus from other money, and the
 * anonymous donations are entered a second time, so they are a part of the grand total and never
 * an addition to it. The figures of the law and the name of the year come from the shared year
 * module, so labels and help change with it. The last entity holds a working total that the rules
 * of the page fill and its checks read.
 */
import { limits, portions, previousYear } from '../../../law/year';
import { amount, en, entity, hi, text, total, type Text } from '../../define';

/**
 * The grand total lies directly at this path, and the other entities of the return one level below
 * it, for example ITRForm7.ScheduleVC.Local. The working total at the end gets false in place of a
 * path.
 */
const PLACE = 'ITRForm7.ScheduleVC';

/** Returns the field for other corpus donations (section 11(1)(d)). */
const otherCorpus = (elsewhere: string) =>
  amount('Corpus fund donation other than above', 'अन्य कॉर्पस संदान', {
    help: [
      `Enter what was given “for the corpus” or to be kept for ever, and again in Schedule J if your return has it. Money first needs its own account or deposit. Money that was given without such words, or was not kept apart like this, belongs in ${elsewhere}. Corpus given for a building belongs here, too, but what parents must pay for one belongs with your fees. Enter land and buildings at their value. Gold, shares and other things for the corpus count once they are turned into investments that section 11(5) allows.`,
      `जो "कॉर्पस के लिए" या सदा बनाए रखने के लिए मिला, उसे यहाँ भरें, और विवरणी में अनुसूची जे हो, तो उसमें भी। धन को पहले अपने अलग खाते या जमा में रखना होता है। जो धन ऐसे शब्दों के बिना मिला या इस तरह अलग नहीं रखा गया, वह ${elsewhere} में आता है। भवन बनाने के लिए मिला कॉर्पस भी यहाँ आता है, पर अभिभावकों को उसके लिए जो देना ही पड़ता है, वह शुल्क के साथ आता है। भूमि और भवन उनके मूल्य पर भरें। कॉर्पस के लिए मिला सोना, शेयर और अन्य वस्तुएँ तब गिनी जाती हैं, जब वे धारा 11(5) के किसी विनिधान में बदली जाएँ।`,
    ],
  });

/**
 * Adds a reference to the help of A ii a, which explains the two readings of the law on grants that must be returned if
 * unspent.
 */
const orGivenBack = (english: string, hindi: string): Text => [
  `${english} See A ii a for grants that must be given back if unspent.`,
  `${hindi} जो अनुदान खर्च न होने पर लौटाना है, उसके लिए A ii a देखें।`,
];

/**
 * The fields go from parts to totals. The two corpus parts belong to CorpusFundDonation, the three
 * grants and the other donations to TotalOtherThanCorpusFund, and both of these to
 * VoluntaryContribution. With corpus of 10,000 and 40,000, grants of 200,000 and other donations
 * of 50,000, these are 50,000, 250,000 and 300,000. The three kinds of grant stay apart from other
 * donations because the total of grants below takes only them. For a returnable grant of 500,000
 * of which 300,000 was spent, the help accepts either 500,000 or, on the second reading of the
 * law, 300,000.
 */
export const Local = entity('Local', `${PLACE}.Local`, {
  CorpusFundDonation: amount('Corpus fund donation, domestic', 'देशी कॉर्पस संदान'),
  CorpusFundDonationUS80G2b: amount(
    'For renovation or repair of a Gazette-notified place, section 80G(2)(b), treated as corpus',
    'राजपत्र में धारा 80छ(2)(ख) के अधीन अधिसूचित स्थान के नवीकरण या मरम्मत के लिए, कॉर्पस माना गया',
  ),
  CorpusFundDonationOther80G2b: otherCorpus('A ii'),
  GrantsReceivedFormGovt: amount('Grants received from government', 'सरकार से प्राप्त अनुदान', {
    help: [
      `Enter grants received in ${previousYear}, spent or not, unless an earlier year’s return counted that money. Payments for your work, such as per trainee, belong with your fees. If your return has Schedule AI, that is its line 1. If an unspent grant must be given back, some courts count it only once it is spent. If you rely on them, enter only the part of such a grant that was spent this year and was not income before.`,
      `वर्ष ${previousYear} में मिला अनुदान भरें, खर्च हुआ हो या नहीं, यदि वही राशि किसी पिछले वर्ष की विवरणी में नहीं गिनी गई। काम के लिए मिला भुगतान, जैसे प्रति प्रशिक्षु, शुल्क के साथ आता है। यदि विवरणी में अनुसूची एआई है, तो वह उसकी पंक्ति 1 है। जो अनुदान खर्च न होने पर लौटाना है, उसे कुछ न्यायालयों ने खर्च होने तक आय नहीं माना। यदि आप इसे आधार बनाते हैं, तो ऐसे अनुदान का केवल वह भाग भरें जो इस वर्ष खर्च हुआ और पहले आय में नहीं था।`,
    ],
  }),
  GrantsReceivedFromCompanie: amount(
    'Grants received from companies under corporate social responsibility',
    'निगमित सामाजिक उत्तरदायित्व के अधीन कंपनियों से प्राप्त अनुदान',
    {
      help: orGivenBack(
        `Enter CSR grants received in ${previousYear}, spent or not, unless an earlier year’s return counted that money. Payments for your work, such as per trainee, belong with your fees.`,
        `कंपनियों से वर्ष ${previousYear} में मिला सीएसआर अनुदान भरें, खर्च हुआ हो या नहीं, यदि वही राशि किसी पिछले वर्ष की विवरणी में नहीं गिनी गई। काम के लिए मिला भुगतान, जैसे प्रति प्रशिक्षु, शुल्क के साथ आता है।`,
      ),
    },
  ),
  OtherSpecificGrants: amount('Other specific grants', 'अन्य विशिष्ट अनुदान', {
    help: orGivenBack(
      `Enter other specific grants received in ${previousYear}, spent or not, unless an earlier year’s return counted that money. Foreign grants belong in B ii, payments for billed work with your fees.`,
      `वर्ष ${previousYear} में मिले अन्य विशिष्ट अनुदान भरें, खर्च हुए हों या नहीं, यदि वही राशि किसी पिछले वर्ष की विवरणी में नहीं गिनी गई। विदेशी अनुदान B ii में आते हैं, और बिल वाले काम का भुगतान शुल्क के साथ।`,
    ),
  }),
  OtherDonation: amount('Other donations', 'अन्य संदान', {
    help: [
      `Enter other donations received in ${previousYear}, and see if those from donation boxes, hundi or golak belong in D i, too. Leave out promised donations, loans and advertising fees. Sponsored meals and money left to you by will belong here, too.`,
      `वर्ष ${previousYear} में मिले अन्य संदान भरें, और देखें कि दानपेटी या गोलक से मिले संदान D i में भी आते हैं या नहीं। केवल वचन दिए गए संदान, ऋण और विज्ञापन की राशि न भरें। प्रायोजित भोजन और वसीयत से मिला धन भी यहाँ आता है।`,
    ],
  }),
  TotalOtherThanCorpusFund: amount('Total other than corpus fund', 'कॉर्पस से भिन्न अंशदान का योग'),
  VoluntaryContribution: amount('Voluntary contribution, domestic', 'देशी स्वैच्छिक अंशदान'),
});

/** Contributions from which tax may be deducted. From donations it never is. */
export const grants = total(
  Local.GrantsReceivedFormGovt,
  Local.GrantsReceivedFromCompanie,
  Local.OtherSpecificGrants,
);

/**
 * What counts is the citizenship of the giver, not where he lives or where the money comes from.
 * If a foreign citizen who lives in India gives 50,000, it belongs in part B; if an Indian citizen
 * sends 50,000 from abroad, it belongs in part A.
 */
export const whatIsForeign: Text = [
  'What a foreign citizen gave is foreign, even if he lives in India. What an Indian citizen sent from abroad is not.',
  'विदेशी नागरिक का दिया संदान विदेशी है, चाहे वह भारत में रहता हो। भारतीय नागरिक ने विदेश से जो भेजा, वह विदेशी नहीं है।',
];

/**
 * This mirrors the domestic side, but all money other than corpus goes into the single field
 * OtherThanCorpusFund, whoever gave it. So a foreign grant is not part of the total of grants
 * above. With 20,000 of corpus and 80,000 of other money, ForeignContribution is 100,000. The
 * purpose is a text of at most 125 characters, and the rules of the page require it only once
 * ForeignContribution is above zero. The argument "B ii" makes the shared corpus help point to the
 * foreign line and not to the domestic one.
 */
export const Foreign = entity('Foreign', `${PLACE}.Foreign`, {
  CorpusFundDonation: amount('Corpus fund donation, foreign', 'विदेशी कॉर्पस संदान'),
  CorpusFundDonationUS80G2b: amount(
    'For renovation or repair of a Gazette-notified place, section 80G(2)(b), treated as corpus',
    'राजपत्र में धारा 80छ(2)(ख) के अधीन अधिसूचित स्थान के नवीकरण या मरम्मत के लिए, कॉर्पस माना गया',
  ),
  CorpusFundDonationOther80G2b: otherCorpus('B ii'),
  OtherThanCorpusFund: amount('Other than corpus fund donation', 'कॉर्पस से भिन्न अंशदान', {
    help: orGivenBack(
      `Enter all other foreign donations and grants received in ${previousYear}, spent or not, unless an earlier year’s return counted that money. Payments for billed work belong with your fees.`,
      `वर्ष ${previousYear} में विदेश से मिले अन्य सभी संदान और अनुदान भरें, खर्च हुए हों या नहीं, यदि वही राशि किसी पिछले वर्ष की विवरणी में नहीं गिनी गई। बिल वाले काम का भुगतान शुल्क के साथ आता है।`,
    ),
  }),
  ForeignContribution: amount('Foreign contribution', 'विदेशी अंशदान'),
  PurposeOfContribution: text(
    'Purpose for which the foreign contribution was received',
    'विदेशी अंशदान का प्रयोजन',
    { length: 125 },
  ),
});

/**
 * This is line C, under which the domestic and the foreign total stand. The limit for anonymous
 * donations is a percentage of it, and several checks use it as the most that a part can be, so a
 * change in what it includes also changes the tax on anonymous donations.
 */
export const ScheduleVC = entity('ScheduleVC', PLACE, {
  TotalContribution: amount('Total contributions', 'कुल अंशदान'),
});

/**
 * The three amounts form a chain: what was given anonymously, the limit up to which it is not
 * taxed under this section, and the excess over that limit. In spite of its name,
 * TotalDonationsReceived holds the limit and not the donations. Only the first amount is entered;
 * the rules of the page compute the other two. The label of the limit takes its percentage and its
 * fixed amount from the same values as the computation, so the text and the result cannot drift
 * apart.
 */
export const AnonymousDonations = entity('AnonymousDonations', `${PLACE}.AnonymousDonations`, {
  AggregateAnonymousDonations: amount(
    'Anonymous donations included in C to which section 115BBC applies',
    'C में शामिल अनाम संदान जिन पर धारा 115खखग लागू है',
    {
      help: [
        'Enter again donations unless you have the giver’s name and address; if your objects include religion, only those for your schools, clinics, hospitals. Keep them in A ii or B ii. Such donations often come from donation boxes. Colleges and dispensaries count, too. Wholly religious trusts enter none, nor do political parties and others whose exemption is not under section 11 or 10(23C)(iiiad) to (via).',
        'संगठन के अभिलेखों में जिन संदानों के देने वाले का नाम या पता छूटा है, उन्हें यहाँ भी भरें, पर यदि संगठन का कोई उद्देश्य धार्मिक है, तो केवल वे जो उसके विद्यालयों, क्लीनिकों और अस्पतालों के लिए मिले। वे A ii या B ii में भी रहते हैं। ये संदान प्रायः दानपेटी से आते हैं। महाविद्यालय और औषधालय भी गिने जाते हैं। पूर्णतः धार्मिक न्यास यहाँ कुछ न भरें, न राजनीतिक दल और अन्य निकाय जिनकी छूट धारा 11 या 10(23ग)(iiiकघ) से (viक) के अधीन नहीं है।',
      ],
    },
  ),
  TotalDonationsReceived: amount(
    `${portions.anonymousDonations}% of total contributions (C) or ${en(limits.anonymousDonations)}, whichever is higher`,
    `कुल अंशदान (C) का ${portions.anonymousDonations} % या ${hi(limits.anonymousDonations)}, जो भी अधिक हो`,
  ),
  AnonymousDonations115BBC: amount(
    'Anonymous donations chargeable under section 115BBC',
    'धारा 115खखग के अधीन प्रभार्य अनाम संदान',
  ),
});

/** The total with which anonymous donations are compared. */
export const OtherThanCorpus = entity('ContributionsOtherThanCorpus', false, {
  Total: amount('Contributions other than corpus (A ii e and B ii)', 'कॉर्पस से भिन्न अंशदान (A ii e और B ii)'),
});
