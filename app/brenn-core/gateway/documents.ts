import { heard } from '../../../engine/members';
import { yearSpan } from '../../../law/year';
import { mask, unmask } from '../dialogs/busy';
import { readOut } from '../dialogs/read-out';
import { fromBase64, toBase64 } from '../platform/base64';
import { request, RequestFailure } from '../platform/call';
import { environment } from '../platform/environment';
import { saveAs } from '../platform/save-as';
import { onDesktop } from '../platform/where';
import { loadTemplateInfo } from '../return/check';
import { state } from '../return/return-state';
import { isoDay } from '../texts/dates';
import { language, t } from '../texts/translate';
import { errorAlert } from './alerts';
import { getFilePath } from './file-path';
import type { PortalReply } from './login';
import { gateway, operation } from './state';

const PDF_ADDRESS = 'data:application/pdf;base64,';

/** Saves the return JSON, which the user uploads on the portal, and returns the name of the file. */
export const downloadJson = heard(async () => {
  const { personalPAN } = getFilePath();
  const year = yearSpan(String(state.formData.ITR_Form_Ass_Year));
  try {
    const { template } = await loadTemplateInfo();
    // Called by its name, since a script may have replaced the function that builds the return JSON.
    const text = JSON.stringify(await operation('validateReqObj')(template, true));
    const name = [personalPAN, 'upload', year, formatDate(true)].join('_');
    saveAs(new Blob([text], { type: 'text/plain;charset=utf-8' }), `${name}.json`);
    return `${name}.json`;
  } catch (error) {
    console.error(error);
    errorAlert(false, t('The return JSON could not be made. Please start the program again.'));
  }
});

/** Today's date, optionally with the time of day. */
export function formatDate(isTime: boolean): string {
  const now = new Date();
  const day = isoDay(now);
  return isTime ? [...day.split('-').reverse(), now.getHours(), now.getMinutes()].join('-') : day;
}

/**
 * The time at which a return JSON was saved. It is read from the file name, because the date of the file may be that of
 * a later download.
 */
export function savedAt(name: string): Date | undefined {
  const [, day, month, year, hours, minutes] =
    /_(\d\d)-(\d\d)-(\d{4})-(\d\d?)-(\d\d?)(?!\d)/.exec(name)?.map(Number) ?? [];
  return year ? new Date(year, month - 1, day, hours, minutes) : undefined;
}

/** Facts for the first page of the printed return. */
export interface FirstPage {
  /** A sentence about the filing of this return, or of an earlier version of it, with the acknowledgement number. */
  filed?: string;
  /**
   * Set only for a draft: the errors to correct. If the list is empty, the print says that the return is not complete
   * yet.
   */
  toCorrect?: string[];
}

/** Requests the PDF of the return or of one of its review pages. With `printFlag` the back end prints it instead. */
const renderPreview = (printFlag: boolean, page?: string, first?: FirstPage) =>
  request<Blob>('POST', `${environment.master.offlineMaster}/download/preview`, {
    body: { formData: state.formData, printFlag, language: language.value, page, ...first },
    responseType: 'blob',
  });

export async function printExportDataUri(page: string) {
  if (!gateway.mayPrint()) return;
  mask();
  try {
    const pdf = await renderPreview(false, page);
    await printDataUri(PDF_ADDRESS + toBase64(new Uint8Array(await pdf.arrayBuffer())));
  } catch (error) {
    showFailure(error, t('Error in printing, Please try later'));
  }
}

export const printDataUri = heard(async (address: string) => {
  const content = address.replace(PDF_ADDRESS, '');
  try {
    if (onDesktop())
      await request('POST', `${environment.master.offlineMaster}/print`, { body: { request: content } });
    else printInFrame(new Blob([fromBase64(content)], { type: 'application/pdf' }));
    unmask();
  } catch (error) {
    showFailure(error, t('Error in printing, Please try later'));
  }
});

function printInFrame(pdf: Blob) {
  const frame = document.createElement('iframe');
  frame.hidden = true;
  frame.src = URL.createObjectURL(pdf);
  frame.onload = () => frame.contentWindow!.print();
  document.body.append(frame);
}

function savePdf(pdf: Blob, file: string) {
  saveAs(pdf, file);
  readOut(t('Look for {file} among your downloads.', { file }));
}

/** Prints the whole return or one of its review pages, or saves it as a PDF. */
export const offlinePluginDownloadPrint = heard(
  async (printFlag?: boolean, page?: string, first?: FirstPage) => {
    // The name is determined first, since another return may be open when the PDF is ready.
    const name = page ? `${getFilePath().personalPAN}_${page}` : `${state.formData.itrType}_preview`;
    try {
      const pdf = await renderPreview(!!printFlag, page, first);
      unmask();
      if (!printFlag) savePdf(pdf, `${name}.pdf`);
    } catch (error) {
      showFailure(error, t('Something went wrong, Please try later'));
    }
  },
);

export const downloadITRV = heard(() => downloadFiled('itrv', { entityNum: getFilePath().personalPAN }));
export const downloadacknowledment = heard(() => downloadFiled('pdf'));

/**
 * Downloads a document about the filed return from the portal, which may send an error message instead. Returns whether
 * the document has arrived.
 */
async function downloadFiled(kind: string, whose: { entityNum?: string } = {}) {
  const ackNum = gateway.submitArnNumber;
  const failed = t('Something went wrong, please try after sometime');
  try {
    const pdf = await request<Blob>(
      'POST',
      `${environment.master.masterURL}/itrweb/auth/v0.1/returns/${kind}`,
      {
        body: { ackNum, ...whose, ay: state.formData.ITR_Form_Ass_Year },
        responseType: 'blob',
        withCredentials: true,
      },
    );
    if ((await pdf.slice(0, 4).text()) === '%PDF') {
      savePdf(pdf, `Pdf_${ackNum}.pdf`);
      return true;
    }
    const { messages }: PortalReply = JSON.parse(await pdf.text());
    errorAlert(false, messages[0].desc || failed);
  } catch {
    errorAlert(false, failed);
  }
  return false;
}

/** Shows the text of a reply that was received as binary data. */
export async function responceErrorMessage(reply: Blob) {
  errorAlert(false, await reply.text());
}

/**
 * Hides the busy indicator and shows why the operation failed. With status 503 the back end gives a reason that the
 * user can remedy.
 */
function showFailure(error: unknown, otherwise: string) {
  console.error(error);
  unmask();
  const reason = error instanceof RequestFailure && error.status === 503 && JSON.parse(error.body).errorMsg;
  errorAlert(false, reason ? t(reason.split(': ')[0]) : otherwise);
}
