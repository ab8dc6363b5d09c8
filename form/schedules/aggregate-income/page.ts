import { gainRates, previousYear, rates } from '../../../law/year';
import {
  all,
  amount,
  uncounted,
  check,
  compute,
  entity,
  formula,
  greater,
  ifElse,
  isYes,
  less,
  line,
  not,
  note,
  notes,
  onlyWhen,
  page,
  required,
  rowsInList,
  rules,
  rupees,
  shownWhen,
  statement,
  sum,
  total,
  warn,
} from '../../define';
import { Applies, mustApplyIncome } from '../../ticks';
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
      uncounted('', Prefilled.RefundInterest, [
        'This interest on income-tax refunds, from the pre-filled data, belongs in line 6 on top of your other interest',
        'आयकर प्रतिदाय का यह ब्याज, जो पहले से भरे डेटा में है, आपके अन्य ब्याज के साथ पंक्ति 6 में आता है',
      ]),
    ),
    line('7', Income.AgricultureIncome),
    line('8', Income.NetConsdrnTrnsfrCapAsst),
    line('9 a', Income.PassThroughIncome),
    line('9 b', Income.OtherIncome),
  ),
);

/** Other income that the profit of a business includes, compared with lines 4 to 6 and 9 b, where it belongs. */
export const LeftByBusiness = entity('LeftByBusiness', false, {
  income: amount('Other income in the profit', 'लाभ में शामिल अन्य आय'),
  entered: amount('Lines 4 to 6 and 9 b', 'पंक्ति 4 से 6 और 9 b'),
});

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
      `Line 3a of Schedule BP takes ${rupees(OfShop.HouseProperty)} of rent out of the profit, but here are only ${rupees(Income.Rent)}. The rest is income, too, and belongs here. Is it pass-through income of a fund, in line 9 a?`,
      `अनुसूची बीपी की पंक्ति 3a में लाभ से ${rupees(OfShop.HouseProperty)} का किराया घटाया गया है, पर यहाँ केवल ${rupees(Income.Rent)} है। बाकी किराया भी आय है, और यहाँ आता है। क्या वह किसी निधि की पास-थ्रू आय है, जो पंक्ति 9 a में है?`,
    ],
    causes: [
      [
        [
          'Exempt rent, such as that of farmland: take it out in line 5c of Schedule BP instead',
          'छूट प्राप्त किराया, जैसे कृषि भूमि का: उसे 3a के बजाय अनुसूची बीपी की पंक्ति 5c में घटाएँ',
        ],
        OtherExmptIncDtls.OperatingRevenueAmt,
      ],
    ],
  }),
  compute(LeftByBusiness.income, formula`${OfShop.OtherSources} - ${OfShop.InScheduleVC}`),
  compute(
    LeftByBusiness.entered,
    total(Income.Commission, Income.DividendIncome, Income.InterestIncome, Income.OtherIncome),
  ),
  warn(Income.InterestIncome, {
    when: mustApplyIncome,
    brokenWhen: greater(
      LeftByBusiness.income,
      total(LeftByBusiness.entered, OtherSources.GrossIncChrgblTaxAtAppRate, OtherSources.IncChrgblSplRates),
    ),
    says: [
      `Besides contributions, line 3c of Schedule BP takes ${rupees(LeftByBusiness.income)} out of the profit, but lines 4 to 6 and 9 b have only ${rupees(LeftByBusiness.entered)}. The rest is income, too. Is it in line 9 a or Schedule 115BBI?`,
      `अनुसूची बीपी की पंक्ति 3c में लाभ से अंशदानों के अतिरिक्त ${rupees(LeftByBusiness.income)} घटाए गए हैं, पर पंक्ति 4 से 6 और 9 b में केवल ${rupees(LeftByBusiness.entered)} हैं। बाकी राशि भी आय है। क्या वह पंक्ति 9 a या अनुसूची 115खखझ में है?`,
    ],
    causes: [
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
      `Income tax paid back to you is no income. Are these ${rupees(Other.OthAmount)} the refund of another tax, such as road tax? If not, delete this row: only the interest that came with it is income, in line 6.`,
      `लौटाया गया आयकर आय नहीं है। क्या ये ${rupees(Other.OthAmount)} किसी अन्य कर का प्रतिदाय हैं, जैसे सड़क कर का? यदि नहीं, तो यह पंक्ति हटाएँ: केवल उसके साथ मिला ब्याज आय है, जो पंक्ति 6 में आता है।`,
    ],
  }),
);

const rentByCertificates = comparedWithAI(CertifiedToTrust.house, allRent, ['lines 3 and 9', 'पंक्ति 3 और 9']);
const otherByCertificates = comparedWithAI(
  CertifiedToTrust.other,
  ifElse(
    // Some organisations mark all their certificates as exempt income, so these are compared with all receipts.
    greater(exemptByCertificates, 0),
    total(Income.TotalofAggregateIncomes, leftOutOfScheduleAI, ScheduleVC.TotalContribution, receipts),
    total(allInterest, Local.GrantsReceivedFormGovt),
  ),
  ['lines 4, 5, 6 and 9 and the grants in Schedule VC', 'पंक्ति 4, 5, 6 और 9 तथा अनुसूची वीसी के अनुदानों'],
);
/**
 * Unlike the comparison above, this one leaves out Government grants and exempt receipts, which could hide missing
 * interest.
 */
const interestByCertificates = comparedWithAI(
  CertifiedToTrust.interest,
  allInterest,
  [
    'lines 4, 5, 6 and 9 and the grants in Schedule VC other than the Government’s',
    'पंक्ति 4, 5, 6 और 9 तथा अनुसूची वीसी के गैर-सरकारी अनुदानों',
  ],
  all(mustApplyIncome, not(otherByCertificates.isMore)),
);
/**
 * Kept apart from `incomeRules`, so whoever registers the rules of this page needs both sets. A
 * further comparison has to be added here and, with its `shown`, in the body below.
 */
export const certificateRules = rules(
  rentByCertificates.rules,
  otherByCertificates.rules,
  interestByCertificates.rules,
);
export default page('one_page_modules_itr7/schedule_ai_itr7', {
  title: ['Aggregate income', 'समग्र आय'],
  review: 'preview_screens_1_itr7/preview_schedule_ai_itr7',
  body: [
    ...notes(
      [
        `Enter the income of ${previousYear} before TDS here, but donations and grants in Schedule VC.`,
        `वर्ष ${previousYear} की आय टीडीएस घटाए बिना यहाँ भरें, पर संदान और अनुदान अनुसूची वीसी में।`,
      ],
      [
        'What the Government or a company pays for your work, such as per trainee, belongs in line 1.',
        'सरकार या कंपनी से काम के लिए मिला भुगतान, जैसे प्रति प्रशिक्षु, पंक्ति 1 में आता है।',
      ],
      [
        'Where a scholarship was set off against a fee, enter the full fee here, and the scholarship in Schedule A.',
        'जहाँ छात्रवृत्ति शुल्क में समायोजित हुई, वहाँ पूरा शुल्क यहाँ भरें और छात्रवृत्ति अनुसूची ए में।',
      ],
      [
        'Take off costs only in lines 2 and 8, because other costs belong in Schedule A.',
        'व्यय केवल पंक्ति 2 और 8 में घटाएँ, क्योंकि अन्य व्यय अनुसूची ए में आता है।',
      ],
      [
        'Loans that you took are no income: they belong in part A2 of Schedule J.',
        'लिया गया ऋण आय नहीं है: वह अनुसूची जे के भाग A2 में आता है।',
      ],
    ),
    income,
    shownWhen(
      isYes(Applies.lostExemption),
      note(
        `The exemption of this year is lost. In line 8 gains bear up to ${rates.maximumMarginalRate}%, but your spending on the objects reduces them. In Schedule CG long-term gains bear at most ${gainRates.indexed}%, whatever you spent. Enter each gain in only one of them.`,
        `इस वर्ष की छूट नहीं मिलती। पंक्ति 8 में अभिलाभ पर ${rates.maximumMarginalRate} % तक कर लगता है, पर उद्देश्यों पर हुआ खर्च उसमें से घटता है। अनुसूची सीजी में दीर्घकालिक अभिलाभ पर अधिकतम ${gainRates.indexed} % कर लगता है, पर खर्च नहीं घटता। हर अभिलाभ केवल एक जगह भरें।`,
      ),
    ),
    changesFormOfReport('income'),
    rentByCertificates.shown,
    otherByCertificates.shown,
    interestByCertificates.shown,
    rowsInList(['9b. Any other income', '9b. कोई अन्य आय'], Other, {
      help: [
        'Enter other income in line 9 b, such as unclaimed caution money, but leave out refunds of income-tax and GST, and deposits that you must give back. Caution money belongs there once it was written back. Loans and scholarships that were paid back to you belong there, too, if they had counted as spent.',
        'अन्य आय, जैसे लावारिस कॉशन मनी, पंक्ति 9 b में भरें, पर आयकर और जीएसटी का प्रतिदाय और लौटाई जाने वाली जमा राशि न भरें। कॉशन मनी वहाँ तब आती है, जब वह बहियों में आय में ली गई हो। दिए गए ऋण और छात्रवृत्तियाँ लौटने पर वहीं आती हैं, यदि वे खर्च में गिनी गई थीं।',
      ],
      csv: true,
      countedBefore: Income.TotalofAggregateIncomes,
    }),
    incomeChecks,
  ],
});
