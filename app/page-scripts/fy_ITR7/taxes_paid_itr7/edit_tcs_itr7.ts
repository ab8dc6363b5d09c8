/*
 * The same lock, for the section whose `myid` starts with `edit_tcs_itr7`.
 */
import { lockSecondWay } from '../../tax-collected';

export default lockSecondWay('edit_tcs_itr7');
