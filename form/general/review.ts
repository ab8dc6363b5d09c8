import { preview, type Element } from '../define';
import general from './organisation';
import { AddtnlBankDetails, ForeignBankDetails, JurisdictionResPrevYrDtls } from './table-fields';
import members from './members';
import activities from './activities-and-audits';

/** The status stands at the top already. */
const [, ...answers] = activities.body;

/** Bank accounts are read with the refund, in Part B-TTI. */
const others = [AddtnlBankDetails, ForeignBankDetails, JurisdictionResPrevYrDtls];
const withoutOthers = (elements: Element[]): Element[] =>
  elements
    .filter((element) => element.is !== 'rows' || !others.some((table) => table === element.table))
    .map((element) =>
      'elements' in element ? { ...element, elements: withoutOthers(element.elements) } : element,
    );

export default preview(
  'preview_screens_1_itr7/preview_schedule_general_itr7',
  { ...general, body: withoutOthers(general.body) },
  { ...activities, body: answers },
  members,
);
