/*
 * Offers the page for adding a member under a second path, for editing.
 */
import { like } from '../define';
import add from './member';

/**
 * The path must equal the one given as edit in member.ts.
 */
export default like(add, 'general2_itr7/edit_memberinfo_itr7');
