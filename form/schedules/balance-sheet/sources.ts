/*
 * Collects the funds and long-term loans of the balance sheet. The user lists the reserves row by
 * row, a rule adds them up for line d, and the statement carries that into the total of sources.
 * The rules also compare this side with the application of funds, and ask how an organisation
 * ended that had nothing left.
 */
import { days } from '../../../law/year';
import {
  all,
  check,
  compute,
  en,
  equal,
  group,
  hi,
  isEmpty,
  isYes,
  line,
  not,
  notes,
  ownRow,
  page,
  required,
  rowsInList,
  rules,
  rupees,
  shownWhen,
  statement,
  sum,
} from '../../define';
import { ScheduleWizard } from '../../ticks';
import { Wizard } from '../../choice/fields';
import { hasSources, isBlank } from './application';
import {
  Agreement,
  ApplicationOfFunds as Funds,
  LongTermBorrowings as Loans,
  OtherReserveAmount as Reserve,
  OwnFund,
  SourcesOfFund,
} from './fields';

/**
 * Nested lines make up the line around them. With a to d at 100, 200, 50 and 650, line e is 1,000;
 * secured loans of 300 and unsecured ones of 200 bring the sources to 1,500. The group adds a
 * heading between the two parts, not a further total.
 */
const sources = statement(
  'Own funds',
  'स्वयं की निधियाँ',
  line(
    '',
    SourcesOfFund.TotSourceFund,
    line(
      'e',
      OwnFund.TotalFund,
      line('a', OwnFund.Corpus80G),
      line('b', OwnFund.OtherCorpus),
      line('c', OwnFund.BalDeemedInc),
      line('d', OwnFund.TotalOtherReserve),
    ),
    group(
      'Long-term borrowings',
      'दीर्घकालिक उधार',
      line('', Loans.TotalLoanFund, line('', Loans.SecuredLoan), line('', Loans.UnSecuredLoan)),
    ),
  ),
);

/**
 * The question about the end is required only while all four conditions hold, so one filled amount
 * is enough to drop it. The check on `TotalFund` covers a side left empty: an application of 5,000
 * without any sources breaks it, while 0 on both sides does not.
 */
export const sourceRules = rules(
  // Not asked if Schedule 115TD is ticked or the question was answered under “Help me choose”.
  required(Agreement.IsTaxedAtEnd, {
    when: all(
      isBlank,
      isYes(Agreement.IsNothingLeft),
      not(isYes(ScheduleWizard.td115Flg)),
      isEmpty(Wizard.schTD_flg),
    ),
  }),
  compute(OwnFund.TotalOtherReserve, sum(Reserve.Amount)),
  check(OwnFund.TotalFund, {
    when: not(hasSources),
    brokenWhen: not(equal(Funds.TotalApplicationOfFunds, 0)),
    says: [
      `The application of funds comes to ${rupees(Funds.TotalApplicationOfFunds)}, but their sources to nil. Enter the funds and loans of the balance sheet here, too. If there is only a cash book, what is not borrowed is the organisation’s own fund: enter it in d.`,
      `निधियों का उपयोजन ${rupees(Funds.TotalApplicationOfFunds)} है, पर उनके स्रोत शून्य हैं। तुलनपत्र की निधियाँ और उधार यहाँ भी भरें। यदि केवल रोकड़ बही है, तो जो उधार नहीं है वह संगठन की अपनी निधि है: उसे d में भरें।`,
    ],
  }),
  required(Reserve.Nature),
  required(Reserve.Amount),
);

/**
 * The questions about an ended organisation appear only while the balance sheet is blank, the
 * second one after a Yes to the first. Keep the list of reserves directly in `body`: review.ts
 * looks for it among the top elements, and would not find it inside a section.
 */
export default page('schedule_bs_itr7/Sources_of_Funds_BS_ITR7', {
  title: ['Sources of funds', 'निधियों के स्रोत'],
  edit: 'schedule_bs_itr7/Edit_Sources_of_Funds_BS_ITR7',
  body: [
    ...notes(
      [
        `Copy funds and long-term loans from your balance sheet on ${en(days.yearEnds)}, but enter creditors, unspent grants and provisions under “Application of funds”.`,
        `${hi(days.yearEnds)} के तुलनपत्र से निधियाँ और दीर्घकालिक ऋण यहाँ भरें, पर लेनदार, अव्ययित अनुदान और प्रावधान "निधियों का उपयोजन" में।`,
      ],
      [
        'Short-term loans belong there, too: all these come off the assets.',
        'अल्पकालिक ऋण भी वहीं आते हैं: ये सब आस्तियों में से घटते हैं।',
      ],
      [
        'If your return has Schedule J, enter your loans in its part A2, too.',
        'यदि विवरणी में अनुसूची जे है, तो ऋण उसके भाग A2 में भी भरें।',
      ],
      [
        'If you have only a cash book, fill in “Application of funds” first.',
        'यदि केवल रोकड़ बही है, तो पहले "निधियों का उपयोजन" भरें।',
      ],
      [
        'What is then neither borrowed nor corpus is your own fund: enter it in d.',
        'तब जो न उधार है, न कॉर्पस, वह संगठन की अपनी निधि है: उसे d में भरें।',
      ],
    ),
    shownWhen(
      isBlank,
      ownRow(Agreement.IsNothingLeft),
      shownWhen(isYes(Agreement.IsNothingLeft), ownRow(Agreement.IsTaxedAtEnd)),
    ),
    sources,
    rowsInList(['d. Other reserves', 'd. अन्य आरक्षितियाँ'], Reserve, {
      help: [
        'List the general fund, the surplus and the balance of the income and expenditure account, and enter a deficit with a minus sign.',
        'सामान्य निधि, संचित अधिशेष और आय और व्यय लेखे का शेष भरें, और घाटा ऋणात्मक (-) भरें।',
      ],
      totals: [Reserve.Amount],
      countedBefore: OwnFund.TotalOtherReserve,
    }),
  ],
});
