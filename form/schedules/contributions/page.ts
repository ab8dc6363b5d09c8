import { limits, portions, rateOf } from '../../../law/year';
import {
  any,
  above,
  all,
  beside,
  checks,
  compute,
  countedLast,
  en,
  equal,
  fails,
  formula,
  greater,
  heading,
  hi,
  higherOf,
  isOneOf,
  isYes,
  line,
  not,
  notBelowZero,
  note,
  onlyWhen,
  page,
  percentOf,
  required,
  rounded,
  rules,
  rupees,
  shownWhen,
  silent,
  statement,
  sum,
  toldHere,
  total,
  warns,
} from '../../define';
import { holdsForAmount } from '../../common-rules';
import { Applies, mustApplyIncome } from '../../ticks';
import { FilingStatus } from '../../general/fields';
import { changesFormOfReport } from '../../general/audit-shared';
import { Religious } from '../application/fields';
import { newCorpusInvested } from '../corpus/totals';
import { CorpusFunds } from '../funds/fields';
import { sharedChecks } from '../../total-income/checks';
import { AnonymousDonations as Anonymous, Foreign, Local, ScheduleVC } from './fields';

const contributions = statement(
  'Contributions',
  'अंशदान',
  line(
    'C',
    ScheduleVC.TotalContribution,
    line(
      'A iii',
      Local.VoluntaryContribution,
      above(
        line(
          'A i',
          Local.CorpusFundDonation,
          line('A i a', Local.CorpusFundDonationUS80G2b),
          line('A i b', Local.CorpusFundDonationOther80G2b),
        ),
      ),
      heading('A ii', 'Other than corpus fund donation, domestic', 'कॉर्पस से भिन्न देशी अंशदान'),
      line(
        'A ii e',
        Local.TotalOtherThanCorpusFund,
        line('A ii a', Local.GrantsReceivedFormGovt),
        line('A ii b', Local.GrantsReceivedFromCompanie),
        line('A ii c', Local.OtherSpecificGrants),
        line('A ii d', Local.OtherDonation),
      ),
    ),
    line(
      'B iii',
      Foreign.ForeignContribution,
      above(
        line(
          'B i',
          Foreign.CorpusFundDonation,
          line('B i a', Foreign.CorpusFundDonationUS80G2b),
          line('B i b', Foreign.CorpusFundDonationOther80G2b),
        ),
      ),
      line('B ii', Foreign.OtherThanCorpusFund),
    ),
    line('B iv', Foreign.PurposeOfContribution),
  ),
);

/** Wholly religious trusts and those that are charitable, too, pay less of this tax or none (section 115BBC(2)). */
const mayBeExcluded = all(greater(Anonymous.AnonymousDonations115BBC, 0), greater(Religious.Total, 0));

const anonymous = statement(
  'Anonymous donations',
  'अनाम संदान',
  line('D i', Anonymous.AggregateAnonymousDonations),
  onlyWhen(mayBeExcluded, beside('', Anonymous.HoldsOnlyTaxed)),
  line('D ii', Anonymous.TotalDonationsReceived),
  line('D iii', Anonymous.AnonymousDonations115BBC),
);

const otherThanCorpus = total(Local.TotalOtherThanCorpusFund, Foreign.OtherThanCorpusFund);
const { AggregateAnonymousDonations: given, AnonymousDonations115BBC: taxed } = Anonymous;

export const contributionChecks = checks({
  AnonymousDonations_Temp_AnonymousDonations115BBC: fails(
    all(greater(taxed, 0), isOneOf(FilingStatus.SecExemptionClaimed, '13A', '13B')),
    [
      'Section 115BBC does not apply to political parties and electoral trusts. Remove the anonymous donations from D i.',
      'धारा 115खखग राजनीतिक दलों और निर्वाचन न्यासों पर लागू नहीं है। D i से अनाम संदान हटाएँ।',
    ],
  ),
  AnonymousDonations_Temp_AggregateAnonymousDonations: fails(
    greater(
      given,
      formula`${ScheduleVC.TotalContribution} - ${Local.GrantsReceivedFormGovt} - ${Local.GrantsReceivedFromCompanie}`,
    ),
    [
      'Anonymous donations (D i) are more than the total contributions excluding grants from government and companies. Correct the amount.',
      'अनाम संदान (D i) सरकार और कंपनियों के अनुदान को छोड़कर कुल अंशदान से अधिक हैं। राशि सुधारें।',
    ],
  ),
  AnonymousDonations_Temp_TotalDonationsReceived: silent,
  AnonymousDonations_Temp_max_1Lakh: silent,
  AnonymousDonations_Temp_SumCDi: fails(greater(given, ScheduleVC.TotalContribution), [
    'Anonymous donations (D i) are more than the total contributions (C). Correct the amount.',
    'अनाम संदान (D i) कुल अंशदान (C) से अधिक हैं। राशि सुधारें।',
  ]),
  ScheduleVC_Temp_TotalContribution: warns(
    // What is not invested stands among the other donations.
    any(
      greater(newCorpusInvested, total(Local.CorpusFundDonation, Foreign.CorpusFundDonation)),
      greater(sum(CorpusFunds.ReceivedCorpus), ScheduleVC.TotalContribution),
    ),
    [
      'The corpus received during the year in Schedule J is more than the corpus fund donations here. If the rest was given for the corpus, enter it in A i or B i, and take it out of A ii or B ii. If not, such as a gain or own surplus, take it out of part A1 of Schedule J, also where that shows it as invested. If it is part of the corpus in the balance sheet, it stays there: enter it in Schedule R under “Any other reason”.',
      'अनुसूची जे में वर्ष में प्राप्त कॉर्पस यहाँ के कॉर्पस संदान से अधिक है। यदि शेष राशि कॉर्पस के लिए दी गई थी, तो उसे A i या B i में भरें और A ii या B ii से हटाएँ। यदि नहीं, जैसे अभिलाभ या अपना अधिशेष, तो उसे अनुसूची जे के भाग A1 से हटाएँ, वहाँ की विनिहित राशि से भी। यदि वह तुलनपत्र के कॉर्पस में है, तो वहाँ रहने दें: उसे अनुसूची आर में "कोई अन्य कारण" में भरें।',
    ],
    { elsewhere: [CorpusFunds.ReceivedCorpus] },
  ),
  AnonymousDonations_Temp_Aiie_Bii_Sum: warns(greater(given, otherThanCorpus), [
    'Anonymous donations (D i) are more than the contributions other than corpus (A ii e and B ii). What has no known giver is no corpus: enter it in A ii d or B ii, or correct D i.',
    'अनाम संदान (D i) कॉर्पस से भिन्न अंशदान (A ii e और B ii) से अधिक हैं। जिसका देने वाला ज्ञात नहीं, वह कॉर्पस नहीं है: उसे A ii d या B ii में भरें, या D i सुधारें।',
  ]),
  AnonymousDonations_Temp_C_Di_Sum: warns(
    all(greater(given, 0), equal(given, ScheduleVC.TotalContribution)),
    [
      'All contributions are shown as anonymous donations. Check that the total (C) was not entered again in D i.',
      'सभी अंशदान अनाम संदान दिखाए गए हैं। देखें कि D i में कुल अंशदान (C) ही तो दोबारा नहीं भरा गया।',
    ],
  ),
  AnonymousDonations_Temp_Di_Diii: warns(
    all(mayBeExcluded, not(isYes(Anonymous.HoldsOnlyTaxed))),
    [
      `${rupees(taxed)} of anonymous donations will be taxed at ${rateOf('5BBC')}%. Of a wholly religious trust nothing belongs in D i, of a religious and charitable one only what was given for its schools, colleges, hospitals and dispensaries. If nothing is to be taken out, answer Yes below D i.`,
      `अनाम संदान के ${rupees(taxed)} पर ${rateOf('5BBC')} % कर लगेगा। पूर्णतः धार्मिक न्यास के लिए D i में कुछ नहीं आता; धार्मिक और पूर्त न्यास के लिए केवल वह राशि जो उसके विद्यालयों, महाविद्यालयों, अस्पतालों और औषधालयों के लिए दी गई। यदि कुछ नहीं घटाना है, तो D i के नीचे "हाँ" चुनें।`,
    ],
    { at: [Anonymous.AggregateAnonymousDonations] },
  ),
});

export const contributionRules = rules(
  required(Foreign.PurposeOfContribution, { when: greater(Foreign.ForeignContribution, 0) }),
  // Section 115BBC(1)(i): only what lies above the higher of the two is taxed.
  compute(
    Anonymous.TotalDonationsReceived,
    higherOf(
      rounded(percentOf(portions.anonymousDonations, ScheduleVC.TotalContribution)),
      limits.anonymousDonations,
    ),
    // A schedule without a contribution holds nothing, not even this limit.
    { when: any(greater(ScheduleVC.TotalContribution, 0), greater(given, 0)) },
  ),
  holdsForAmount(Anonymous.HoldsOnlyTaxed, given),
  compute(taxed, notBelowZero(formula`${given} - ${Anonymous.TotalDonationsReceived}`)),
);

export default page('one_page_modules1_itr7/schedule_vc_itr7', {
  title: ['Voluntary contributions', 'स्वैच्छिक अंशदान'],
  review: 'preview_screens_1_itr7/preview_schedule_vc_itr7',
  body: [
    shownWhen(
      mustApplyIncome,
      note(
        'Gifts in kind for the corpus, but not a deity’s jewels, belong in A i or B i, at their value. All others, such as rice, shares or land, count once used up or sold: their value, unless taxed before, in A ii d or B ii, what the sale brought beyond it in line 8 of Schedule AI.',
        'कॉर्पस के लिए वस्तु के रूप में मिले संदान, देवता के गहने छोड़कर, अपने मूल्य पर A i या B i में आते हैं। अन्य सभी, जैसे चावल, शेयर या भूमि, तभी गिने जाते हैं जब उपयोग हो जाएँ या बिकें: उनका मूल्य, यदि उस पर पहले कर नहीं लगा, A ii d या B ii में, और बिक्री में उससे अधिक मिली राशि अनुसूची एआई की पंक्ति 8 में।',
      ),
    ),
    shownWhen(
      isYes(Applies.party),
      note(
        `All contributions, not only those above ${en(limits.recordedContribution)} that the party reports to the Election Commission. Membership fees belong in line 1e of Schedule OS.`,
        `सभी अंशदान, न कि केवल ${hi(limits.recordedContribution)} से अधिक वाले जिन्हें दल निर्वाचन आयोग को बताता है। सदस्यता शुल्क अनुसूची ओएस की पंक्ति 1e में आता है।`,
      ),
    ),
    contributions,
    changesFormOfReport('fromAbroad'),
    ...countedLast(...toldHere(sharedChecks.PartB_TI_Temp2_VcCorpusSec11)),
    anonymous,
    contributionChecks,
  ],
});
