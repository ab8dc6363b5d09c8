import { rowsIn } from '../../../../engine/form-data';
import { unmask } from '../../dialogs/busy';
import { setOpen } from '../../dialogs/dialog';
import { navigate, url } from '../../platform/router';
import { inPortal, onDesktop } from '../../platform/where';
import { state } from '../../return/return-state';
import { getPagePath } from '../../pages/page-path';
import { getFilePath } from '../file-path';
import { setParentRoute } from '../routes';
import { gateway } from '../state';
import { returnAyPathEverify } from './routes';

const ACCOUNT_LETTERS = ['SB', 'CA', 'CC', 'OD', 'NO', 'TD', 'LN', 'SG', 'NR', 'PP', 'OT', 'CG'];

/** Account types with a code of three letters on the portal and in the return; the other codes have two. */
const LONGER: Record<string, string> = { NO: 'NRO', OT: 'OTH' };

/**
 * Returns the code of an account type, which may be given by its number or by either of its codes. On the portal, the
 * longer code is returned.
 */
export function getAccontKey(code?: string): string | undefined {
  const letters = ACCOUNT_LETTERS.find((letters, i) =>
    [String(i + 1), letters, LONGER[letters]].includes(String(code)),
  );
  if (onDesktop()) return code ? (letters ?? '') : 'OTH';
  return letters && (LONGER[letters] ?? letters);
}

const VALIDATION: Record<string, string> = {
  AVN: 'Validated',
  M: 'Validation cannot be done',
  RS: 'Validation is in-progress',
  EG: 'Not pre-validated',
};

/** Returns the text for the validation status of a bank account, which the portal gives as a single letter. */
export const getBankStatusMsg = (status: string) =>
  Object.entries(VALIDATION).find(([letters]) => [...letters].includes(status.toUpperCase()))?.[1];
const REFUND = { Y: true, N: false } as Record<string, boolean>;

/** Turns the refund choices of pre-filled accounts into ticks. */
export function ValidateBankPrefill() {
  for (const row of rowsIn(state.formData.BankDetails))
    row.BankDetails_UseForRefund =
      REFUND[String(row.BankDetails_UseForRefund)] ?? row.BankDetails_UseForRefund;
}

const BANK_PAGE = 'dashboard/myProfile/myBankAccount';

/** Opens a page of the portal that leads back to the return. */
function visitPortal(page: string, returnurl: string) {
  gateway.brennUtilService.bankObj = { itrReturnBankAccountFlag: true, returnurl };
  unmask();
  navigate(page);
}

/** The current path without the part with the assessment year, which the portal puts in front. */
function pageOnView() {
  const year = returnAyPathEverify();
  return url.value.slice(url.value.indexOf(year) + year.length);
}

function openPopUp(id: string) {
  unmask();
  const popUp = document.getElementById(id);
  if (popUp) setOpen(popUp, true);
}

export function editBankModal() {
  if (inPortal()) openPopUp('EditBank');
  else if (onDesktop()) navigate(gateway.routingPath);
  else setParentRoute(gateway.routingPath);
}

export function routeBank(where?: string) {
  if (onDesktop()) {
    unmask();
    setParentRoute(gateway.routingPath);
  } else if (inPortal() && where === 'navigate') visitPortal(`${BANK_PAGE}/addbank`, pageOnView());
  else openPopUp('AddBank');
}

export const navMyBankAccount = () => visitPortal(BANK_PAGE, pageOnView());

export function routeForBankExternal(page: string) {
  if (inPortal()) visitPortal(BANK_PAGE, getFilePath().piPageForBank);
  else navigate(getPagePath(page));
}
