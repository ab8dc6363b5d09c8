/*
 * Defines the page of Schedule IE-1 and the statement that Schedule IE-2 shares with it.
 */
import { atLeastNil, line, minus, page, required, rules, statement } from '../../define';
import { whatIsTaxed } from '../../exempt-heads';
import { ScheduleIE_I, type ScheduleIE_II } from './ie-1-2-fields';

export const receipts = (of: typeof ScheduleIE_I | typeof ScheduleIE_II) =>
  statement(
    'Income and expenditure',
    'आय और व्यय',
    atLeastNil(
      line('3', of.AccmltnOfInc, line('1', of.TotRcptVoluntaryContr), minus('2', of.AppIncTwrdsObjInstn)),
    ),
  );

export const receiptRules = rules(
  required(ScheduleIE_I.TotRcptVoluntaryContr),
  required(ScheduleIE_I.AppIncTwrdsObjInstn),
);

export default page('one_page_modules1_itr7/schedule_ie_1_itr7', {
  title: ['Income and expenditure', 'आय और व्यय'],
  review: 'preview_screens_2_itr7/preview_schedule_ie1_itr7',
  body: [whatIsTaxed, receipts(ScheduleIE_I)],
});
