/*
 * Joins the sources and the application of funds into one balance sheet preview, with the total of
 * the other reserves shown beside their rows.
 */
import { inWords, preview } from '../../define';
import application from './Application_of_Funds_BS_ITR7';
import summary from './PartA_BS_itr7';
import sources from './Sources_of_Funds_BS_ITR7';
import { OwnFund } from './bs';

/**
 * Put in `repeated` below, while `totals` is emptied so that the same sum is not listed a second
 * time.
 */
const all = inWords(OwnFund.TotalOtherReserve, 'All other reserves', 'सभी अन्य आरक्षितियाँ');

/** Each of the other reserves stands beside what they come to. */
const withTotal = sources.body.map((element) =>
  element.is === 'rows' ? { ...element, repeated: [all], totals: [] } : element,
);

/**
 * The spread comes first, so the joined body replaces the summary page's own body while its other
 * properties stay.
 */
export default preview('schedule_bs_itr7/Schedule_BS_Preview_ITR7', {
  ...summary,
  body: [...withTotal, ...application.body],
});
