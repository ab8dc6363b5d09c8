/*
 * Offers the page of sources.ts a second time, under its editing path.
 */
import { like } from '../../define';
import add from './sources';

/**
 * Must stay the same path as `edit` in sources.ts.
 */
export default like(add, 'schedule_bs_itr7/Edit_Sources_of_Funds_BS_ITR7');
