/*
 * Runs the substitute portal on port 3500 with the pre-filled data of a trust, and prints how to
 * log in and connect.
 */
import { BAD_DAYS, OTP, PASSWORD } from './portal';
import { startPortal } from './server';

const { address } = await startPortal('scenarios/imports/prefill-trust.json', 3500);
console.log(`The stand-in of the portal runs at ${address}; its password is "${PASSWORD}", its OTP ${OTP}.`);
console.log(`On a bad day it answers otherwise: log in with "${Object.keys(BAD_DAYS).join('", "')}".`);
console.log(`Start the program with ITR7_DESK_PORTAL=${address} to use it.`);
