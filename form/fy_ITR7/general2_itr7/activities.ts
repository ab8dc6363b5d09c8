import { amount, entity, rate, table, text, yesNo } from '../../define';

const PLACE = 'ITRForm7.PartAGen2';

export const AggAnnualRecptsofInst = table('AggAnnualRecptsofInst', `${PLACE}.AggAnnualRecptsofInst`, {
  NameOfTheInstitution: text('Name of the project / institution', 'परियोजना या संस्था का नाम', { length: 125 }),
  AggregateAnnualReceipts: amount(
    'Aggregate annual receipts from such activities',
    'व्यापार, वाणिज्य, कारबार या सेवाओं से कुल वार्षिक प्राप्तियाँ',
  ),
});

export const Questions = entity('', PLACE, {
  CharitablePurposeOfGeneralPublic: yesNo(
    'In any of the projects or institutions run by you, is one of the charitable purposes the advancement of any other object of general public utility?',
    'क्या संगठन द्वारा चलाई जाने वाली किसी परियोजना या संस्था का एक पूर्त प्रयोजन सामान्य लोक उपयोगिता के किसी अन्य उद्देश्य को अग्रसर करना है?',
  ),
});

export const ActivityNature2 = entity('ActivityNature2', `${PLACE}.ActivityNature2`, {
  _15: yesNo(
    'Is there any activity in the nature of trade, commerce or business referred to in the proviso to section 2(15)?',
    'क्या धारा 2(15) के परंतुक में निर्दिष्ट व्यापार, वाणिज्य या कारबार की प्रकृति का कोई क्रियाकलाप है?',
    { key: 'ActivityNature2_15' },
  ),
});

export const OtherDetailsUs2 = entity('OtherDetailsUs2', `${PLACE}.OtherDetailsUs2`, {
  _15_PercntNatureOfTrade: rate(
    'Percentage of receipts from such activity to total receipts',
    'व्यापार, वाणिज्य या कारबार से प्राप्तियाँ: कुल प्राप्तियों का प्रतिशत',
    { key: 'OtherDetailsUs2_15_PercntNatureOfTrade' },
  ),
  _15_PercntAnyTrade: rate(
    'Percentage of receipts from such activity to total receipts',
    'प्रतिफल लेकर दी गई सेवाओं से प्राप्तियाँ: कुल प्राप्तियों का प्रतिशत',
    { key: 'OtherDetailsUs2_15_PercntAnyTrade' },
  ),
});

export const ActivityRendering2 = entity('ActivityRendering2', `${PLACE}.ActivityRendering2`, {
  _15: yesNo(
    'Is there any activity of rendering any service in relation to any trade, commerce or business for any consideration as referred to in the proviso to section 2(15)?',
    'क्या धारा 2(15) के परंतुक में निर्दिष्ट ऐसा कोई क्रियाकलाप है जिसमें किसी व्यापार, वाणिज्य या कारबार के संबंध में प्रतिफल लेकर सेवा दी जाती है?',
    { key: 'ActivityRendering2_15' },
  ),
});
