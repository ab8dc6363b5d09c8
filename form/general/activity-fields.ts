import { amount, entity, rate, table, text, yesNo, type Text } from '../define';

const PLACE = 'ITRForm7.PartAGen2';

/** Mere letting is no business, nor is work at cost; the proviso to section 2(15) spares the purposes that the clause names. */
export const noTrade: Text = [
  'Fees at cost or little above it, such as for coaching or a hostel for women, are no trade, nor are fees for teaching or healing, sales that give poor people work, or the rent of a floor or shop let for long.',
  'लागत पर या उससे थोड़ा ही अधिक लिया गया शुल्क, जैसे कोचिंग या महिला छात्रावास का, व्यापार नहीं है, न शिक्षा या चिकित्सा के शुल्क, न वह बिक्री जिससे निर्धनों को काम मिलता है, न लंबी अवधि के लिए दी गई मंज़िल या दुकान का किराया।',
];

const ofAllReceipts: Text = [
  'Of all receipts, also donations, grants and corpus, with the sales of a business in full. It can wait until Schedules AI and VC are filled in.',
  'सभी प्राप्तियों में से, संदान, अनुदान और कॉर्पस सहित, और कारबार की पूरी बिक्री। इसे अनुसूची एआई और वीसी भरने के बाद भी भर सकते हैं।',
];

/** What section 2(15) asks of those whose object is general public utility. */
export const Activities = entity('', PLACE, {
  CharitablePurposeOfGeneralPublic: yesNo(
    'Besides religion, relief of the poor, education, yoga, medical relief and preservation, is there another object of general public utility?',
    'धर्म, निर्धनों की सहायता, शिक्षा, योगाभ्यास, चिकित्सा सहायता और परिरक्षण के अतिरिक्त क्या सामान्य लोक उपयोगिता का कोई अन्य उद्देश्य है?',
    {
      judgedInReview: false,
      help: [
        'Such as sport, music or trade promotion, but not the preservation of environment, wildlife, monuments or objects of art.',
        'जैसे खेल, संगीत या व्यापार को बढ़ावा देना, पर पर्यावरण, वन्य जीव, स्मारकों या कलाकृतियों का परिरक्षण नहीं।',
      ],
    },
  ),
  ActivityNature2_15: yesNo(
    'Is there any activity in the nature of trade, commerce or business, such as a hall let by the day?',
    'क्या व्यापार, वाणिज्य या कारबार की प्रकृति का कोई क्रियाकलाप है, जैसे दिन के हिसाब से किराए पर दिया गया हॉल?',
    {
      help: [
        `${noTrade[0]} A service for a fee as a business gives it is trade, whatever the money is for.`,
        `${noTrade[1]} कारबार की तरह शुल्क लेकर दी गई सेवा व्यापार है, चाहे राशि कहीं भी लगे।`,
      ],
    },
  ),
  OtherDetailsUs2_15_PercntNatureOfTrade: rate(
    'Its share of total receipts in per cent',
    'कुल प्राप्तियों में इसकी प्राप्तियों का प्रतिशत',
    { decimals: 2, help: ofAllReceipts },
  ),
  ActivityRendering2_15: yesNo(
    'Is any service rendered in relation to trade, commerce or business for a consideration?',
    'क्या व्यापार, वाणिज्य या कारबार के संबंध में प्रतिफल लेकर कोई सेवा दी जाती है?',
    {
      help: [
        'Also advertising for a sponsor, such as his name on shirts or boards, even if the books call his money a donation.',
        'प्रायोजक का विज्ञापन भी, जैसे जर्सी या बोर्ड पर उसका नाम, चाहे लेखा बहियों में उसकी राशि संदान कही गई हो।',
      ],
    },
  ),
  OtherDetailsUs2_15_PercntAnyTrade: rate(
    'Its share of total receipts in per cent',
    'कुल प्राप्तियों में इसकी प्राप्तियों का प्रतिशत',
    { decimals: 2, help: ofAllReceipts },
  ),
});

export const AggAnnualRecptsofInst = table('AggAnnualRecptsofInst', `${PLACE}.AggAnnualRecptsofInst`, {
  NameOfTheInstitution: text('Name of the project or institution', 'परियोजना या संस्था का नाम', {
    length: 125,
  }),
  AggregateAnnualReceipts: amount('Annual receipts from these activities', 'इन क्रियाकलापों से वार्षिक प्राप्तियाँ'),
});
