import {
  all,
  any,
  beside,
  check,
  compute,
  formula,
  greater,
  hasEntriesIn,
  ifElse,
  isEmpty,
  isYes,
  less,
  line,
  not,
  note,
  onlyWhen,
  page,
  required,
  rowsInList,
  rules,
  section,
  shownWhen,
  statement,
  sum,
  total,
  warn,
} from '../../define';
import { holdsForAmount } from '../../common-rules';
import { Incomes, mustApplyIncome } from '../../ticks';
import { holdsRefundInterest, Prefilled } from '../../tables/prefill';
import { HeldUnlistedEqShrPrYrDtls as UnlistedShares } from '../../general/table-fields';
import { Activities } from '../../general/activity-fields';
import { changesFormOfReport } from '../../general/audit-shared';
import { maybeFromTrade, mayBeCommercial } from '../../general/trade-shared';
import { Local, ScheduleVC } from '../contributions/fields';
import { receipts } from '../other-sources/totals';
import { IncRecCredPLOthHeadDtls as OfShop } from '../business/fields';
import { Houses } from '../house-property/fields';
import { OtherSources } from '../other-sources/fields';
import { PassedThrough } from '../pass-through/totals';
import { leftOutOfScheduleAI } from '../specified-income/totals';
import { Wizard } from '../../choice/fields';
import {
  Certified,
  CertifiedToTrust,
  comparedWithAI,
  exemptByCertificates,
} from '../taxes-paid/certified-checks';
import { namesLoan, namesTaxRefund, ScheduleAI as Income, ScheduleAI_OthersIncDtls as Other } from './fields';
import { incomeChecks, isInScheduleVC, isWholePrice } from './checks';
import { allInterest, allRent } from './totals';

const income = statement(
  'Income of the year without voluntary contributions',
  'स्वैच्छिक अंशदान के बिना वर्ष की आय',
  line(
    '10',
    Income.TotalofAggregateIncomes,
    line('1', Income.RecptMainObj),
    onlyWhen(isInScheduleVC, beside('', Income.IsOtherMoney)),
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
    onlyWhen(isWholePrice, beside('', Income.HadNoCost)),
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
      'Line 3a of Schedule BP leaves out more rent than stands here. Enter all of it here, and in no other line.',
      'अनुसूची बीपी की पंक्ति 3a में यहाँ भरे गए किराए से अधिक किराया घटाया गया है। पूरा किराया यहीं भरें, किसी अन्य पंक्ति में नहीं।',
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
      'Line 3c of Schedule BP leaves out more than lines 4 to 6 and 9 b show. Name the contributions of Schedule VC below line 3c, take out receipts of lines 1 and 2 in line 5c instead, and enter the rest here.',
      'अनुसूची बीपी की पंक्ति 3c में पंक्ति 4 से 6 और 9 b की आय से अधिक राशि घटाई गई है। अनुसूची वीसी के अंशदान पंक्ति 3c के नीचे बताएँ, पंक्ति 1 और 2 की प्राप्तियाँ 3c के बजाय पंक्ति 5c में घटाएँ, और शेष राशि यहाँ भरें।',
    ],
  }),
  holdsForAmount(Income.IsFromTrade, maybeFromTrade, { ends: 'N' }),
  warn(Income.IsFromTrade, {
    when: mayBeCommercial,
    brokenWhen: isEmpty(Income.IsFromTrade),
    asksForMore: true,
    says: [
      'If trade brought that much, the exemption of the year is lost (section 2(15)). Answer this question.',
      'यदि इतनी राशि व्यापार से आई, तो वर्ष की छूट नहीं मिलती (धारा 2(15))। इस प्रश्न का उत्तर दें।',
    ],
  }),
  warn(Income.IsFromTrade, {
    when: mayBeCommercial,
    brokenWhen: isYes(Income.IsFromTrade),
    says: [
      'Then the exemption of the year is lost (section 2(15)). Answer Yes to trade, commerce or business under “Activities, changes and audits”.',
      'तब वर्ष की छूट नहीं मिलती (धारा 2(15))। "क्रियाकलाप, परिवर्तन और लेखापरीक्षा" में व्यापार, वाणिज्य या कारबार के प्रश्न में "हाँ" चुनें।',
    ],
    at: [Activities.ActivityNature2_15],
  }),
  compute(Income.OtherIncome, sum(Other.OthAmount)),
  required(Other.OthNatOfInc),
  required(Other.OthAmount),
  warn(Other.OthNatOfInc, {
    brokenWhen: namesLoan,
    says: [
      'Is this a loan that you took? It is no income: delete this row, and enter the loan in part A2 of Schedule J. If it is income, add “income” to its nature.',
      'क्या यह आपका लिया गया ऋण है? वह आय नहीं है: यह पंक्ति हटाएँ, और ऋण को अनुसूची जे के भाग A2 में भरें। यदि यह आय है, तो प्रकृति में "आय" जोड़ें।',
    ],
  }),
  warn(Other.OthNatOfInc, {
    brokenWhen: namesTaxRefund,
    says: [
      'Is this income tax paid back to you? It is no income: delete this row, or enter only the interest that came with it and call it interest.',
      'क्या यह आपको लौटाया गया आयकर है? वह आय नहीं है: यह पंक्ति हटाएँ, या केवल उसके साथ मिला ब्याज भरें और प्रकृति में "ब्याज" लिखें।',
    ],
  }),
  warn(Income.NetConsdrnTrnsfrCapAsst, {
    when: mustApplyIncome,
    brokenWhen: all(
      any(
        isYes(Wizard.schCG_flg),
        greater(Certified.gains, 0),
        greater(sum(UnlistedShares.SaleConsideration), 0),
      ),
      formula`${Income.NetConsdrnTrnsfrCapAsst} === null`,
      not(hasEntriesIn(Incomes.gains)),
    ),
    says: [
      'By your answers a capital asset was sold. Enter its gain here, or 0 if there was none.',
      'आपके उत्तरों के अनुसार कोई पूंजी आस्ति बेची गई। उसका अभिलाभ यहाँ भरें; अभिलाभ न हुआ हो तो 0 भरें।',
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
    shownWhen(mayBeCommercial, section('General public utility', 'सामान्य लोक उपयोगिता', Income.IsFromTrade)),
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
