/*
 * Shows the finished balance sheet with both sides next to each other and links to correct them.
 * If Schedule R is part of the return, it also compares each corpus line with the closing balances
 * there. The rules fill the comparison fields, and a section of the page shows the result under
 * the same condition.
 */
import { days } from '../../../law/year';
import {
  compute,
  countedBefore,
  en,
  formula,
  hi,
  isYes,
  links,
  notes,
  page,
  rules,
  section,
  shownWhen,
  total,
  type Field,
} from '../../define';
import { CorpOthThan, CorpusOutOfDonation, OtherCorpusReceived } from '../corpus/fields';
import { comparedCorpus } from '../corpus/totals';
import { ScheduleWizard } from '../../ticks';
import { bothSides } from './application';
import { ApplicationOfFunds, ComparedCorpus, ComparedPlaces, OwnFund, SourcesOfFund } from './fields';

/**
 * Shared by the rules and the section below, so that the comparison is computed just when it can
 * be seen.
 */
const when = isYes(ScheduleWizard.rFlg);

/**
 * Takes one field of the balance sheet and one or more of Schedule R. The last rule reads what the
 * first two compute: 900 here against 500 + 350 there gives a difference of 50, and a negative one
 * means that Schedule R holds more.
 */
const compared = (of: typeof ComparedCorpus, here: Field, ...there: Field[]) => [
  compute(of.BalanceSheet, formula`${here}`, { when }),
  compute(of.ScheduleR, total(...there), { when }),
  compute(of.Difference, formula`${of.BalanceSheet} - ${of.ScheduleR}`, { when }),
];

/**
 * Each call yields three rules for one entity, so the two kinds of corpus can disagree
 * independently of each other.
 */
export const comparisonRules = rules(
  compared(ComparedPlaces, OwnFund.Corpus80G, CorpusOutOfDonation.ClosingBalance),
  // The balance sheet has one line for the second and the third kind of corpus, so their sum is compared with it.
  compared(
    ComparedCorpus,
    OwnFund.OtherCorpus,
    OtherCorpusReceived.ClosingBalance,
    CorpOthThan.ClosingBalance,
  ),
);

/**
 * review.ts spreads this page and replaces its body, so the title is used there as well, while
 * notes and links added here do not reach the review.
 */
export default page('schedule_bs_itr7/PartA_BS_itr7', {
  title: [`Balance sheet on ${en(days.yearEnds)}`, `${hi(days.yearEnds)} का तुलनपत्र`],
  body: [
    ...notes(
      [
        'Sources and application of funds must come to the same amount.',
        'निधियों के स्रोत और उपयोजन बराबर होने चाहिए।',
      ],
      [
        'If they differ, correct the side that is wrong. The links below lead to both.',
        'यदि उनमें अंतर है, तो जो पक्ष गलत है उसे सुधारें। नीचे के लिंक दोनों तक ले जाते हैं।',
      ],
    ),
    bothSides(countedBefore(ApplicationOfFunds.TotalApplicationOfFunds, SourcesOfFund.TotSourceFund)),
    shownWhen(
      when,
      section(
        'Corpus',
        'कॉर्पस',
        ...notes([
          'This corpus must agree with Schedule R, which explains how it differs from Schedule J.',
          'यह कॉर्पस अनुसूची आर से मेल खाना चाहिए, जो बताती है कि अनुसूची जे से अंतर क्यों है।',
        ]),
        comparedCorpus,
      ),
    ),
    section(
      'Change the balance sheet',
      'तुलनपत्र बदलें',
      links({ page: 'Edit_Sources_of_Funds_BS_ITR7' }, { page: 'Edit_App_of_Funds_BS_ITR7' }),
    ),
  ],
});
