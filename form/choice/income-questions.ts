/*
 * Asks the yes/no questions about the year's income and assets, and so prepares which schedules
 * get ticked. Each answer is stored in a field of `Wizard`; the choices in `groups.ts` name the
 * same fields as `asked` or test them in `needed`, and the rules there turn a Yes into a proposed
 * tick. The questions about gains and about receipts exist in two wordings that share one field,
 * and `exemptsInstitutions` decides which wording is shown. Texts come as pairs, English first and
 * Hindi second.
 */
import { calendarYear, limits } from '../../law/year';
import {
  en,
  explanation,
  hi,
  inWords,
  not,
  note,
  ownRow,
  page,
  section,
  shownWhen,
  to,
  type Element,
  type Field,
  type Text,
} from '../define';
import { farFromTowns } from '../common-rules';
import { exemptsInstitutions, whatToEnter } from '../exempt-heads';
import { Wizard } from './fields';
import { maybeTrust } from './groups';

/**
 * Puts a question in a row of its own, followed by its hints and then the expandable explanation,
 * so hints such as `farming` stand directly below the question and are read before the longer
 * text. `number` becomes part of the id of the explanation: 39 gives
 * `wizard_page2_itr7_dynamic_id_39`. It therefore has to differ for each question on the page, and
 * it is not a position, so moving a question does not call for a new number.
 */
const asked = (question: Field, number: number, text: Text, ...hints: Element[]) =>
  ownRow(
    question,
    ...hints,
    explanation(`wizard_page2_itr7_dynamic_id_${number}`, ['What belongs here?', 'इसमें क्या शामिल है?'], text),
  );

/**
 * A note for taxpayers who are not trusts: farm income is exempt by section 10(1). Trusts enter it with all other
 * receipts.
 */
export const farming = shownWhen(
  not(maybeTrust),
  note(
    'Not agricultural income (crops or farmland rent, not milk or poultry): it is exempt. Line 12 of “Total income” asks for it if needed.',
    'कृषि आय (फसलें या कृषि भूमि का किराया, न कि दूध या मुर्गीपालन) न गिनें: वह छूट प्राप्त है। आवश्यक होने पर "कुल आय" की पंक्ति 12 उसे पूछती है।',
  ),
);

/** The question about gains for taxpayers of whom only the schools and hospitals are exempt. */
const gainsBesideInstitutions = inWords(
  Wizard.schCG_flg,
  'Did it sell land, buildings, shares or other capital assets that are not those of its schools or hospitals?',
  'क्या संगठन ने ऐसी भूमि, भवन, शेयर या अन्य पूंजी आस्तियाँ बेचीं जो उसके विद्यालयों या अस्पतालों की नहीं हैं?',
  [
    `If the organisation only runs schools or hospitals, answer No and count the gain among their receipts. Otherwise it is taxed, such as that on its own units of mutual funds. Farmland ${farFromTowns[0]} does not count.`,
    `यदि संगठन केवल विद्यालय या अस्पताल चलाता है, तो "नहीं" चुनें और अभिलाभ उनकी प्राप्तियों में गिनें। अन्यथा उस पर कर लगता है, जैसे पारस्परिक निधि की अपनी यूनिटों के अभिलाभ पर। ${farFromTowns[1]} की कृषि भूमि नहीं गिनी जाती।`,
  ],
);
/**
 * The narrower wording of the question about receipts, for taxpayers of whom only the schools and
 * hospitals are exempt. It fills the same field as the general question, `Wizard.schAI_flg`,
 * because `hasReceipts` in `groups.ts` reads that field for the house property and other sources
 * schedules alike. A Yes here therefore speaks for taxed rent, interest or dividends, while the
 * receipts of the institutions must stay out of it. That is why the hint tells an organisation
 * that runs nothing else to answer No.
 */
const receiptsBesideInstitutions = inWords(
  Wizard.schAI_flg,
  'Did it receive rent, interest or dividends that are not those of its schools or hospitals?',
  'क्या संगठन को ऐसा किराया, ब्याज या लाभांश मिला जो उसके विद्यालयों या अस्पतालों का नहीं है?',
  [
    'If the organisation only runs schools or hospitals, answer No and count all this among their receipts. Otherwise the rent of its own building or the interest on its own deposits is taxed, and does not belong there.',
    'यदि संगठन केवल विद्यालय या अस्पताल चलाता है, तो "नहीं" चुनें और यह सब उनकी प्राप्तियों में गिनें। अन्यथा उसके अपने भवन के किराए या अपनी जमा राशियों के ब्याज पर कर लगता है, और वह वहाँ नहीं आता।',
  ],
);

/**
 * The two variants of a question are guarded by `exemptsInstitutions` and its exact opposite, so
 * one of them is on the page and never both; a changed condition must be changed in both places.
 * The general question about receipts carries hints for two heads, with titles to tell them apart,
 * since its Yes can tick the schedules of both. The question for Schedule 115BBI uses
 * `maybeTrust`, so it also appears while no exemption is chosen, in line with the `only` of that
 * schedule. Going on asks for a validated page, going back only for a saved one.
 */
export default page('schedule_wizard_itr7/wizard_page2_itr7', {
  title: ['Income of the year', 'वर्ष की आय'],
  body: [
    section(
      'Income and assets',
      'आय और आस्तियाँ',
      shownWhen(exemptsInstitutions, ownRow(gainsBesideInstitutions)),
      shownWhen(
        not(exemptsInstitutions),
        asked(
          Wizard.schCG_flg,
          39,
          [
            `Also jewellery, securities, units of mutual funds (switched, too) and rights in land, at a gain or loss. Farmland ${farFromTowns[0]} does not count.`,
            `आभूषण, प्रतिभूतियाँ, पारस्परिक निधि की यूनिटें (स्विच की गई भी) और भूमि के अधिकार भी, लाभ हो या हानि। ${farFromTowns[1]} की कृषि भूमि नहीं गिनी जाती।`,
          ],
          ...whatToEnter('gains'),
        ),
      ),
      asked(Wizard.schVC_flg, 54, [
        'Donations and grants from India and abroad, for the corpus or not, anonymous ones too. Members’ subscriptions do not count.',
        'भारत और विदेश से मिले संदान और अनुदान, कॉर्पस के लिए हों या नहीं, अनाम भी। सदस्यता शुल्क नहीं गिना जाता।',
      ]),
      shownWhen(exemptsInstitutions, ownRow(receiptsBesideInstitutions)),
      shownWhen(
        not(exemptsInstitutions),
        asked(
          Wizard.schAI_flg,
          69,
          [
            'All receipts of the organisation but donations: school fees, hospital charges, rent, interest.',
            'संदान को छोड़कर संगठन की सभी प्राप्तियाँ: विद्यालय शुल्क, अस्पताल प्रभार, किराया, ब्याज।',
          ],
          farming,
          ...whatToEnter('house', ['House property', 'गृह संपत्ति']),
          ...whatToEnter('other', ['Other sources', 'अन्य स्रोत']),
        ),
      ),
      asked(Wizard.schVDA_flg, 84, [
        'Crypto-assets and non-fungible tokens, sold, exchanged or given away.',
        'क्रिप्टो-आस्तियाँ और नॉन-फ़ंजिबल टोकन, बेचे, बदले या दिए गए।',
      ]),
      asked(Wizard.schSI_flg, 99, [
        'This is for winnings, unexplained money, long-term capital gains that no exemption covers, and anonymous donations that section 115BBC taxes. A trust enters its gains and donations in Schedules AI and VC, and answers No for them.',
        'यह जीत की राशि, अस्पष्टीकृत धन, उन दीर्घकालिक पूंजी अभिलाभों के लिए है जिन पर छूट नहीं है, और उन अनाम संदानों के लिए जिन पर धारा 115खखग के अधीन कर लगता है। न्यास अपने अभिलाभ और संदान अनुसूची एआई और वीसी में भरता है, और उनके लिए "नहीं" चुनता है।',
      ]),
      shownWhen(
        maybeTrust,
        asked(Wizard.schBBI_flg, 114, [
          `Such a benefit is a gift, a scholarship, pay without work or above what is fair, a loan without interest or security, or a shop or flat let below a fair rent. Large donors are those who have given more than ${en(limits.substantialContribution)} in all (section 13(3)).`,
          `ऐसा लाभ उपहार, छात्रवृत्ति, बिना काम का या उचित से अधिक वेतन, बिना ब्याज या प्रतिभूति का ऋण, या उचित से कम किराए पर दी गई दुकान या फ्लैट है। बड़े संदाता वे हैं जिन्होंने अब तक कुल ${hi(limits.substantialContribution)} से अधिक दिया (धारा 13(3))।`,
        ]),
      ),
      asked(Wizard.schTD_flg, 129, [
        'Then the organisation pays tax on the value of its assets less its liabilities (section 115TD).',
        'तब संगठन अपनी आस्तियों के मूल्य में से दायित्व घटाकर कर चुकाता है (धारा 115नघ)।',
      ]),
      asked(Wizard.schCYLA_flg, 144, [
        'For example a let house whose interest is higher than its rent, or a business at a loss. Losses of earlier years do not count.',
        'जैसे किराए का मकान जिसका ब्याज किराए से अधिक है, या घाटे का कारबार। पिछले वर्षों की हानियाँ नहीं गिनी जातीं।',
      ]),
      asked(Wizard.schFA_flg, 171, [
        `Bank accounts, shares, property, signing authority and any income abroad, also as beneficiary. Residents list those of the calendar year ${calendarYear}.`,
        `विदेश में बैंक खाते, शेयर, संपत्ति, हस्ताक्षर का अधिकार और कोई भी आय, हिताधिकारी के रूप में भी। निवासी कैलेंडर वर्ष ${calendarYear} वाले सूचीबद्ध करते हैं।`,
      ]),
    ),
  ],
  leave: { next: to('wizard_page3_itr7', 'validated'), back: to('wizard_page1_itr7', 'saved') },
});
