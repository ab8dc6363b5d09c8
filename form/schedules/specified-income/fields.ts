import { days, portions } from '../../../law/year';
import { amount, en, entity, hi, type Text } from '../../define';

const PLACE = 'ITRForm7.Schedule115BBI';

/** What section 13(1)(d) excepts of shares. */
export const allowedShares: Text = [
  `Not meant are shares of public sector companies, any donated after ${en(days.giftsToBeInvested)}, and those of the corpus on ${en(days.corpusAssetsKept)} with their bonus shares.`,
  `इनमें नहीं आते: पब्लिक सेक्टर कंपनियों के, ${hi(days.giftsToBeInvested)} के बाद दान में मिले, और ${hi(days.corpusAssetsKept)} को कॉर्पस के शेयर, बोनस शेयरों सहित।`,
];

/** Section 12(2) taxes it at the normal rates, and by section 13(6) it costs no exemption. */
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
        'What founders, trustees, large donors, their relatives and firms (section 13(3)) got above a fair salary or price, or saved on a fair rent or price, as for a shop, but not on treatment or teaching in your own hospital or school (under section 11: line 7 iii of Part B1, 4 iii of B3). Gifts, scholarships and stipends without work in full. What they were paid stays in part A of Schedule A, too, or it is taxed twice. Leave any other such income out of Schedule AI.',
        'संस्थापकों, न्यासियों, बड़े संदाताओं, उनके नातेदारों और फर्मों (धारा 13(3)) को उचित से अधिक मिला वेतन या मूल्य, और उचित किराए या मूल्य से उन्होंने जितना कम दिया, जैसे दुकान के लिए, पर अपने अस्पताल या विद्यालय की चिकित्सा या शिक्षा के लिए नहीं (धारा 11 में: भाग ख1 की पंक्ति 7 iii, ख3 की 4 iii)। बिना काम के दी गई राशि, छात्रवृत्ति या स्टाइपेंड पूरा। जो उन्हें दिया गया वह अनुसूची ए के भाग A में भी रहता है, नहीं तो उस पर दो बार कर लगेगा। ऐसी कोई अन्य आय अनुसूची एआई में न भरें।',
      ],
    },
  ),
  DeemedIncSec1023COr131D: amount(
    'Income not exempt for breach of clause (b) of the third proviso to section 10(23C) or not excluded by reason of section 13(1)(d)',
    'धारा 10(23ग) के तीसरे परंतुक के खंड (ख) के उल्लंघन के कारण छूट न पाने वाली आय या धारा 13(1)(घ) के कारण अपवर्जित न होने वाली आय',
    {
      help: [
        `Income of the year, up to what lies in shares and the like (Schedule J, D): leave it out of Schedule AI and, if donated, out of A ii and B ii of Schedule VC (not A i, B i). Take off what part E brought into line 1. ${allowedShares[0]}`,
        `वर्ष की आय, शेयरों आदि में लगी राशि तक (अनुसूची जे का भाग D): उसे अनुसूची एआई में और, यदि संदान था, अनुसूची वीसी की A ii और B ii में न भरें (A i और B i में रहने दें)। भाग E से पंक्ति 1 में आई राशि घटाएँ। ${allowedShares[1]}`,
      ],
    },
  ),
  IncSec111C: amount(
    'Income not excluded from total income under section 11(1)(c)',
    'धारा 11(1)(ग) के अधीन कुल आय से अपवर्जित न होने वाली आय',
    {
      help: [
        'Starts with the total of B 6 of Schedule A: income spent outside India without approval.',
        'अनुसूची ए की पंक्ति B 6 के योग से आरंभ होती है: अनुमोदन के बिना भारत के बाहर खर्च की गई आय।',
      ],
    },
  ),
  IncAccumulated15Per: amount(
    `Income accumulated or set apart in excess of ${portions.setApart}%, where no provision allows it`,
    `${portions.setApart} % से अधिक संचित या अलग रखी गई आय, जो किसी उपबंध के अधीन अनुज्ञात नहीं है`,
    {
      help: [
        `Starts with what was kept beyond that. What Form 9A or 10 covers belongs in line 6 of Part B1: it is then deducted here. What was given away (part B of Schedule A) bears the normal rates; if a donation to another trust or institution was not paid yet, add ${portions.donationsNotApplied}% of that.`,
        `उससे अधिक रखी गई राशि से आरंभ होती है। प्रपत्र 9क या 10 की राशि भाग ख1 की पंक्ति 6 में भरें: तब वह यहाँ से घट जाती है। जो राशि दे दी गई (अनुसूची ए का भाग B) उस पर सामान्य दरों से कर लगता है; यदि किसी अन्य न्यास या संस्था को दिए जाने वाले संदान का भुगतान अभी नहीं हुआ, तो उसका ${portions.donationsNotApplied} % जोड़ें।`,
      ],
    },
  ),
  /** What line 6 begins with: who has typed less sees it below. */
  KeptInExcess: amount(
    `Left beyond ${portions.setApart}% without Form 9A or 10`,
    `${portions.setApart} % से अधिक शेष आय, प्रपत्र 9क या 10 के बिना`,
    { json: false, forFilling: true },
  ),
  Total: amount('Total', 'योग'),
});
