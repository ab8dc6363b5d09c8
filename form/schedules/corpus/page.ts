/*
 * Builds the page that explains why the corpus in Schedule J and in the balance sheet differ. For
 * each kind of corpus, the balance is taken from the rows of Schedule J, the user enters the
 * differences, and the result is computed and checked against the balance sheet. Two of the three
 * kinds share one line there, so they are checked together.
 */
import { days } from '../../../law/year';
import {
  all,
  any,
  checks,
  compute,
  en,
  equal,
  fails,
  formula,
  greater,
  grid,
  hi,
  line,
  links,
  not,
  notEqual,
  notes,
  page,
  rules,
  section,
  shownWhen,
  silent,
  sum,
  total,
} from '../../define';
import { CorpusFunds } from '../funds/fields';
import { accretedIncome } from '../accreted-income/checks';
import { ComparedCorpus, ComparedPlaces, OwnFund } from '../balance-sheet/fields';
import { comparedCorpus, isMissingInJ } from './totals';
import { CorpOthThan as Rest, CorpusOutOfDonation as Places, OtherCorpusReceived as Recent } from './fields';

/**
 * Adds the closing balances of those rows of Schedule J that have this kind, then applies the
 * entered differences. For example, a balance of 500,000 with assets of 200,000, depreciation of
 * 20,000 and another difference of -10,000 gives 670,000. Without entries, the result equals the
 * balance of Schedule J.
 */
const reconciliation = (of: typeof Rest, kind: '1' | '2' | '3') => [
  compute(of.ClosingBalanceSchJ, sum(CorpusFunds.ClosingBlc, equal(CorpusFunds.CorpusDonation, kind))),
  // Assets that were bought out of corpus are still in the balance sheet, less depreciation, so they are added to the
  // balance of Schedule J.
  compute(
    of.ClosingBalance,
    formula`${of.ClosingBalanceSchJ} + ${of.Purchase} - ${of.Depreciation} + ${of.AnyOtherReason}`,
  ),
];

/**
 * The codes are those by which the rows of Schedule J tell their kind. A code paired with the
 * wrong entity would move a balance to another line.
 */
export const reconciliationRules = rules(
  reconciliation(Places, '1'),
  reconciliation(Recent, '2'),
  reconciliation(Rest, '3'),
);

/**
 * Both checks wait until the balance sheet has funds. They also stay quiet while corpus is missing
 * in Schedule J, because then the entry belongs there, and a difference entered here would only
 * cover the gap.
 */
const when = all(greater(OwnFund.TotalFund, 0), not(isMissingInJ));

/**
 * If the second and third line end at 300,000 and 400,000, other corpus of 700,000 in the balance
 * sheet passes, however the sum is divided. If it shows 650,000, the check fails until -50,000 is
 * explained in either line. The messages stand at "Any other reason" because the closing balances
 * are computed and cannot be corrected directly.
 */
export const reconciliationChecks = checks({
  // The balance sheet has one line for the second and the third kind of corpus, so the next check compares their sum.
  CorpOthThan_Temp_BS_A1c_return_null: silent,
  OtherCorpusReceived_Temp_BS_A1b_return_null: fails(
    notEqual(total(Recent.ClosingBalance, Rest.ClosingBalance), OwnFund.OtherCorpus),
    [
      'The last two lines together do not equal the other corpus in the balance sheet. Correct Schedule J or the balance sheet if one is wrong. If not, enter what was bought or built under "Assets bought", any other difference under "Any other reason".',
      'अंतिम दो पंक्तियाँ मिलकर तुलनपत्र के अन्य कॉर्पस के बराबर नहीं हैं। यदि अनुसूची जे या तुलनपत्र में गलती है, तो उसे सुधारें। नहीं तो जो खरीदा या बनाया गया उसे "खरीदी आस्तियाँ" में, अन्य अंतर "कोई अन्य कारण" में भरें।',
    ],
    { when, at: [Recent.AnyOtherReason, Rest.AnyOtherReason] },
  ),
  CorpusOutOfDonation_Temp_BS_A1a_return_null: fails(
    notEqual(Places.ClosingBalance, OwnFund.Corpus80G),
    [
      'The first line does not equal the corpus for notified places in the balance sheet. Correct Schedule J or the balance sheet if one is wrong. If not, enter what was bought or built under "Assets bought", any other difference under "Any other reason".',
      'पहली पंक्ति तुलनपत्र के अधिसूचित स्थानों के कॉर्पस के बराबर नहीं है। यदि अनुसूची जे या तुलनपत्र में गलती है, तो उसे सुधारें। नहीं तो जो खरीदा या बनाया गया उसे "खरीदी आस्तियाँ" में, अन्य अंतर "कोई अन्य कारण" में भरें।',
    ],
    { when, at: [Places.AnyOtherReason] },
  ),
});

/**
 * The words "add" and "less" in the column titles repeat the signs of the formula above and must
 * change with it. The comparison appears only while one of the two differences is not zero, and
 * the link to Schedule J lies inside it, so it needs both a difference and missing corpus.
 */
export default page('new_schedules_itr7/schedule_R_ITR7', {
  title: ['Corpus in Schedule J and in the balance sheet', 'अनुसूची जे और तुलनपत्र में कॉर्पस'],
  review: 'new_schedules_itr7/preview_schedule_R_itr7',
  body: [
    ...notes(
      [
        'If Schedule J and the balance sheet show the same corpus, there is nothing to enter here.',
        'यदि अनुसूची जे और तुलनपत्र का कॉर्पस बराबर है, तो यहाँ कुछ नहीं भरना है।',
      ],
      [
        'A building or other asset that Schedule J took off belongs under “Assets bought”.',
        'अनुसूची जे में जो भवन या अन्य आस्ति खर्च के रूप में घटी, उसे "खरीदी आस्तियाँ" में भरें।',
      ],
      [
        'Its depreciation belongs in the next column only if the balance sheet took it off the corpus.',
        'उसका अवक्षयण अगले स्तंभ में तभी भरें, जब वह तुलनपत्र में कॉर्पस में से घटाया गया हो।',
      ],
      [
        'Any other difference belongs under “Any other reason”, with a minus sign if the balance sheet shows less.',
        'कोई अन्य अंतर "कोई अन्य कारण" में भरें; तुलनपत्र में कम हो, तो ऋणात्मक (-)।',
      ],
    ),
    section(
      'Reconciliation',
      'मिलान',
      grid(
        {
          columns: {
            ClosingBalanceSchJ: ['Balance by Schedule J', 'अनुसूची जे के अनुसार शेष'],
            Purchase: ['add Assets bought', 'जोड़ें: खरीदी आस्तियाँ'],
            Depreciation: ['less Depreciation', 'घटाएँ: अवक्षयण'],
            AnyOtherReason: ['add Any other reason', 'जोड़ें: कोई अन्य कारण'],
            ClosingBalance: ['Balance by the balance sheet', 'तुलनपत्र के अनुसार शेष'],
          },
        },
        line('1', Places, [
          'Donations for places notified under section 80G(2)(b)',
          'धारा 80छ(2)(ख) के अधीन अधिसूचित स्थानों के लिए संदान',
        ]),
        line('2', Recent, [
          `Other corpus received from ${en(days.corpusPutBack)}`,
          `${hi(days.corpusPutBack)} से प्राप्त अन्य कॉर्पस`,
        ]),
        line('3', Rest, ['Any other corpus', 'कोई अन्य कॉर्पस']),
      ),
    ),
    shownWhen(
      any(notEqual(ComparedPlaces.Difference, 0), notEqual(ComparedCorpus.Difference, 0)),
      section('Compared with the balance sheet', 'तुलनपत्र से तुलना', comparedCorpus),
      shownWhen(
        isMissingInJ,
        section('Missing in Schedule J', 'अनुसूची जे में नहीं है', links({ page: 'schedule_j_itr7' })),
      ),
    ),
    reconciliationChecks,
    accretedIncome,
  ],
});
