/*
 * Makes the description of a sold property a required entry.
 */
import { required, rules } from '../define';
import { SoldProperty } from './fields';

export default rules(required(SoldProperty.Description));
