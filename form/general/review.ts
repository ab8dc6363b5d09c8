import { preview, type Element, type Field } from '../define';
import { Wizard } from '../choice/fields';
import { FilingStatus } from './fields';
import general from './organisation';
import { AddtnlBankDetails, ForeignBankDetails, JurisdictionResPrevYrDtls } from './table-fields';
import members from './members';
import activities from './activities-and-audits';

/** The first element, the status, is left out, because the review already shows it at the top. */
const [, ...answers] = activities.body;

/** Scripts expect the residential status in the review under the key that it has in `Wizard`. */
const ResidentialStatus: Field = {
  ...FilingStatus.ResidentialStatus,
  key: Wizard.ResidentialStatus.key,
  sameAs: FilingStatus.ResidentialStatus.key,
  kind: 'oneOf',
  options: Wizard.ResidentialStatus.options,
  judgedInReview: true,
};

/** Tables that are left out here. The review of Part B-TTI shows the bank accounts together with the refund. */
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
