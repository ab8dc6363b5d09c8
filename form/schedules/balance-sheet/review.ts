import { inWords, preview } from '../../define';
import application from './application';
import summary from './page';
import sources from './sources';
import { OwnFund } from './fields';

const all = inWords(OwnFund.TotalOtherReserve, 'All other reserves', 'सभी अन्य आरक्षितियाँ');

/** In the review, each row of the reserves also shows their total, so the totals below the table are left out. */
const withTotal = sources.body.map((element) =>
  element.is === 'rows' ? { ...element, repeated: [all], totals: [] } : element,
);

export default preview('schedule_bs_itr7/Schedule_BS_Preview_ITR7', {
  ...summary,
  body: [...withTotal, ...application.body],
});
