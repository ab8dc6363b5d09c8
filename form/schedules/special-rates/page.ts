/*
 * Shows the income taxed at special rates together with its tax. Nothing is entered in the table:
 * the rows are computed from the sources in './sources', and the totals are then summed from those
 * rows.
 */
import {
  compute,
  computeRows,
  hasRows,
  line,
  page,
  rowsToRead,
  rules,
  shownWhen,
  statement,
  sum,
} from '../../define';
import { SplCodeRateTax as Row, SplCodeRateTaxTotal as Total } from './fields';
import { specialRateChecks } from './checks';
import { specialRates } from './sources';

/**
 * Both totals read the computed rows, so a change to specialRates reaches them without further
 * rules.
 */
export const specialRateRules = rules(
  computeRows(Row, specialRates),
  compute(Total.SplRateInc, sum(Row.SplRateInc)),
  compute(Total.SplRateIncTax, sum(Row.SplRateIncTax)),
);

/**
 * The table appears only if there are rows, while the totals and the checks stay in the body
 * regardless.
 */
export default page('one_page_modules1_itr7/schedule_si_itr7', {
  title: ['Tax at special rates', 'विशेष दरों पर कर'],
  help: [
    'What the Act taxes at rates of its own. The rows follow from the schedules where the income is entered.',
    'वह आय जिस पर अधिनियम अलग दरों से कर लगाता है। पंक्तियाँ उन अनुसूचियों से बनती हैं जिनमें यह आय है।',
  ],
  review: 'preview_screens_3_itr7/preview_schedule_si_itr7',
  body: [
    shownWhen(
      hasRows(Row),
      rowsToRead(['By section', 'धारा के अनुसार'], Row, {
        columns: [Row.SectionCode, Row.SplRate, Row.SplRateInc, Row.SplRateIncTax],
      }),
    ),
    statement('In total', 'कुल', line('i', Total.SplRateInc), line('ii', Total.SplRateIncTax)),
    specialRateChecks,
  ],
});
