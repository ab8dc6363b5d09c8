import * as drafts from './gateway/drafts';
import * as encryption from './gateway/encryption';
import { getFilePath } from './gateway/file-path';
import * as records from './gateway/records';
import * as requests from './gateway/requests';
import { gateway } from './gateway/state';

/** The one gateway to the local back end and the portal, and what the screens share for the whole run. */
export const service = Object.assign(gateway, {
  ...requests,
  ...records,
  ...encryption,
  ...drafts,
  getFilePath,
});

export type ServiceInvoker = typeof service;
