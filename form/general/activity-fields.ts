import { amount, entity, rate, table, text, yesNo } from '../define';

const PLACE = 'ITRForm7.PartAGen2';

/** What section 2(15) asks of those whose object is general public utility. */
export const Activities = entity('', PLACE, {
  CharitablePurposeOfGeneralPublic: yesNo(
    'Is one of the purposes the advancement of any other object of general public utility?',
    'क्या एक प्रयोजन सामान्य लोक उपयोगिता के किसी अन्य उद्देश्य को अग्रसर करना है?',
    {
      help: [
        'Section 2(15): other than relief of the poor, education, yoga, medical relief and preservation.',
        'धारा 2(15): निर्धनों की सहायता, शिक्षा, योगाभ्यास, चिकित्सा सहायता और परिरक्षण से भिन्न।',
      ],
    },
  ),
  ActivityNature2_15: yesNo(
    'Is there any activity in the nature of trade, commerce or business?',
    'क्या व्यापार, वाणिज्य या कारबार की प्रकृति का कोई क्रियाकलाप है?',
    {
      help: [
        'Also a hall let for weddings, or a service for a fee as a business gives it, whatever the money is used for.',
        'विवाह आदि के लिए किराए पर दिया गया हॉल या कारबार की तरह शुल्क लेकर दी गई सेवा भी, चाहे राशि किसी भी काम में लगे।',
      ],
    },
  ),
  OtherDetailsUs2_15_PercntNatureOfTrade: rate(
    'Its share of total receipts in per cent',
    'कुल प्राप्तियों में इसकी प्राप्तियों का प्रतिशत',
    { decimals: 2 },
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
    { decimals: 2 },
  ),
});

export const AggAnnualRecptsofInst = table('AggAnnualRecptsofInst', `${PLACE}.AggAnnualRecptsofInst`, {
  NameOfTheInstitution: text('Name of the project or institution', 'परियोजना या संस्था का नाम', {
    length: 125,
  }),
  AggregateAnnualReceipts: amount('Annual receipts from these activities', 'इन क्रियाकलापों से वार्षिक प्राप्तियाँ'),
});
