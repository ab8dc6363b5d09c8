import { limits, portions } from '../../../law/year';
import { amount, en, entity, hi, text, total, type Text } from '../../define';

const PLACE = 'ITRForm7.ScheduleVC';

/** Section 11(1)(d) */
const otherCorpus = (elsewhere: string) =>
  amount('Corpus fund donation other than above', 'अन्य कॉर्पस संदान', {
    help: [
      `Given “for the corpus” or to be kept for ever, also to build with; land at its value. Money without such words, or not first in its own account or deposit: in ${elsewhere}.`,
      `जो "कॉर्पस के लिए" या सदा रखने को मिला, भवन बनाने के लिए भी; भूमि मूल्य पर। ऐसे शब्दों बिना, या पहले अपने खाते या जमा में न रखा धन: ${elsewhere}।`,
    ],
  });

/** With the second reading that stands there. */
const inFull: Text = [
  'Received this year, utilised or not; see A ii a.',
  'इस वर्ष प्राप्त, उपयोग हो या नहीं; देखें A ii a।',
];

export const Local = entity('Local', `${PLACE}.Local`, {
  CorpusFundDonation: amount('Corpus fund donation, domestic', 'देशी कॉर्पस संदान'),
  CorpusFundDonationUS80G2b: amount(
    'For renovation or repair of a place notified under section 80G(2)(b), treated as corpus',
    'धारा 80छ(2)(ख) के अधीन अधिसूचित स्थान के नवीकरण या मरम्मत के लिए, कॉर्पस माना गया',
  ),
  CorpusFundDonationOther80G2b: otherCorpus('A ii'),
  GrantsReceivedFormGovt: amount('Grants received from government', 'सरकार से प्राप्त अनुदान', {
    help: [
      'Received this year, utilised or not, but no pay against bills for work, as for each person trained (Schedule AI, line 1, if the return has it). Some courts leave out, until spent, what must be given back if unspent. Whoever relies on them enters of it only what was spent this year and was not income before.',
      'इस वर्ष प्राप्त, उपयोग हो या नहीं, पर बिलों का भुगतान नहीं, जैसे प्रत्येक प्रशिक्षित व्यक्ति के लिए (यदि है, तो अनुसूची एआई की पंक्ति 1)। जो राशि खर्च न होने पर लौटानी है, उसे कई न्यायालयों ने खर्च होने तक आय नहीं माना। जो इसे आधार बनाए, वह उसका केवल वह भाग भरे जो इस वर्ष खर्च हुआ और पहले आय में नहीं था।',
    ],
  }),
  GrantsReceivedFromCompanie: amount(
    'Grants received from companies under corporate social responsibility',
    'निगमित सामाजिक उत्तरदायित्व के अधीन कंपनियों से प्राप्त अनुदान',
    { help: inFull },
  ),
  OtherSpecificGrants: amount('Other specific grants', 'अन्य विशिष्ट अनुदान', { help: inFull }),
  OtherDonation: amount('Other donations', 'अन्य संदान', {
    help: [
      'Received, not promised, with donation boxes, hundi, golak, legacies in money and sponsored meals. No loans or advertising fees.',
      'प्राप्त, न कि वचन दिए गए; दानपेटी, गोलक, वसीयत के धन और प्रायोजित भोजन सहित। न ऋण, न विज्ञापन की राशि।',
    ],
  }),
  TotalOtherThanCorpusFund: amount('Total other than corpus fund', 'कॉर्पस से भिन्न अंशदान का योग'),
  VoluntaryContribution: amount('Voluntary contribution, domestic', 'देशी स्वैच्छिक अंशदान'),
});

/** Tax may be deducted from these, and from no donation. */
export const grants = total(
  Local.GrantsReceivedFormGovt,
  Local.GrantsReceivedFromCompanie,
  Local.OtherSpecificGrants,
);

export const Foreign = entity('Foreign', `${PLACE}.Foreign`, {
  CorpusFundDonation: amount('Corpus fund donation, foreign', 'विदेशी कॉर्पस संदान'),
  CorpusFundDonationUS80G2b: amount(
    'For renovation or repair of a place notified under section 80G(2)(b), treated as corpus',
    'धारा 80छ(2)(ख) के अधीन अधिसूचित स्थान के नवीकरण या मरम्मत के लिए, कॉर्पस माना गया',
  ),
  CorpusFundDonationOther80G2b: otherCorpus('B ii'),
  OtherThanCorpusFund: amount('Other than corpus fund donation', 'कॉर्पस से भिन्न अंशदान', { help: inFull }),
  ForeignContribution: amount('Foreign contribution', 'विदेशी अंशदान'),
  PurposeOfContribution: text(
    'Purpose for which the foreign contribution was received',
    'विदेशी अंशदान का प्रयोजन',
    { length: 125 },
  ),
});

export const ScheduleVC = entity('ScheduleVC', PLACE, {
  TotalContribution: amount('Total contributions', 'कुल अंशदान'),
});

export const AnonymousDonations = entity('AnonymousDonations', `${PLACE}.AnonymousDonations`, {
  AggregateAnonymousDonations: amount(
    'Anonymous donations included in C to which section 115BBC applies',
    'C में शामिल अनाम संदान जिन पर धारा 115खखग लागू है',
    {
      help: [
        'Donations in C without name and address of the giver, as in a donation box, but none of a party, an electoral trust or a wholly religious trust, and of a religious and charitable one only those for its schools, colleges, hospitals and dispensaries.',
        'C के वे संदान जिनके देने वालों का नाम और पता अभिलेख में नहीं है, जैसे दानपेटी से, पर राजनीतिक दल, निर्वाचन न्यास या पूर्णतः धार्मिक न्यास के नहीं, और धार्मिक और पूर्त न्यास के केवल वे जो उसके विद्यालयों, महाविद्यालयों, अस्पतालों और औषधालयों के लिए मिले।',
      ],
    },
  ),
  TotalDonationsReceived: amount(
    `${portions.anonymousDonations}% of total contributions (C) or ${en(limits.anonymousDonations)}, whichever is higher`,
    `कुल अंशदान (C) का ${portions.anonymousDonations} % या ${hi(limits.anonymousDonations)}, जो भी अधिक हो`,
  ),
  AnonymousDonations115BBC: amount(
    'Anonymous donations chargeable under section 115BBC',
    'धारा 115खखग के अधीन प्रभार्य अनाम संदान',
  ),
});
