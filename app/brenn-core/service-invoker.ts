import { ecb } from '@noble/ciphers/aes.js';
import * as operations from './gateway';
import { gateway } from './gateway/state';

operations.setCipher(ecb);

/** The one gateway to the local back end and the portal, and what the screens share for the whole run. */
export const service = Object.assign(gateway, operations);

export type ServiceInvoker = typeof service;
