/*
 * Binds the lock to the section whose `myid` starts with `add_tcs_itr7`.
 */
import { lockSecondWay } from '../../tax-collected';

export default lockSecondWay('add_tcs_itr7');
