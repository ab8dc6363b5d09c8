/*
 * Builds the page for voluntary contributions, with its computations and checks. The entered
 * amounts lead up to the total C; C gives the limit for anonymous donations, and what exceeds that
 * limit becomes the taxable amount. The checks compare anonymous donations with ever narrower
 * parts of the contributions, and the corpus entered here with that of Schedule J. Plain
 * contradictions fail, while combinations that can be right only warn. The computations are
 * exported apart from the page, whose body holds only what is displayed and checked.
 */
import { limits, portions, rateOf } from '../../../law/year';
import {
  any,
  aboveParts,
  all,
  checks,
  compute,
  countedLast,
  en,
  equal,
  fails,
  folded,
  formula,
  greater,
  heading,
  hi,
  higherOf,
  isFilled,
  isYes,
  line,
  notBelowZero,
  notes,
  page,
  percentOf,
  required,
  rounded,
  rules,
  rupees,
  section,
  shownWhen,
  silent,
  statement,
  messagesHere,
  not,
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
import {
  AnonymousDonations as Anonymous,
  Foreign,
  Local,
  OtherThanCorpus,
  ScheduleVC,
  whatIsForeign,
} from './fields';

/**
 * The nesting shows which amounts make up which total: A iii and B iii stand under C, the corpus
 * line and A ii e under A iii. The rules below compute none of these totals, so a line moved to
 * another parent would be shown as part of the wrong one. A ii is only a heading, and its amount
 * is in A ii e. B iv is a text and adds nothing to C, though it stands inside it.
 */
const contributions = statement(
  'Contributions',
  'अंशदान',
  line(
    'C',
    ScheduleVC.TotalContribution,
    line(
      'A iii',
      Local.VoluntaryContribution,
      aboveParts(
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
      aboveParts(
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

/**
 * These lines stand side by side and not under a total, because D i is already contained in C and
 * D iii is a difference. Their relation is set by the rules below.
 */
const anonymous = statement(
  'Anonymous donations',
  'अनाम संदान',
  line('D i', Anonymous.AggregateAnonymousDonations),
  line('D ii', Anonymous.TotalDonationsReceived),
  line('D iii', Anonymous.AnonymousDonations115BBC),
);

/**
 * The first is entered by the user, the second is computed from it. So whoever wants to change the
 * taxed amount must change D i, and the messages about the tax therefore speak of D i.
 */
const { AggregateAnonymousDonations: given, AnonymousDonations115BBC: taxed } = Anonymous;

/** Whether section 115BBC applies: to trusts and institutions, but not to parties, unions and the like. */
const isUnderSection115BBC = any(
  mustApplyIncome,
  isYes(Applies.smallInstitutions),
  equal(FilingStatus.SecExemptionClaimed, 'NONE'),
);

/**
 * The bounds for D i become stricter in steps. Let C be 1,000,000, with grants of 300,000 from
 * government and 200,000 from companies: D i may be 500,000, but 500,001 fails, since these givers
 * are known. If instead 600,000 of C is corpus and there are no grants, D i of 500,000 only warns,
 * because corpus may be anonymous, too. D i equal to C passes the comparison with C but draws a
 * question of its own, unless both are zero. The check of the exemption waits until an exemption
 * is chosen, so an unanswered question is not reported as a mistake.
 */
export const contributionChecks = checks({
  AnonymousDonations_Temp_AnonymousDonations115BBC: fails(
    all(greater(taxed, 0), isFilled(FilingStatus.SecExemptionClaimed), not(isUnderSection115BBC)),
    [
      'Section 115BBC does not apply under the exemption that this return claims. Remove the anonymous donations from D i.',
      'इस विवरणी में जिस छूट का दावा है, उसमें धारा 115खखग लागू नहीं होती। D i से अनाम संदान हटाएँ।',
    ],
  ),
  AnonymousDonations_Temp_AggregateAnonymousDonations: fails(
    greater(
      given,
      formula`${ScheduleVC.TotalContribution} - ${Local.GrantsReceivedFormGovt} - ${Local.GrantsReceivedFromCompanie}`,
    ),
    [
      'Anonymous donations (D i) are more than the total contributions excluding grants from government and companies. Enter them in A ii d or B ii, too. Correct D i only if it is wrong.',
      'अनाम संदान (D i) सरकार और कंपनियों के अनुदान को छोड़कर कुल अंशदान से अधिक हैं। उन्हें A ii d या B ii में भी भरें। D i तभी सुधारें, जब वह गलत हो।',
    ],
  ),
  AnonymousDonations_Temp_TotalDonationsReceived: silent,
  AnonymousDonations_Temp_max_1Lakh: silent,
  AnonymousDonations_Temp_SumCDi: fails(greater(given, ScheduleVC.TotalContribution), [
    'Anonymous donations (D i) are more than the total contributions (C). Enter them in A ii d or B ii, too. Correct D i only if it is wrong.',
    'अनाम संदान (D i) कुल अंशदान (C) से अधिक हैं। उन्हें A ii d या B ii में भी भरें। D i तभी सुधारें, जब वह गलत हो।',
  ]),
  ScheduleVC_Temp_TotalContribution: warns(
    // Corpus that is not invested may be entered here among the other donations, so Schedule J may show more corpus
    // than this schedule. It is wrong only if its invested corpus exceeds the corpus donations here, or its corpus
    // exceeds all contributions.
    any(
      greater(NewCorpus.Invested, NewCorpus.Given),
      greater(NewCorpus.Received, ScheduleVC.TotalContribution),
    ),
    [
      `By Schedule J ${rupees(NewCorpus.Received)} of corpus were received during the year, but here corpus donations are only ${rupees(NewCorpus.Given)}. Both hold the same money: correct the one that is wrong, as below.`,
      `अनुसूची जे के अनुसार वर्ष में ${rupees(NewCorpus.Received)} का कॉर्पस प्राप्त हुआ, पर यहाँ कॉर्पस संदान केवल ${rupees(NewCorpus.Given)} हैं। दोनों में एक ही राशि आती है: नीचे देखकर जो गलत है उसे सुधारें।`,
    ],
    {
      causes: [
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
  AnonymousDonations_Temp_Aiie_Bii_Sum: warns(greater(given, OtherThanCorpus.Total), [
    `Anonymous donations (D i) are ${rupees(given)}, but contributions other than corpus only ${rupees(OtherThanCorpus.Total)}. Was the rest given for the corpus or a notified place? If not, put it in A ii d or B ii, or correct D i.`,
    `अनाम संदान (D i) ${rupees(given)} हैं, पर कॉर्पस से भिन्न अंशदान केवल ${rupees(OtherThanCorpus.Total)}। क्या बाकी राशि कॉर्पस के लिए या किसी अधिसूचित स्थान के लिए मिली? यदि नहीं, तो उसे A ii d या B ii में रखें, या D i सुधारें।`,
  ]),
  AnonymousDonations_Temp_C_Di_Sum: warns(
    all(greater(given, 0), equal(given, ScheduleVC.TotalContribution)),
    [
      `By D i all contributions, ${rupees(given)}, are anonymous: what exceeds ${rupees(Anonymous.TotalDonationsReceived)} may be taxed at ${rateOf('5BBC')}%. Is every giver’s name or address missing from your records and, if religion is among your objects, did all come for your schools or hospitals? If not, correct D i.`,
      `D i के अनुसार सभी अंशदान, ${rupees(given)}, अनाम हैं: ${rupees(Anonymous.TotalDonationsReceived)} से ऊपर की राशि पर ${rateOf('5BBC')} % कर लग सकता है। क्या संगठन के अभिलेखों में हर देने वाले का नाम या पता छूटा है और, यदि संगठन का कोई उद्देश्य धार्मिक है, तो क्या वे केवल उसके विद्यालयों या अस्पतालों के लिए मिले? यदि नहीं, तो D i सुधारें।`,
    ],
  ),
  AnonymousDonations_Temp_Di_Diii: warns(
    // Religious trusts pay less of this tax, or none, even if they are charitable as well (section 115BBC(2)). So the
    // warning is for organisations with religious expenditure.
    all(greater(taxed, 0), greater(Religious.Total, 0)),
    [
      `${rupees(taxed)} of D i will be taxed at ${rateOf('5BBC')}%. If your deed or rules name religious objects, keep in D i only what was given for your schools, colleges, hospitals or dispensaries: the rest is free of that tax.`,
      `D i में से ${rupees(taxed)} पर ${rateOf('5BBC')} % कर लगेगा। यदि आपके विलेख या नियमों में धार्मिक उद्देश्य हैं, तो D i में केवल वह राशि रखें जो विद्यालयों, महाविद्यालयों, अस्पतालों या औषधालयों के लिए मिली: बाकी पर यह कर नहीं लगता।`,
    ],
    { at: [Anonymous.AggregateAnonymousDonations] },
  ),
});

/**
 * As an example, take a share of 5% and a fixed limit of 100,000. If C is 3,000,000, the share is
 * 150,000 and becomes D ii; with D i of 200,000, D iii is 50,000. If C is 1,000,000, the share is
 * only 50,000, so the fixed 100,000 applies, and D i of 80,000 gives 0 and not -20,000. The
 * condition also looks at D i, so that the limit appears even if anonymous donations were entered
 * before any contribution. The total other than corpus is computed here because a warning above
 * compares D i with it.
 */
export const contributionRules = rules(
  required(Foreign.PurposeOfContribution, { when: greater(Foreign.ForeignContribution, 0) }),
  // Section 115BBC(1)(i): anonymous donations are taxed only above the higher of two limits.
  compute(
    Anonymous.TotalDonationsReceived,
    higherOf(
      rounded(percentOf(portions.anonymousDonations, ScheduleVC.TotalContribution)),
      limits.anonymousDonations,
    ),
    // The limit is shown only if the schedule has a contribution.
    { when: any(greater(ScheduleVC.TotalContribution, 0), greater(given, 0)) },
  ),
  compute(OtherThanCorpus.Total, total(Local.TotalOtherThanCorpusFund, Foreign.OtherThanCorpusFund)),
  compute(taxed, notBelowZero(formula`${given} - ${Anonymous.TotalDonationsReceived}`)),
);

/**
 * The notes depend on the kind of organisation: the first group is for those that must apply their
 * income, the second for political parties, and others see neither. The statement of contributions
 * comes before the anonymous donations because D i repeats amounts from it and its limit depends
 * on C. The question about the form of the audit report follows the foreign lines, whose amounts
 * bear on it. A check that belongs to the total income is shown here as well, since its message
 * concerns corpus entered on this page.
 */
export default page('one_page_modules1_itr7/schedule_vc_itr7', {
  title: ['Voluntary contributions', 'स्वैच्छिक अंशदान'],
  review: 'preview_screens_1_itr7/preview_schedule_vc_itr7',
  body: [
    shownWhen(
      mustApplyIncome,
      ...notes(
        [
          'Enter donations and grants here, but fees and payments for billed work in line 1 of Schedule AI.',
          'संदान और अनुदान यहाँ भरें, पर शुल्क और बिल वाले काम का भुगतान अनुसूची एआई की पंक्ति 1 में।',
        ],
        whatIsForeign,
        [
          'Enter every corpus donation here, and again in part A1 of Schedule J.',
          'हर कॉर्पस संदान यहाँ भरें, और फिर अनुसूची जे के भाग A1 में भी।',
        ],
      ),
      folded(
        section(
          'What else belongs here, and what does not',
          'यहाँ और क्या आता है, और क्या नहीं',
          ...notes(
            [
              'Enter donated goods such as rice in A ii d or B ii once used or sold, and used ones in Schedule A, too.',
              'संदान में मिला चावल जैसा सामान उपयोग होने या बिकने पर A ii d या B ii में भरें, और उपयोग हुआ सामान अनुसूची ए में भी।',
            ],
            [
              'Leave out the price of land, shares or gold that you sold: for a gain, see line 8 of Schedule AI.',
              'बेची गई भूमि, शेयर या सोने का मूल्य न भरें: अभिलाभ के लिए अनुसूची एआई की पंक्ति 8 देखें।',
            ],
            ['Leave out jewels that were given to a deity.', 'देवता को चढ़ाए गए गहने न भरें।'],
          ),
        ),
      ),
    ),
    shownWhen(
      isYes(Applies.party),
      ...notes(
        [
          `Enter all contributions, not only those above ${en(limits.recordedContribution)} that the party reports to the Election Commission.`,
          `सभी अंशदान भरें, न कि केवल ${hi(limits.recordedContribution)} से अधिक वाले जिन्हें दल निर्वाचन आयोग को बताता है।`,
        ],
        ['Membership fees belong in line 1e of Schedule OS.', 'सदस्यता शुल्क अनुसूची ओएस की पंक्ति 1e में आता है।'],
      ),
    ),
    contributions,
    changesFormOfReport('fromAbroad'),
    ...countedLast(...messagesHere(sharedChecks.PartB_TI_Temp2_VcCorpusSec11)),
    anonymous,
    contributionChecks,
  ],
});
