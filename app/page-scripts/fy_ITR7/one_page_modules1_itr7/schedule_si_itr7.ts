/*
 * Shows the confirm label, then adds the pages that this opens to the `enablePages` list held in
 * the form data.
 */
import { guarded } from '../../../../engine/members';

/** The pages that are enabled once the pre-filled income at special rates is confirmed. */
const PAGES = [
  'schedule_6A',
  'schedule_80d',
  'schedule_80g',
  'schedule_80gga',
  'schedule_CYLA',
  'schedule_BFLA',
  'Schedule_CFL',
  'Schedule_SPI',
  'Schedule_EI',
  'Schedule_PTI',
  'schedule_FSI',
  'schedule_TR',
  'Schedule_FA',
  'add_schedule_amt',
  'schedule_amtc',
  'schedule_di_itr2',
  'Part_B_TI_2',
];

function confirmAndEnablePages() {
  guarded(undefined, window.showConfirmLabel)();
  const { enablePages } = (window.formData?.prefillDataConfirmedPages ?? {}) as { enablePages?: string[] };
  // The list is extended in place, so nothing is written back. The filter makes a second
  // confirmation add nothing.
  enablePages?.push(...PAGES.filter((page) => !enablePages.includes(page)));
}

export default () => ({ confirmAndEnablePages });
