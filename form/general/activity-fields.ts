/*
 * Asks an organisation of general public utility about its trade and takes the receipts from it
 * project by project. Two of the questions have a percentage after them, and activity-totals adds
 * both percentages up to shareOfTrade, which it compares with the limit. shareOfReceipts builds
 * the help of both from one sentence: its argument goes in right after "if", so it must end in "or
 * if" or be empty. The receipts go into the table, and their sum becomes Received.fromTrade. Each
 * pair of texts has English first and Hindi second, so a change of meaning has to be made in both.
 */
import { amount, entity, rate, table, text, yesNo, type Text } from '../define';

/**
 * The questions stand directly at this place and the table one level below it, so a change here
 * moves both. audit-fields has a constant of the same value for its own questions, and the two
 * have to change together.
 */
const PLACE = 'ITRForm7.PartAGen2';

/**
 * Help text on receipts that do not count as trade. Merely letting property is no business, nor is work at cost; and
 * the limit on trade does not concern the other purposes that section 2(15) names, such as education.
 */
export const noTrade: Text = [
  "Grants, donations, members' subscriptions and fees for teaching or healing are no trade. Nor is what brings hardly more than it costs, wages included, such as cheap rooms, a hall, milk, courses, studies, tickets or loans. What is done with the profit makes no difference. Sales that give poor people work are no trade, nor is the rent of a floor or shop let for long.",
  'अनुदान, संदान, सदस्यों का चंदा और शिक्षा या चिकित्सा के शुल्क व्यापार नहीं हैं। वह भी नहीं जिससे वेतन सहित लागत या उससे थोड़ा ही अधिक मिलता है, जैसे सस्ते कमरे, हॉल, दूध, कोर्स, अनुसंधान, टिकट या ऋण। लाभ कहीं भी लगे, उत्तर वही रहता है। जिस बिक्री से निर्धनों को काम मिलता है वह व्यापार नहीं है, न लंबी अवधि के लिए दी गई मंज़िल या दुकान का किराया।',
];

/**
 * Help text for the shares of trade in all receipts. The accounts do not show these percentages, so the program usually
 * computes them.
 */
const shareOfReceipts = (unless: Text): Text => [
  `Enter it yourself if ${unless[0]}only the profit of a business is in the return. Otherwise the program works it out from the receipts below, once Schedules AI and VC are filled in. It is the share of all receipts, also of donations, grants and corpus, and the sales of a business count in full.`,
  `इसे स्वयं तब भरें जब ${unless[1]}विवरणी में कारबार का केवल लाभ हो। अन्यथा अनुसूची एआई और वीसी भरने के बाद प्रोग्राम इसे नीचे की प्राप्तियों से निकालता है। यह संदान, अनुदान और कॉर्पस सहित सभी प्राप्तियों का हिस्सा है, और कारबार की पूरी बिक्री गिनी जाती है।`,
];

/** Questions on section 2(15) for organisations with the object of general public utility. */
export const Activities = entity('', PLACE, {
  CharitablePurposeOfGeneralPublic: yesNo(
    'Besides religion, relief of the poor, education, yoga, medical relief and the preservation of nature, monuments or works of art, does it pursue another object of general public utility?',
    'धर्म, निर्धनों की सहायता, शिक्षा, योगाभ्यास, चिकित्सा सहायता और पर्यावरण, स्मारकों या कलाकृतियों के परिरक्षण के अतिरिक्त क्या संगठन सामान्य लोक उपयोगिता के किसी अन्य उद्देश्य के लिए काम करता है?',
    {
      judgedInReview: false,
      help: [
        'Answer Yes if you promote sport, music or trade, No if you only teach or train, help the poor or sick, run a temple or museum, or protect nature or monuments.',
        'यदि संगठन खेल, संगीत या व्यापार को बढ़ावा देता है, तो "हाँ" चुनें; यदि वह केवल पढ़ाता या प्रशिक्षण देता है, निर्धनों या मरीज़ों की सहायता करता है, मंदिर या संग्रहालय चलाता है, या पर्यावरण या स्मारकों की रक्षा करता है, तो "नहीं"।',
      ],
    },
  ),
  ActivityNature2_15: yesNo(
    'Is there any activity in the nature of trade, commerce or business, such as a shop or a wedding hall that brings clearly more than it costs?',
    'क्या व्यापार, वाणिज्य या कारबार की प्रकृति का कोई क्रियाकलाप है, जैसे दुकान या शादी का हॉल जिससे लागत से काफी अधिक मिलता है?',
    { help: noTrade },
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
    'Is any service rendered in relation to trade, commerce or business for a consideration, such as advertising or stalls at a fair?',
    'क्या व्यापार, वाणिज्य या कारबार के संबंध में प्रतिफल लेकर कोई सेवा दी जाती है, जैसे विज्ञापन या मेले के स्टॉल?',
    {
      help: [
        "Grants and donations pay for no service, CSR included, even if boards thank the giver. A firm's name on shirts or in a souvenir is advertising, whatever the books call it. Stalls, certificates of origin and advice for firms are such services only if they bring clearly more than they cost.",
        'अनुदान और संदान किसी सेवा के बदले नहीं मिलते, सीएसआर की राशि भी नहीं, चाहे बोर्ड पर देने वाले को धन्यवाद लिखा हो। जर्सी पर या स्मारिका में किसी फर्म का नाम विज्ञापन है, चाहे लेखा बहियों में उसे कुछ भी कहा गया हो। स्टॉल, उद्गम प्रमाणपत्र और फर्मों को सलाह तभी ऐसी सेवाएँ हैं जब उनसे लागत से काफी अधिक मिलता है।',
      ],
    },
  ),
  OtherDetailsUs2_15_PercntAnyTrade: rate(
    'Its share of total receipts in per cent',
    'कुल प्राप्तियों में इसकी प्राप्तियों का प्रतिशत',
    { decimals: 2, help: shareOfReceipts(['', '']) },
  ),
});

/**
 * No column tells which of the two questions the receipts of a row belong to. The sum therefore
 * covers both kinds of trade, and if both questions are answered Yes, the help asks the user to
 * enter the shares himself. For example, rows of 3,00,000 and 2,00,000 make 5,00,000, which is
 * 12.5% of total receipts of 40,00,000. Whoever leaves out 30,00,000 of corpus enters 50%, and
 * isShareTooHigh notices it if the limit lies between the two. Without receipts above zero in
 * these rows that test stays false.
 */
export const AggAnnualRecptsofInst = table('AggAnnualRecptsofInst', `${PLACE}.AggAnnualRecptsofInst`, {
  NameOfTheInstitution: text('Name of the project or institution', 'परियोजना या संस्था का नाम', {
    length: 125,
  }),
  AggregateAnnualReceipts: amount('Annual receipts from these activities', 'इन क्रियाकलापों से वार्षिक प्राप्तियाँ'),
});
