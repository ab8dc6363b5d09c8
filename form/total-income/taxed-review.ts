/*
 * Passes the page from taxed.ts to `preview` under its review path.
 */
import { preview } from '../define';
import part from './taxed';

export default preview('preview_screens_3_itr7/preview_sch_partb_ti2_itr7', part);
