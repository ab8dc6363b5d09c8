/*
 * Defines the questions that help to choose schedules, the yes/no question that closes each group
 * of schedules, and the places where removed ticks are kept. Where a question also occurs in the
 * general information, sameAs names the field there, so that both show one answer. Three of the
 * questions about the exemption feed the missing record, which pairs the test for a No with the
 * words for messages. Those questions are therefore worded so that Yes also covers a condoned
 * delay or a duty that did not exist; a No has to mean a real failure. Sums, days and percentages
 * come from the law and audit modules.
 */
import { calendarYear, days, portions, previousYear, terms } from '../../law/year';
import { amount, en, entity, hi, isNo, oneOf, text, yesNo, type Test, type Text } from '../define';
import { RESIDENT_OR_NOT, STATUSES } from '../options/assessee';
import { noTrade } from '../general/activity-fields';
import { books, canBeWrittenUp, untilLastDay, withoutAudit } from '../general/audit-fields';
import { MAIN_EXEMPTIONS } from '../options/sections';
import { allowedShares, ownServices } from '../schedules/specified-income/fields';

/**
 * Shared by three of the four group questions. The one about tax leaves it out and shows
 * deductedByBanks instead. The exception in the text matters: a No does not remove schedules that
 * the chosen exemption needs, so the user should not expect the whole group to vanish.
 */
const help: Text = [
  'If you answer No, the schedules of this group leave the return, except those that your exemption needs.',
  '"नहीं" चुनने पर इस समूह की अनुसूचियाँ विवरणी से हट जाती हैं, सिवाय उनके जो छूट के लिए आवश्यक हैं।',
];

/**
 * Used twice, for the group question about tax and for schTDS_flg, which ask about the same facts
 * in different places. The hint is there because tax deducted by others is easily overlooked: an
 * organisation that paid nothing itself may still have to answer Yes, for instance when a bank
 * kept back tax on its interest.
 */
const deductedByBanks: Text = [
  'Look into Form 26AS, because banks, for example, deduct tax from interest.',
  'प्रपत्र 26AS देखें, क्योंकि ब्याज देते समय बैंक भी कर काटते हैं।',
];

/** The yes/no question at the end of each group of schedules. */
export const GroupChecks = entity('', false, {
  schIncome_check: yesNo(
    'Did the organisation have any of this income or loss?',
    'क्या संगठन को इनमें से कोई आय या हानि हुई?',
    { help },
  ),
  schExempt_check: yesNo('Does any of these apply to its exemption?', 'क्या इनमें से कोई संगठन की छूट पर लागू है?', {
    help,
  }),
  schTax_check: yesNo('Was tax paid, deducted or collected?', 'क्या कर चुकाया, काटा या संगृहीत किया गया?', {
    help: deductedByBanks,
  }),
  schOthr_check: yesNo('Does any of these apply to the organisation?', 'क्या इनमें से कोई संगठन पर लागू है?', {
    help,
  }),
});

/**
 * A function and not a constant, so that each of the four groups gets a field definition of its
 * own while the label is written once. The fields in TakenOut follow the names in GroupChecks,
 * with _out in place of _check: what a No to schIncome_check removes belongs in schIncome_out.
 * Keeping the groups apart lets a later Yes bring back the ticks of its own group alone. A new
 * group question needs an entry in both entities.
 */
const takenOut = () => text('Schedules that the answer No took out', '"नहीं" उत्तर से हटी अनुसूचियाँ');

/** For each group question: the ticks that a No removed and a Yes restores. */
export const TakenOut = entity('', false, {
  schIncome_out: takenOut(),
  schExempt_out: takenOut(),
  schTax_out: takenOut(),
  schOthr_out: takenOut(),
});

/**
 * The questions of “Help me choose”. Some of them are also asked in the general information, and share their answer
 * with it.
 */
export const Wizard = entity('', false, {
  ResidentialStatus: oneOf(
    'Where is the organisation resident?',
    'संगठन की आवासीय प्रास्थिति क्या है?',
    RESIDENT_OR_NOT,
    {
      sameAs: 'FilingStatus_ResidentialStatus',
    },
  ),
  StatusOrCompanyType: oneOf('What is the status of the taxpayer?', 'करदाता की प्रास्थिति क्या है?', STATUSES, {
    sameAs: 'OrgFirmInfo_StatusOrCompanyType',
    ruledBy: 'OrgFirmInfo_StatusOrCompanyType',
  }),
  gpu_receipt_flg: yesNo(
    `Does it serve general public utility and receive more than ${portions.commercialReceipts}% from trade, such as advertising, or a shop or wedding hall that brings clearly more than it costs?`,
    `क्या संगठन का उद्देश्य सामान्य लोक उपयोगिता है और उसकी ${portions.commercialReceipts} % से अधिक प्राप्तियाँ व्यापार से हैं, जैसे विज्ञापन से, या दुकान या शादी के हॉल से जिससे लागत से काफी अधिक मिलता है?`,
    {
      help: [
        `Answer No if it pursues only religion, relief of the poor, education, yoga, medical relief or the preservation of nature, monuments or works of art (section 2(15)). ${noTrade[0]}`,
        `यदि वह केवल धर्म, निर्धनों की सहायता, शिक्षा, योगाभ्यास, चिकित्सा सहायता या पर्यावरण, स्मारकों या कलाकृतियों के परिरक्षण के लिए काम करता है, तो "नहीं" चुनें (धारा 2(15))। ${noTrade[1]}`,
      ],
    },
  ),
  gpu_17aa_flg: yesNo(
    `Does it keep the books of rule 17AA (${books[0]}), or does it need none?`,
    `क्या संगठन नियम 17कक की लेखा बहियाँ रखता है (${books[1]}), या उसे ये आवश्यक नहीं हैं?`,
    {
      help: [
        `Only section 11 and section 10(23C)(iv) to (via) need such books, and only if the income before the exemption is above ${en(withoutAudit)}. ${canBeWrittenUp[0]} If you do that, answer Yes.`,
        `ये बहियाँ केवल धारा 11 और धारा 10(23ग)(iv) से (viक) में आवश्यक हैं, और तभी जब छूट से पहले की आय ${hi(withoutAudit)} से अधिक हो। ${canBeWrittenUp[1]} ऐसा करें, तो "हाँ" चुनें।`,
      ],
    },
  ),
  gpu_10bb_flg: yesNo(
    `Was its audit report in Form 10B or 10BB furnished ${untilLastDay[0]}, or the delay condoned, or was none due?`,
    `क्या प्रपत्र 10ख या 10खख में लेखापरीक्षा रिपोर्ट ${untilLastDay[1]} प्रस्तुत हुई, या विलंब की माफी मिली, या रिपोर्ट आवश्यक ही नहीं थी?`,
    {
      help: [
        `Only section 11 and section 10(23C)(iv) to (via) need one, and only if the income before the exemption is above ${en(withoutAudit)}.`,
        `रिपोर्ट केवल धारा 11 और धारा 10(23ग)(iv) से (viक) में आवश्यक है, और तभी जब छूट से पहले की आय ${hi(withoutAudit)} से अधिक हो।`,
      ],
    },
  ),
  gpu_13914_flg: yesNo(
    `Was a return for this year filed by ${en(days.lastForLateAndRevised)} and verified, or was the delay condoned?`,
    `क्या इस वर्ष की कोई विवरणी ${hi(days.lastForLateAndRevised)} तक दाखिल हुई और सत्यापित भी, या विलंब की माफी मिली?`,
  ),
  exemption: oneOf('Which exemption does it claim?', 'संगठन किस छूट का दावा करता है?', MAIN_EXEMPTIONS, {
    sameAs: 'FilingStatus_SecExemptionClaimed',
    help: [
      'For another clause of section 10, such as that of trade unions, choose nothing here: “General information” asks for it.',
      'धारा 10 के किसी अन्य खंड के लिए, जैसे व्यवसाय संघ के, यहाँ कुछ न चुनें: वह "सामान्य जानकारी" में पूछा जाता है।',
    ],
  }),

  schCG_flg: yesNo(
    'Did it sell land, buildings, shares or other capital assets?',
    'क्या संगठन ने भूमि, भवन, शेयर या अन्य पूंजी आस्तियाँ बेचीं?',
  ),
  schVC_flg: yesNo('Did it receive donations or grants?', 'क्या संगठन को संदान या अनुदान मिले?'),
  schAI_flg: yesNo(
    'Did it receive fees, rent, interest or dividends?',
    'क्या संगठन को शुल्क, किराया, ब्याज या लाभांश मिले?',
  ),
  schVDA_flg: yesNo('Did it transfer virtual digital assets?', 'क्या संगठन ने आभासी डिजिटल आस्तियाँ अंतरित कीं?'),
  schSI_flg: yesNo(
    'Did it have income that is taxed at a special rate?',
    'क्या संगठन की ऐसी आय थी जिस पर विशेष दर से कर लगता है?',
  ),
  schBBI_flg: yesNo(
    'Did founders, trustees, office bearers, large donors, their relatives or firms get money, cheap rent or other benefits without a fair return?',
    'क्या संस्थापकों, न्यासियों, पदाधिकारियों, बड़े संदाताओं, उनके नातेदारों या फर्मों को उचित प्रतिफल के बिना राशि, सस्ता किराया या अन्य लाभ मिला?',
    {
      help: [
        `Answer Yes, too, if money was held in investments that section 11(5) does not allow, such as shares of most companies. ${allowedShares[0]} ${ownServices[0]} The next question is about what they got when it was closed.`,
        `यदि राशि ऐसे विनिधानों में थी जिनकी धारा 11(5) अनुमति नहीं देती, जैसे अधिकतर कंपनियों के शेयर, तो भी "हाँ" चुनें। ${allowedShares[1]} ${ownServices[1]} संगठन बंद होने पर उन्हें जो मिला वह अगले प्रश्न में आता है।`,
      ],
    },
  ),
  schTD_flg: yesNo(
    `Did it have a registration or approval under section 12A, 12AA, 12AB or 10(23C)(iv) to (via), and by ${en(days.yearEnds)} was it closed, merged or converted, or the registration cancelled?`,
    `क्या धारा 12क, 12कक, 12कख या 10(23ग)(iv) से (viक) के अधीन संगठन का पंजीकरण या अनुमोदन था, और क्या ${hi(days.yearEnds)} तक वह बंद, विलीन या संपरिवर्तित हुआ, या उसका पंजीकरण रद्द हुआ?`,
    {
      help: [
        `Answer Yes, too, if new objects do not fit its registration, and a new one was refused or not applied for by ${en(days.yearEnds)}. Answer No if bodies so registered or approved get all that is left once its debts are paid, within ${terms.monthsAfterDissolution} months after the month in which it was closed. Answer No, too, if it merged with such a body of similar objects, if another registration or approval took the place of the old one, if it only became a company under section 8 of the Companies Act, if only a renewal or a regular registration was not applied for yet (there was time until ${en(days.renewalsApplied)}), or if the tax was due in an earlier year.`,
        `यदि नए उद्देश्य पंजीकरण के अनुरूप नहीं हैं, और नए पंजीकरण का आवेदन अस्वीकृत हुआ या ${hi(days.yearEnds)} तक नहीं किया गया, तो भी "हाँ" चुनें। यदि बंद होने के मास के बाद ${terms.monthsAfterDissolution} मास के भीतर ऋण चुकाकर बची सभी आस्तियाँ ऐसे पंजीकृत या अनुमोदित निकायों को मिलें, तो "नहीं" चुनें। तब भी "नहीं" चुनें, यदि विलय समान उद्देश्यों वाले ऐसे निकाय में हुआ, यदि पुराने के स्थान पर दूसरा पंजीकरण या अनुमोदन मिला, यदि वह केवल कंपनी अधिनियम की धारा 8 की कंपनी बना, यदि केवल नवीकरण या नियमित पंजीकरण का आवेदन बाकी है (उसके लिए ${hi(days.renewalsApplied)} तक समय था), या यदि कर किसी पिछले वर्ष में देय था।`,
      ],
    },
  ),
  schCYLA_flg: yesNo(
    `Did one of its sources of income make a loss in ${previousYear}?`,
    `क्या ${previousYear} में संगठन की आय के किसी स्रोत में हानि हुई?`,
  ),
  schFA_flg: yesNo(
    `Did it have assets, accounts or income abroad at any time from January ${calendarYear} to ${en(days.yearEnds)}?`,
    `क्या जनवरी ${calendarYear} से ${hi(days.yearEnds)} तक कभी भी विदेश में संगठन की आस्तियाँ, खाते या आय थी?`,
  ),

  schA_flg: yesNo('Did it spend income on its objects?', 'क्या संगठन ने अपने उद्देश्यों पर आय खर्च की?'),
  schD_flg: yesNo(
    'Was income of earlier years treated as spent under Form 9A?',
    'क्या पिछले वर्षों की आय को प्रपत्र 9क के अधीन खर्च हुई माना गया?',
  ),
  schIA_flg: yesNo(
    'Did an earlier return tax income because it was not spent in time?',
    'क्या किसी पिछली विवरणी में आय पर इसलिए कर लगा कि वह समय पर खर्च नहीं हुई?',
  ),
  schTDS_flg: yesNo(
    'Was tax paid, deducted or collected for it?',
    'क्या संगठन के लिए कर चुकाया, काटा या संगृहीत किया गया?',
    { help: deductedByBanks },
  ),
  schR_flg: yesNo('Does it have a corpus fund?', 'क्या संगठन के पास कॉर्पस निधि है?'),
  schOA_flg: yesNo('Does it carry on a business?', 'क्या संगठन कोई कारबार करता है?', {
    help: [
      'Paid services of a trade or professional association count, too, but not those of a club for its own members.',
      'व्यापार या वृत्तिक संगम की सशुल्क सेवाएँ भी कारबार हैं, पर क्लब की अपने सदस्यों के लिए सेवाएँ नहीं।',
    ],
  }),
  schSH_flg: yesNo('Is it an unlisted company?', 'क्या संगठन असूचीबद्ध कंपनी है?'),
});

/**
 * Failures that can cost a trust or institution the exemption of the year: the answer that tells of each, and its
 * description for messages.
 */
export const missing: Record<'return' | 'books' | 'report', { when: Test; says: Text }> = {
  return: {
    when: isNo(Wizard.gpu_13914_flg),
    says: [
      `no return for this year was filed by ${en(days.lastForLateAndRevised)} and verified, nor the delay condoned`,
      `इस वर्ष की कोई विवरणी ${hi(days.lastForLateAndRevised)} तक दाखिल होकर सत्यापित नहीं हुई, न विलंब की माफी मिली`,
    ],
  },
  books: {
    when: isNo(Wizard.gpu_17aa_flg),
    says: [
      `the books of rule 17AA are not kept (${books[0]})`,
      `नियम 17कक की लेखा बहियाँ नहीं रखी जातीं (${books[1]})`,
    ],
  },
  report: {
    when: isNo(Wizard.gpu_10bb_flg),
    says: [
      `an audit report was due, but not furnished ${untilLastDay[0]}, nor the delay condoned`,
      `लेखापरीक्षा रिपोर्ट आवश्यक थी, पर ${untilLastDay[1]} प्रस्तुत नहीं हुई, न विलंब की माफी मिली`,
    ],
  },
};

/**
 * An amount of Schedule 115BBI that is computed even while the schedule is unticked, for the warning that the schedule
 * is missing.
 */
export const Unapplied = entity('Unapplied', false, {
  kept: amount('Income neither applied nor accumulated', 'न उपयोजित, न संचित आय'),
});
