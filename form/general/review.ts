import { preview, type Element, type Field } from '../define';
import { Wizard } from '../choice/fields';
import { FilingStatus } from './fields';
import general from './organisation';
import { AddtnlBankDetails, ForeignBankDetails, JurisdictionResPrevYrDtls } from './table-fields';
import members from './members';
import activities from './activities-and-audits';

/** The status is already shown at the top. */
const [, ...answers] = activities.body;

/** Scripts find this answer in the review under the key of the first pages. */
const ResidentialStatus: Field = {
  ...FilingStatus.ResidentialStatus,
  key: Wizard.ResidentialStatus.key,
  sameAs: FilingStatus.ResidentialStatus.key,
  kind: 'oneOf',
  options: Wizard.ResidentialStatus.options,
  judgedInReview: true,
};

/** Bank accounts are shown with the refund, in the review of Part B-TTI. */
const others = [AddtnlBankDetails, ForeignBankDetails, JurisdictionResPrevYrDtls];
const read = (elements: Element[]): Element[] =>
  elements
    .filter((element) => element.is !== 'rows' || !others.some((table) => table === element.table))
    .map((element) => {
      if (element === FilingStatus.ResidentialStatus) return ResidentialStatus;
      return 'elements' in element ? { ...element, elements: read(element.elements) } : element;
    });

export default preview(
  'preview_screens_1_itr7/preview_schedule_general_itr7',
  { ...general, body: read(general.body) },
  { ...activities, body: answers },
  members,
);
