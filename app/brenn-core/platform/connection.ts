import { effect, signal } from '@preact/signals';
import { toBase64 } from './base64';
import { keyedDigest } from './digests';
import { environment } from './environment';

const RUN_KEY = 'runKey';
/** The time limit in milliseconds for answers from the back end on the same machine. */
const LONGEST_WAIT = 5000;
/** The id of this window, by which the back end makes sure that a return is open in one window only. */
export const PAGE = crypto.randomUUID();

/**
 * Whether the back end is running. While that is being checked, and after the back end has stopped, nothing is sent to
 * its port, since another program may be using that port.
 */
export const programIs = signal<'there' | 'asked' | 'gone'>('there');
/** Whether the back end is running. If that is being checked, waits for the result. */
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
 * Resolves when the key of this run of the program is known. The window's address contains it, sometimes only after the
 * page has loaded; after a reload it is read from the session storage.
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

/** The headers that identify this window to the local back end. Requests to other addresses must not contain them. */
export const authenticationInterceptor = (address: string): Record<string, string> =>
  isProgram(address) ? { 'x-run-key': runKey(), 'x-page': PAGE } : {};

/**
 * Keeps a WebSocket open while the page exists; resolves when it is closed or refused. A browser allows only six HTTP
 * connections for all its pages, but hundreds of WebSockets.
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

/** Waits before the next attempt to reach the back end. */
export const pause = () => new Promise((resolve) => setTimeout(resolve, 1000));

/** Waits until the back end is running, and takes over the key of its new run if it was restarted. */
export async function programIsBack() {
  await ask();
  while (programIs.value === 'gone') {
    await pause();
    await ask();
  }
}

async function ask() {
  const key = await keyOfRun().catch(() => undefined);
  // After a restart the key differs. The back end then counts as gone for a moment, so that `nextRun` notices the
  // restart.
  if (key !== runKey()) programIs.value = 'gone';
  if (!key) return;
  sessionStorage.setItem(RUN_KEY, key);
  programIs.value = 'there';
}

/** Resolves when the back end has stopped and is running again. */
export const nextRun = () =>
  new Promise<void>((resolve) => {
    let hasEnded = false;
    programIs.subscribe((is) => {
      if (hasEnded && is === 'there') resolve();
      hasEnded ||= is === 'gone';
    });
  });

/**
 * Requests the key of the current run. The reply contains a proof that only a program with this user's secret can give;
 * the key itself is derived from the same secret and is never sent.
 */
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
