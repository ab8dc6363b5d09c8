import type { FunctionComponent } from 'preact';
import type { ElementData } from '../../../form/define';
import { CheckResult } from '../check/check-result';
import { SaveItrV, VerificationChoice, WaysToVerify } from '../check/verification';
import { IdleEntries } from './idle-entries';
import { NewChallan } from './new-challan';
import { PaymentNotices } from './payment-notices';
import { PersonsOfPartA } from './persons-of-part-a';
import { TaxIfNo } from './tax-if-no';

/** Components that pages include by name, for content that is not a field. */
export const pieces: Record<string, FunctionComponent<{ elements: ElementData[] }>> = {
  checkResult: CheckResult,
  newChallan: NewChallan,
  idleEntries: IdleEntries,
  verificationChoice: VerificationChoice,
  saveItrV: SaveItrV,
  waysToVerify: WaysToVerify,
  paymentNotices: PaymentNotices,
  personsOfPartA: PersonsOfPartA,
  taxIfNo: TaxIfNo,
};
