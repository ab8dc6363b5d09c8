/*
 * Writes onto a bank account's row, as "Y" or "N", whether refunds may go to it, and then passes
 * that value to the portal. The row is changed before the login is checked and nothing waits for
 * the request, so the choice stays in the row even when the request is skipped or fails.
 */
import { heard } from '../../../engine/members';
import type { Row } from '../../../engine/context';
import { call } from '../platform/call';
import { environment } from '../platform/environment';
import { t } from '../texts/translate';
import { errorAlert } from './alerts';
import { getFilePath } from './file-path';
import { hasPortal } from './login';
import { gateway } from './state';

/** Stores whether refunds may go to this account, and sends the choice to the portal if the user is logged in there. */
export const refundBank = heard((row: Row) => {
  const { bankKey, personalPAN } = getFilePath();
  const key = `${bankKey}_UseForRefund`;
  // Four values count as yes: true, 1, "1" and "Y". Others, such as "true" or undefined, become
  // "N".
  row[key] = [true, 1, '1', 'Y'].includes(row[key] as string) ? 'Y' : 'N';
  if (!hasPortal() || !gateway.brennUtilService.userDetails.userId) return;
  call('PUT', `${environment.master.masterURL}/servicesapi/auth/updateEntity`, {
    body: {
      entityNum: personalPAN,
      refundFlag: row[key],
      serviceName: 'myBankAccountService',
      bankPanLinkingId: row.bankPanLinkingId,
      header: { formName: 'BRENN-054-PBACC' },
    },
    withCredentials: true,
  })
    .start()
    .catch((error) => {
      console.error('unable to send refund req::: ', error);
      errorAlert(
        false,
        t('The portal did not take your choice of the account for refunds. Choose it there.'),
      );
    });
});
