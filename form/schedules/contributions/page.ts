import { limits, portions, rateOf } from '../../../law/year';
import {
  any,
  above,
  all,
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
  notBelowZero,
  note,
  page,
  percentOf,
  required,
  rounded,
  rules,
  rupees,
  shownWhen,
  silent,
  statement,
  toldHere,
  total,
  warns,
} from '../../define';
import { Applies, mustApplyIncome } from '../../ticks';
import { FilingStatus } from '../../general/fields';
import { changesFormOfReport } from '../../general/audit-shared';
import { Religious } from '../application/fields';
import { CorpOthThan } from '../corpus/fields';
import { CorpusFunds } from '../funds/fields';
import { NewCorpus } from '../funds/totals';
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

const anonymous = statement(
  'Anonymous donations',
  'अनाम संदान',
  line('D i', Anonymous.AggregateAnonymousDonations),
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
      greater(NewCorpus.Invested, NewCorpus.Given),
      greater(NewCorpus.Received, ScheduleVC.TotalContribution),
    ),
    [
      `By Schedule J ${rupees(NewCorpus.Received)} of corpus were received during the year, but here corpus donations are ${rupees(NewCorpus.Given)}. Are both amounts right?`,
      `अनुसूची जे के अनुसार वर्ष में ${rupees(NewCorpus.Received)} का कॉर्पस प्राप्त हुआ, पर यहाँ कॉर्पस संदान ${rupees(NewCorpus.Given)} हैं। क्या दोनों राशियाँ सही हैं?`,
    ],
    {
      mayBe: [
        [
          [
            'Given for the corpus: A i or B i, and not A ii or B ii',
            'कॉर्पस के लिए दी गई: A i या B i, न कि A ii या B ii',
          ],
          Local.CorpusFundDonationOther80G2b,
        ],
        [
          [
            'Not given for it, such as a gain or own surplus: not in part A1 of Schedule J, nor as invested there',
            'कॉर्पस के लिए नहीं दी गई, जैसे अभिलाभ या अपना अधिशेष: अनुसूची जे के भाग A1 में नहीं, वहाँ की विनिहित राशि में भी नहीं',
          ],
          CorpusFunds.ReceivedCorpus,
        ],
        [
          [
            'The same, but part of the corpus in the balance sheet: also “Any other reason” in Schedule R',
            'वही, पर तुलनपत्र के कॉर्पस में शामिल: अनुसूची आर में "कोई अन्य कारण" भी',
          ],
          CorpOthThan.AnyOtherReason,
        ],
      ],
    },
  ),
  AnonymousDonations_Temp_Aiie_Bii_Sum: warns(greater(given, otherThanCorpus), [
    `The ${rupees(given)} of anonymous donations (D i) are more than all contributions other than corpus (A ii e and B ii). Are D i, A i and B i right? What has no known giver is no corpus, and belongs in A ii d or B ii.`,
    `अनाम संदान (D i) ${rupees(given)} हैं, जो कॉर्पस से भिन्न सभी अंशदान (A ii e और B ii) से अधिक है। क्या D i, A i और B i सही हैं? जिसका देने वाला ज्ञात नहीं, वह कॉर्पस नहीं है, और A ii d या B ii में आता है।`,
  ]),
  AnonymousDonations_Temp_C_Di_Sum: warns(
    all(greater(given, 0), equal(given, ScheduleVC.TotalContribution)),
    [
      `All contributions, ${rupees(given)}, are shown as anonymous donations. Is no giver known?`,
      `सभी अंशदान, ${rupees(given)}, अनाम संदान दिखाए गए हैं। क्या कोई देने वाला ज्ञात नहीं है?`,
    ],
  ),
  AnonymousDonations_Temp_Di_Diii: warns(
    // Wholly religious trusts and those that are charitable, too, pay less of this tax or none (section 115BBC(2)).
    all(greater(taxed, 0), greater(Religious.Total, 0)),
    [
      `Part of the ${rupees(given)} in D i will be taxed at ${rateOf('5BBC')}%. Is this tax for all of that? Of a wholly religious trust it is for nothing, of a religious and charitable one only for what its schools, colleges, hospitals and dispensaries were given.`,
      `D i के ${rupees(given)} के एक भाग पर ${rateOf('5BBC')} % कर लगेगा। क्या यह कर उस पूरी राशि के लिए है? पूर्णतः धार्मिक न्यास पर यह नहीं लगता; धार्मिक और पूर्त न्यास पर केवल उस राशि के लिए, जो उसके विद्यालयों, महाविद्यालयों, अस्पतालों और औषधालयों के लिए दी गई।`,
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
  compute(taxed, notBelowZero(formula`${given} - ${Anonymous.TotalDonationsReceived}`)),
);

export default page('one_page_modules1_itr7/schedule_vc_itr7', {
  title: ['Voluntary contributions', 'स्वैच्छिक अंशदान'],
  review: 'preview_screens_1_itr7/preview_schedule_vc_itr7',
  body: [
    shownWhen(
      mustApplyIncome,
      note(
        'Land and buildings for the corpus belong in A i or B i, at value, other things for it once in a mode of section 11(5), a deity’s jewels nowhere. Goods such as rice: A ii d or B ii, once used up or sold. Of sold land, shares or gold only the gain counts: Schedule AI, line 8.',
        'कॉर्पस के लिए मिली भूमि और भवन अपने मूल्य पर A i या B i में आते हैं, उसके लिए मिली अन्य वस्तुएँ धारा 11(5) के किसी ढंग में आने पर, देवता के गहने कहीं नहीं। चावल जैसा सामान उपयोग होने या बिकने पर A ii d या B ii में। बेची गई भूमि, शेयर या सोने का केवल अभिलाभ गिना जाता है: अनुसूची एआई, पंक्ति 8।',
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
