/*
 * Declares the six lines of Schedule 115BBI with their total, and two texts on what does not
 * belong there, exported for use elsewhere. Dates, limits and percentages come from the law of the
 * year and are put into the English and the Hindi wording alike, so a change there reaches both
 * languages. Much of the help is about not counting an amount twice, since the same money can also
 * appear in Schedules A, AI, J or VC. The page fills several lines with computed values or
 * defaults, and './totals' groups the lines by how they relate to the income of the year.
 */
import { days, limits, portions } from '../../../law/year';
import { amount, en, entity, hi, type Text } from '../../define';

/**
 * The path under which the entity is placed in the return. The fields are named relative to it, so
 * their names are part of the data format and cannot be changed freely.
 */
const PLACE = 'ITRForm7.Schedule115BBI';

/** Shares that section 13(1)(d) allows. */
export const allowedShares: Text = [
  `Not meant are shares of public sector companies, any donated after ${en(days.giftsToBeInvested)}, and those of the corpus on ${en(days.corpusAssetsKept)} with their bonus shares.`,
  `इनमें नहीं आते: पब्लिक सेक्टर कंपनियों के, ${hi(days.giftsToBeInvested)} के बाद दान में मिले, और ${hi(days.corpusAssetsKept)} को कॉर्पस के शेयर, बोनस शेयरों सहित।`,
];

/**
 * Free or cheap services to trustees or their relatives are taxed at normal rates (section 12(2)), but do not cost the
 * exemption (section 13(6)).
 */
export const ownServices: Text = [
  'Free or cheap treatment or teaching in its own hospital or school does not count here: under section 11 it belongs in line 7 iii of Part B1 (4 iii of B3).',
  'संगठन के अपने अस्पताल या विद्यालय में मिली निःशुल्क या रियायती चिकित्सा या शिक्षा यहाँ नहीं गिनी जाती: धारा 11 के अधीन वह भाग ख1 की पंक्ति 7 iii (भाग ख3 की 4 iii) में आती है।',
];

export const Schedule115BBI = entity('Schedule115BBI', PLACE, {
  DeemedIncSec1023COr113: amount(
    'Deemed income under Explanation 4 to the third proviso to section 10(23C) or section 11(3)',
    'धारा 10(23ग) के तीसरे परंतुक के स्पष्टीकरण 4 या धारा 11(3) के अधीन आय मानी गई राशि',
  ),
  DeemedIncSec111B: amount('Deemed income under section 11(1B)', 'धारा 11(1ख) के अधीन आय मानी गई राशि'),
  DeemedIncSec1023COr131C: amount(
    'Income deemed under the twenty-first proviso to section 10(23C) or not excluded by reason of section 13(1)(c)',
    'धारा 10(23ग) के इक्कीसवें परंतुक के अधीन मानी गई आय या धारा 13(1)(ग) के कारण अपवर्जित न होने वाली आय',
    {
      help: [
        `Enter excess pay to trustees or relatives here and in part A of Schedule A, but what they saved on a cheap rent only here. Otherwise the pay is taxed twice. The same holds for other prices, founders, large donors (more than ${en(limits.substantialContribution)} in all) and firms of which all these own ${portions.substantialInterest}% or more. Nephews and nieces are relatives, uncles and cousins are not. Gifts, scholarships and stipends without work count in full. Income from investments in their firms belongs only here, not in Schedule AI. Free or cheaper treatment or teaching of your own does not: under section 11 see line 7 iii of Part B1 or 4 iii of B3.`,
        `न्यासियों या नातेदारों के वेतन का उचित से अधिक भाग यहाँ और अनुसूची ए के भाग A में भरें, पर सस्ते किराए से हुई उनकी बचत केवल यहाँ। नहीं तो वेतन पर दो बार कर लगेगा। यही बात अन्य मूल्यों पर, और संस्थापकों, बड़े संदाताओं (कुल ${hi(limits.substantialContribution)} से अधिक) और उन फर्मों पर लागू है जिनमें इन सबका ${portions.substantialInterest} % या अधिक हिस्सा है। भतीजे-भतीजी और भांजे-भांजी नातेदार हैं, चाचा, मामा और चचेरे भाई-बहन नहीं। उपहार, छात्रवृत्ति और बिना काम का स्टाइपेंड पूरे भरें। उनकी फर्मों में विनिधान की आय केवल यहाँ भरें, अनुसूची एआई में नहीं। संगठन की अपनी निःशुल्क या सस्ती चिकित्सा या शिक्षा यहाँ नहीं आती: धारा 11 में भाग ख1 की पंक्ति 7 iii या भाग ख3 की 4 iii देखें।`,
      ],
    },
  ),
  DeemedIncSec1023COr131D: amount(
    'Income not exempt for breach of clause (b) of the third proviso to section 10(23C) or not excluded by reason of section 13(1)(d)',
    'धारा 10(23ग) के तीसरे परंतुक के खंड (ख) के उल्लंघन के कारण छूट न पाने वाली आय या धारा 13(1)(घ) के कारण अपवर्जित न होने वाली आय',
    {
      help: [
        `Enter income of the year here, and not in Schedule AI, up to what part D of Schedule J shows in shares and the like. If it was a donation, leave it out of A ii and B ii of Schedule VC instead. Corpus donations stay in A i and B i. Take off what part E of Schedule J brought into line 1. Shares donated after ${en(days.giftsToBeInvested)} do not count, nor do those that the corpus held on ${en(days.corpusAssetsKept)}, with their bonus shares.`,
        `वर्ष की आय यहाँ भरें, अनुसूची एआई में नहीं, उस राशि तक जो अनुसूची जे के भाग D के अनुसार शेयरों आदि में लगी है। यदि वह संदान थी, तो उसे अनुसूची वीसी की A ii और B ii में न भरें। कॉर्पस संदान A i और B i में रहते हैं। अनुसूची जे के भाग E से जो राशि पंक्ति 1 में आई, उसे घटाएँ। ${hi(days.giftsToBeInvested)} के बाद संदान में मिले शेयर नहीं गिने जाते, न वे जो ${hi(days.corpusAssetsKept)} को कॉर्पस में थे, न उनके बोनस शेयर।`,
      ],
    },
  ),
  IncSec111C: amount(
    'Income not excluded from total income under section 11(1)(c)',
    'धारा 11(1)(ग) के अधीन कुल आय से अपवर्जित न होने वाली आय',
    {
      help: [
        'This line starts with B 6 of Schedule A, spending outside India without approval. Enter there only what this year’s income paid: part C takes off the rest, such as corpus.',
        'यहाँ पहले से अनुसूची ए की पंक्ति B 6 का योग आता है, जो अनुमोदन के बिना भारत के बाहर खर्च हुआ। वहाँ केवल वह भरें जो इस वर्ष की आय से चुकाया गया: बाकी, जैसे कॉर्पस से हुआ खर्च, भाग C में घटता है।',
      ],
    },
  ),
  IncAccumulated15Per: amount(
    `Income accumulated or set apart in excess of ${portions.setApart}%, where no provision allows it`,
    `${portions.setApart} % से अधिक संचित या अलग रखी गई आय, जो किसी उपबंध के अधीन अनुज्ञात नहीं है`,
    {
      help: [
        `This line starts with what was kept beyond ${portions.setApart}%, but an amount in Form 9A or 10 belongs in line 6 of Part B1. It then comes off here. What was given away, as part B of Schedule A shows it, is taxed at the normal rates instead. If a donation to another trust or institution was not paid yet, add ${portions.donationsNotApplied}% of it here, as far as income is left.`,
        `यहाँ पहले से वह आय आती है जो ${portions.setApart} % से अधिक रखी गई, पर प्रपत्र 9क या 10 की राशि भाग ख1 की पंक्ति 6 में भरें। तब वह यहाँ से घट जाती है। जो राशि दे दी गई और अनुसूची ए के भाग B में है, उस पर इसके बदले सामान्य दरों से कर लगता है। यदि किसी अन्य न्यास या संस्था को संदान का भुगतान अभी नहीं हुआ, तो उसका ${portions.donationsNotApplied} % यहाँ जोड़ें, जहाँ तक आय शेष है।`,
      ],
    },
  ),
  /** The default of line 6, shown below the line if the user enters less. */
  KeptInExcess: amount(
    `Left beyond ${portions.setApart}% without Form 9A or 10`,
    `${portions.setApart} % से अधिक शेष आय, प्रपत्र 9क या 10 के बिना`,
    { json: false, forFilling: true },
  ),
  Total: amount('Total', 'योग'),
});
