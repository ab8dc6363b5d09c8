import { effect, signal } from '@preact/signals';
import { toBase64 } from './base64';
import { keyedDigest } from './digests';
import { environment } from './environment';

const RUN_KEY = 'runKey';
/** In milliseconds, for an answer of a program on the same machine. */
const LONGEST_WAIT = 5000;
/** By this the program tells its pages apart: one return is open in one of them. */
export const PAGE = crypto.randomUUID();

/**
 * Whether the program is there. Nothing is sent to its address while it is asked that, nor once it has gone: anybody may
 * listen there by then.
 */
export const programIs = signal<'there' | 'asked' | 'gone'>('there');
/** Whether the program is there, for who wants to send something: he waits while that is asked. */
export async function isProgramThere() {
  await new Promise<void>((known) =>
    effect(function () {
      if (programIs.value === 'asked') return;
      known();
      this.dispose();
    }),
  );
  return programIs.value === 'there';
}

/**
 * Settles when the key of this run is known. The address of the window brings it, sometimes after the page has loaded;
 * a reload finds it in the tab's own store.
 */
export const runKeyKnown = () =>
  new Promise<void>((resolve) => {
    const take = () => {
      const key = /^#key=(.+)/.exec(location.hash)?.[1];
      if (key) {
        sessionStorage.setItem(RUN_KEY, key);
        history.replaceState(null, '', location.pathname);
      }
      if (sessionStorage.getItem(RUN_KEY)) resolve();
    };
    addEventListener('hashchange', take);
    take();
  });

const program = () => new URL(environment.master.offlineMaster);
export const isProgram = (address: string) => new URL(address, location.href).origin === program().origin;

const runKey = () => sessionStorage.getItem(RUN_KEY) ?? '';

/** What every request to the local back end must show, and no other may. */
export const authenticationInterceptor = (address: string): Record<string, string> =>
  isProgram(address) ? { 'x-run-key': runKey(), 'x-page': PAGE } : {};

/**
 * A connection for as long as the page is there; it settles when that ends or is refused, in whatever way. A browser has six for
 * the requests of all its pages, but hundreds of these.
 */
export const connect = (path: string, take: (message: string) => void) =>
  new Promise<void>((ended) => {
    const connection = new WebSocket(`ws://${program().host}${path}`, [PAGE, encodeURIComponent(runKey())]);
    const noAnswer = setTimeout(() => connection.close(), LONGEST_WAIT);
    connection.onopen = () => {
      clearTimeout(noAnswer);
      connection.onclose = connection.onerror = () => {
        programIs.value = 'asked';
        ended();
      };
    };
    connection.onmessage = ({ data }) => take(data);
    connection.onclose = connection.onerror = () => ended();
  }).catch(() => {});

/** The time between two tries to reach the program. */
export const pause = () => new Promise((resolve) => setTimeout(resolve, 1000));

/** Asks whether the program still runs, and waits until it does; this page belongs to its run then. */
export async function programIsBack() {
  await ask();
  while (programIs.value === 'gone') {
    await pause();
    await ask();
  }
}

async function ask() {
  const key = await keyOfRun().catch(() => undefined);
  // It may have ended and be back before it was asked.
  if (key !== runKey()) programIs.value = 'gone';
  if (!key) return;
  sessionStorage.setItem(RUN_KEY, key);
  programIs.value = 'there';
}

/** Settles when the program has ended and runs again. */
export const nextRun = () =>
  new Promise<void>((resolve) => {
    let hasEnded = false;
    programIs.subscribe((is) => {
      if (hasEnded && is === 'there') resolve();
      hasEnded ||= is === 'gone';
    });
  });

/** Only the program of the same user can prove that it knows the secret, from which the key of its run is made. */
async function keyOfRun() {
  const nonce = crypto.randomUUID();
  const { origin, port } = program();
  const reply = await fetch(`${origin}/run/${nonce}`, {
    method: 'POST',
    signal: AbortSignal.timeout(LONGEST_WAIT),
  });
  const { run, proof } = await reply.json();
  if (proof === keyed(`proof ${port} ${run} ${nonce}`)) return keyed(`key ${run}`);
}

const keyed = (text: string) => toBase64(keyedDigest(text, 0, environment.secret));
