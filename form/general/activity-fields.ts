import { amount, entity, rate, table, text, yesNo, type Text } from '../define';

const PLACE = 'ITRForm7.PartAGen2';

/**
 * Help text on receipts that do not count as trade. Merely letting property is no business, nor is work at cost; and
 * the limit on trade does not concern the other purposes that section 2(15) names, such as education.
 */
export const noTrade: Text = [
  "Members' subscriptions are no trade, nor is what is charged at cost, wages included. Nor are fees little above cost, such as for coaching or a hostel for women, fees for teaching or healing, sales that give poor people work, or the rent of a floor or shop let for long.",
  'सदस्यों का चंदा व्यापार नहीं है, न वह शुल्क जो वेतन सहित केवल लागत पर लिया जाता है। न लागत से थोड़ा ही अधिक शुल्क, जैसे कोचिंग या महिला छात्रावास का, न शिक्षा या चिकित्सा के शुल्क, न वह बिक्री जिससे निर्धनों को काम मिलता है, न लंबी अवधि के लिए दी गई मंज़िल या दुकान का किराया।',
];

/** Help text of the percentages. The accounts do not show them, so the program usually computes them. */
const shareOfReceipts = (unless: Text): Text => [
  `Enter it yourself if ${unless[0]}only the profit of a business is in the return. Otherwise the program works it out from the receipts below, once Schedules AI and VC are filled in. It is the share of all receipts, also of donations, grants and corpus, and the sales of a business count in full.`,
  `इसे स्वयं तब भरें जब ${unless[1]}विवरणी में कारबार का केवल लाभ हो। अन्यथा अनुसूची एआई और वीसी भरने के बाद प्रोग्राम इसे नीचे की प्राप्तियों से निकालता है। यह संदान, अनुदान और कॉर्पस सहित सभी प्राप्तियों का हिस्सा है, और कारबार की पूरी बिक्री गिनी जाती है।`,
];

/** Questions on section 2(15) for organisations with the object of general public utility. */
export const Activities = entity('', PLACE, {
  CharitablePurposeOfGeneralPublic: yesNo(
    'Besides religion, relief of the poor, education, yoga, medical relief and preservation, is there another object of general public utility?',
    'धर्म, निर्धनों की सहायता, शिक्षा, योगाभ्यास, चिकित्सा सहायता और परिरक्षण के अतिरिक्त क्या सामान्य लोक उपयोगिता का कोई अन्य उद्देश्य है?',
    {
      judgedInReview: false,
      help: [
        'Answer No if you only run a school, a hospital or a temple. Sport, music or the promotion of trade would be such an object. Preserving the environment, wildlife, monuments or objects of art is not one. If you do nothing else, answer No, too.',
        'यदि संगठन केवल विद्यालय, अस्पताल या मंदिर चलाता है, तो "नहीं" चुनें। खेल, संगीत या व्यापार को बढ़ावा देना ऐसा उद्देश्य है। पर्यावरण, वन्य जीव, स्मारकों या कलाकृतियों का परिरक्षण ऐसा उद्देश्य नहीं है। यदि संगठन और कुछ नहीं करता, तो भी "नहीं" चुनें।',
      ],
    },
  ),
  ActivityNature2_15: yesNo(
    'Is there any activity in the nature of trade, commerce or business, such as a hall let by the day?',
    'क्या व्यापार, वाणिज्य या कारबार की प्रकृति का कोई क्रियाकलाप है, जैसे दिन के हिसाब से किराए पर दिया गया हॉल?',
    {
      help: [
        `A service for a fee as a business gives it is trade, whatever the money is for. ${noTrade[0]}`,
        `कारबार की तरह शुल्क लेकर दी गई सेवा व्यापार है, चाहे राशि कहीं भी लगे। ${noTrade[1]}`,
      ],
    },
  ),
  OtherDetailsUs2_15_PercntNatureOfTrade: rate(
    'Its share of total receipts in per cent',
    'कुल प्राप्तियों में इसकी प्राप्तियों का प्रतिशत',
    {
      decimals: 2,
      help: shareOfReceipts([
        'both questions are answered Yes, or if ',
        'दोनों प्रश्नों का उत्तर "हाँ" हो, या जब ',
      ]),
    },
  ),
  ActivityRendering2_15: yesNo(
    'Is any service rendered in relation to trade, commerce or business for a consideration?',
    'क्या व्यापार, वाणिज्य या कारबार के संबंध में प्रतिफल लेकर कोई सेवा दी जाती है?',
    {
      help: [
        "Stalls at a trade fair, certificates of origin and advertisements are such services. So is a sponsor's name on shirts or boards, even if the books call his money a donation.",
        'व्यापार मेले के स्टॉल, उद्गम प्रमाणपत्र और विज्ञापन ऐसी सेवाएँ हैं। जर्सी या बोर्ड पर प्रायोजक का नाम भी ऐसी सेवा है, चाहे लेखा बहियों में उसकी राशि संदान कही गई हो।',
      ],
    },
  ),
  OtherDetailsUs2_15_PercntAnyTrade: rate(
    'Its share of total receipts in per cent',
    'कुल प्राप्तियों में इसकी प्राप्तियों का प्रतिशत',
    { decimals: 2, help: shareOfReceipts(['', '']) },
  ),
});

export const AggAnnualRecptsofInst = table('AggAnnualRecptsofInst', `${PLACE}.AggAnnualRecptsofInst`, {
  NameOfTheInstitution: text('Name of the project or institution', 'परियोजना या संस्था का नाम', {
    length: 125,
  }),
  AggregateAnnualReceipts: amount('Annual receipts from these activities', 'इन क्रियाकलापों से वार्षिक प्राप्तियाँ'),
});
