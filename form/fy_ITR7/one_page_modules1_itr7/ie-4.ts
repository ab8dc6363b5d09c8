import { amount, choice, entity, oneOf, shown, table, text, type OptionList } from '../../define';
import { PIN_CODE } from '../../formats';

const PLACE = 'ITRForm7.ScheduleIE4';

const OBJECTIVE_OF_INSTITUTION: OptionList = {
  name: 'objective-of-institution-35',
  options: [
    ['1', 'Education', 'शिक्षा'],
    ['2', 'Medical treatment', 'चिकित्सा उपचार'],
  ],
};

const STATE_CODE: OptionList = {
  name: 'state-code-35',
  options: [
    ['01', 'Andaman and Nicobar Islands', 'अंडमान और निकोबार द्वीपसमूह'],
    ['02', 'Andhra Pradesh', 'आंध्र प्रदेश'],
    ['03', 'Arunachal Pradesh', 'अरुणाचल प्रदेश'],
    ['04', 'Assam', 'असम'],
    ['05', 'Bihar', 'बिहार'],
    ['06', 'Chandigarh', 'चंडीगढ़'],
    ['07', 'Dadra and Nagar Haveli', 'दादरा और नगर हवेली'],
    ['08', 'Daman and Diu', 'दमन और दीव'],
    ['09', 'Delhi', 'दिल्ली'],
    ['10', 'Goa', 'गोवा'],
    ['11', 'Gujarat', 'गुजरात'],
    ['12', 'Haryana', 'हरियाणा'],
    ['13', 'Himachal Pradesh', 'हिमाचल प्रदेश'],
    ['14', 'Jammu and Kashmir', 'जम्मू और कश्मीर'],
    ['15', 'Karnataka', 'कर्नाटक'],
    ['16', 'Kerala', 'केरल'],
    ['17', 'Lakshadweep', 'लक्षद्वीप'],
    ['18', 'Madhya Pradesh', 'मध्य प्रदेश'],
    ['19', 'Maharashtra', 'महाराष्ट्र'],
    ['20', 'Manipur', 'मणिपुर'],
    ['21', 'Meghalaya', 'मेघालय'],
    ['22', 'Mizoram', 'मिज़ोरम'],
    ['23', 'Nagaland', 'नागालैंड'],
    ['24', 'Odisha', 'ओडिशा'],
    ['25', 'Puducherry', 'पुदुचेरी'],
    ['26', 'Punjab', 'पंजाब'],
    ['27', 'Rajasthan', 'राजस्थान'],
    ['28', 'Sikkim', 'सिक्किम'],
    ['29', 'Tamil Nadu', 'तमिलनाडु'],
    ['30', 'Tripura', 'त्रिपुरा'],
    ['31', 'Uttar Pradesh', 'उत्तर प्रदेश'],
    ['32', 'West Bengal', 'पश्चिम बंगाल'],
    ['33', 'Chhattisgarh', 'छत्तीसगढ़'],
    ['34', 'Uttarakhand', 'उत्तराखंड'],
    ['35', 'Jharkhand', 'झारखंड'],
    ['36', 'Telangana', 'तेलंगाना'],
    ['37', 'Ladakh', 'लद्दाख'],
  ],
};

export const ScheduleIEIVDtls = table('ScheduleIEIVDtls', `${PLACE}.ScheduleIEIVDtls`, {
  ObjectiveOfInstitution: oneOf('Objective of the institution', 'संस्था का उद्देश्य', OBJECTIVE_OF_INSTITUTION),
  FlatDoorBlockNumber: text(
    'Address where the activity is carried out: flat, door or block number',
    'क्रियाकलाप के स्थान का पता: फ़्लैट, द्वार या ब्लॉक संख्या',
    { length: 125 },
  ),
  PremisesBuildingName: text('Name of premises, building or village', 'परिसर, भवन या गाँव का नाम', {
    length: 125,
  }),
  RoadStreetPostOffice: text('Road, street or post office', 'सड़क, गली या डाकघर', { length: 125 }),
  AreaLocality: text('Area or locality', 'क्षेत्र या मोहल्ला', { length: 125 }),
  TownCityDistrict: text('Town, city or district', 'शहर, कस्बा या ज़िला', { length: 125 }),
  StateCode: choice('State', 'राज्य', STATE_CODE),
  DispStateCode: shown('StateCode'),
  PinCode: text('PIN code', 'पिन कोड', { format: PIN_CODE }),
  GrossAnnualReceipts: amount('Gross annual receipts', 'सकल वार्षिक प्राप्तियाँ'),
  AmountAppliedObj: amount('Amount applied for the objective', 'उद्देश्य के लिए उपयोजित राशि'),
  BalanceAccumulated: amount('Balance accumulated', 'संचित शेष राशि'),
});

export const ScheduleIE_IV = entity('ScheduleIE_IV', `${PLACE}.ScheduleIE_IV`, {
  SumGrossAnnualReceipts: amount('Total gross annual receipts', 'कुल सकल वार्षिक प्राप्तियाँ'),
});
