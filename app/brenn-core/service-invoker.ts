import { ecb } from '@noble/ciphers/aes.js';
import * as operations from './gateway';
import { gateway, replaceable } from './gateway/state';

operations.setCipher(ecb);

/**
 * The gateway to the local back end and the portal, as scripts and the configuration know it: one object with all its
 * functions. The program itself imports each function from its module.
 */
export const service = Object.assign(gateway, operations, replaceable);

export type ServiceInvoker = typeof service;
