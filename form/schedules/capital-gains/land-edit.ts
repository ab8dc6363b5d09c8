/*
 * Derives the edit page for a sale of land from the add page and replaces its first element, the
 * dates.
 */
import { countedLast, variantOf } from '../../define';
import add, { holding } from './land';
import { LandHeldBriefly as Sale } from './land-fields';

/**
 * The slice drops the first element of the add page's body, so the dates must stay in first place
 * there; otherwise they would appear twice and another part would be lost.
 */
export default variantOf(add, 'schedule_cg_itr7/Edit_Long_Term_itr7', {
  body: [
    holding(
      Sale.DateOfPurchase,
      Sale.DateOfSale,
      ...countedLast(Sale.Disp_DateOfPurchase, Sale.Disp_DateOfSale),
    ),
    ...add.body.slice(1),
  ],
});
