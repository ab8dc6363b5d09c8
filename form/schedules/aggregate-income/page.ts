import {
  all,
  beside,
  check,
  compute,
  formula,
  greater,
  ifElse,
  less,
  line,
  not,
  note,
  onlyWhen,
  page,
  required,
  rowsInList,
  rules,
  rupees,
  statement,
  sum,
  total,
  warn,
} from '../../define';
import { mustApplyIncome } from '../../ticks';
import { holdsRefundInterest, Prefilled } from '../../tables/prefill';
import { changesFormOfReport } from '../../general/audit-shared';
import { Local, ScheduleVC } from '../contributions/fields';
import { receipts } from '../other-sources/totals';
import { IncRecCredPLOthHeadDtls as OfShop, OtherExmptIncDtls } from '../business/fields';
import { Houses } from '../house-property/fields';
import { OtherSources } from '../other-sources/fields';
import { PassedThrough } from '../pass-through/totals';
import { leftOutOfScheduleAI } from '../specified-income/totals';
import { CertifiedToTrust, comparedWithAI, exemptByCertificates } from '../taxes-paid/certified-checks';
import { namesTaxRefund, ScheduleAI as Income, ScheduleAI_OthersIncDtls as Other } from './fields';
import { incomeChecks } from './checks';
import { allInterest, allRent } from './totals';

const income = statement(
  'Income of the year without voluntary contributions',
  'स्वैच्छिक अंशदान के बिना वर्ष की आय',
  line(
    '10',
    Income.TotalofAggregateIncomes,
    line('1', Income.RecptMainObj),
    line('2', Income.RecptsIncidentalObj),
    line('3', Income.Rent),
    line('4', Income.Commission),
    line('5', Income.DividendIncome),
    line('6', Income.InterestIncome),
    onlyWhen(
      greater(Prefilled.RefundInterest, 0),
      beside('', Prefilled.RefundInterest, [
        'Line 6 begins with this interest on income-tax refunds, from the pre-filled data: add yours to it',
        'पंक्ति 6 में पहले से भरे डेटा से आयकर प्रतिदाय का यह ब्याज है: अपना ब्याज इसमें जोड़ें',
      ]),
    ),
    line('7', Income.AgricultureIncome),
    line('8', Income.NetConsdrnTrnsfrCapAsst),
    line('9 a', Income.PassThroughIncome),
    line('9 b', Income.OtherIncome),
  ),
);

export const incomeRules = rules(
  compute(Income.InterestIncome, formula`${Prefilled.RefundInterest} || null`, { proposes: true }),
  holdsRefundInterest(Income.InterestIncome),
  compute(Income.PassThroughIncome, formula`${PassedThrough.toScheduleAI} || null`, { proposes: true }),
  check(Income.PassThroughIncome, {
    brokenWhen: all(
      less(Income.PassThroughIncome, 0),
      less(Income.PassThroughIncome, PassedThrough.toScheduleAI),
    ),
    says: [
      'This loss is more than that in Schedule PTI. Correct one of the two.',
      'यह हानि अनुसूची पीटीआई की हानि से अधिक है। दोनों में से एक सुधारें।',
    ],
  }),
  warn(Income.Rent, {
    when: mustApplyIncome,
    brokenWhen: greater(OfShop.HouseProperty, total(Income.Rent, sum(Houses.AnnualLetableValue))),
    says: [
      `Line 3a of Schedule BP leaves ${rupees(OfShop.HouseProperty)} of rent to this line, which has ${rupees(Income.Rent)}. Does this line hold all rent? All of it belongs here.`,
      `अनुसूची बीपी की पंक्ति 3a में इस पंक्ति के लिए ${rupees(OfShop.HouseProperty)} का किराया घटाया गया है, और यहाँ ${rupees(Income.Rent)} है। क्या पूरा किराया इस पंक्ति में है? वह पूरा यहीं आता है।`,
    ],
  }),
  warn(Income.InterestIncome, {
    when: mustApplyIncome,
    brokenWhen: greater(
      formula`${OfShop.OtherSources} - ${OfShop.InScheduleVC}`,
      total(
        Income.Commission,
        Income.DividendIncome,
        Income.InterestIncome,
        Income.OtherIncome,
        OtherSources.GrossIncChrgblTaxAtAppRate,
        OtherSources.IncChrgblSplRates,
      ),
    ),
    says: [
      `Line 3c of Schedule BP leaves ${rupees(OfShop.OtherSources)} to Schedule AI, more than lines 4 to 6 and 9 b show. Are both right?`,
      `अनुसूची बीपी की पंक्ति 3c में अनुसूची एआई के लिए ${rupees(OfShop.OtherSources)} घटाए गए हैं, जो पंक्ति 4 से 6 और 9 b की आय से अधिक हैं। क्या दोनों सही हैं?`,
    ],
    mayBe: [
      [
        ['Interest or other income that is missing here: enter it', 'ब्याज या अन्य आय जो यहाँ छूट गई: उसे भरें'],
        Income.InterestIncome,
      ],
      [
        [
          'Contributions that stand in Schedule VC: name them below line 3c',
          'अनुसूची वीसी के अंशदान: उन्हें पंक्ति 3c के नीचे बताएँ',
        ],
        OfShop.InScheduleVC,
      ],
      [
        [
          'Receipts of lines 1 and 2: take them out in line 5c instead',
          'पंक्ति 1 और 2 की प्राप्तियाँ: उन्हें 3c के बजाय पंक्ति 5c में घटाएँ',
        ],
        OtherExmptIncDtls.OperatingRevenueAmt,
      ],
    ],
  }),
  compute(Income.OtherIncome, sum(Other.OthAmount)),
  required(Other.OthNatOfInc),
  required(Other.OthAmount),
  warn(Other.OthNatOfInc, {
    brokenWhen: namesTaxRefund,
    says: [
      `Are these ${rupees(Other.OthAmount)} something else than income tax paid back to you? That is no income: only the interest that came with it belongs in Schedule AI, in line 6.`,
      `क्या ये ${rupees(Other.OthAmount)} आपको लौटाए गए आयकर से भिन्न हैं? वह आय नहीं है: केवल उसके साथ मिला ब्याज अनुसूची एआई में आता है, पंक्ति 6 में।`,
    ],
  }),
);

const rentByCertificates = comparedWithAI(CertifiedToTrust.house, allRent, ['lines 3 and 9', 'पंक्ति 3 और 9']);
const otherByCertificates = comparedWithAI(
  CertifiedToTrust.other,
  ifElse(
    // Some call all that they receive exempt.
    greater(exemptByCertificates, 0),
    total(Income.TotalofAggregateIncomes, leftOutOfScheduleAI, ScheduleVC.TotalContribution, receipts),
    total(allInterest, Local.GrantsReceivedFormGovt),
  ),
  ['lines 4, 5, 6 and 9 and the grants in Schedule VC', 'पंक्ति 4, 5, 6 और 9 तथा अनुसूची वीसी के अनुदानों'],
);
/** Grants of the Government, or receipts called exempt, would hide the interest that is missing. */
const interestByCertificates = comparedWithAI(
  CertifiedToTrust.interest,
  allInterest,
  [
    'lines 4, 5, 6 and 9 and the grants in Schedule VC other than the Government’s',
    'पंक्ति 4, 5, 6 और 9 तथा अनुसूची वीसी के गैर-सरकारी अनुदानों',
  ],
  all(mustApplyIncome, not(otherByCertificates.isMore)),
);
export const certificateRules = rules(
  rentByCertificates.rules,
  otherByCertificates.rules,
  interestByCertificates.rules,
);
export default page('one_page_modules_itr7/schedule_ai_itr7', {
  title: ['Aggregate income', 'समग्र आय'],
  review: 'preview_screens_1_itr7/preview_schedule_ai_itr7',
  body: [
    income,
    changesFormOfReport('income'),
    rentByCertificates.shown,
    otherByCertificates.shown,
    interestByCertificates.shown,
    note(
      'Line 9 b also takes loans and scholarships paid back to you that had counted as spent, and unclaimed caution money written back. Loans taken, deposits to be given back and income-tax refunds are no income: leave them out.',
      'दिए गए ऋण और छात्रवृत्तियाँ, जो खर्च में गिनी गईं, लौटने पर पंक्ति 9 b में आती हैं, और आय में ली गई लावारिस कॉशन मनी भी। लिए गए ऋण, लौटाई जाने वाली जमा राशि और लौटाया गया आयकर आय नहीं हैं: उन्हें न भरें।',
    ),
    rowsInList(['9b. Any other income', '9b. कोई अन्य आय'], Other, {
      csv: true,
      countedBefore: Income.TotalofAggregateIncomes,
    }),
    incomeChecks,
  ],
});
