import { ecb } from '@noble/ciphers/aes.js';
import { offer } from '../../engine/members';
import * as operations from './gateway';
import { gateway } from './gateway/state';

operations.setCipher(ecb);

/**
 * The gateway to the local back end and the portal, as scripts and the configuration know it: one object with all its
 * functions. The program itself imports each function from its module.
 */
export const service = offer(gateway, operations);

export type ServiceInvoker = typeof service;
