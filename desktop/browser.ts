import { spawn } from 'node:child_process';
import type { Readable, Writable } from 'node:stream';
import { setTimeout as pause } from 'node:timers/promises';

type Details = Record<string, unknown>;
type Listener = (details: never, session: string | undefined) => void;

export interface Browser {
  send<Result = Details>(method: string, details?: Details, session?: string): Promise<Result>;
  on(event: string, listener: Listener): void;
  /** Resolves when the browser process has ended: true if its exit code was 0. */
  ended: Promise<boolean>;
  end(): void;
}

interface Message {
  id?: number;
  method?: string;
  params?: Details;
  sessionId?: string;
  result?: Details;
  error?: { message: string };
}

// The window works offline, so the browser makes no requests of its own and shows no prompts.
const quietly = [
  '--no-first-run',
  '--no-default-browser-check',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  '--disable-features=Translate',
  '--hide-crash-restore-bubble',
];
// Chromium does not start for root with its sandbox; --test-type hides its banner about that.
const asRoot = process.getuid?.() === 0 ? ['--no-sandbox', '--test-type'] : [];

/** Starts a browser that is controlled through a pipe: unlike a debugging port, no other process can connect to it. */
export function startBrowser(path: string, profile: string, options: string[]): Browser {
  const child = spawn(
    path,
    ['--remote-debugging-pipe', `--user-data-dir=${profile}`, ...quietly, ...asRoot, ...options],
    // The browser gets its own process group, so that Ctrl+C in the terminal doesn't end it before the screens have
    // saved.
    { stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'], detached: process.platform !== 'win32' },
  );
  const commandPipe = child.stdio[3] as Writable;
  const replyPipe = child.stdio[4] as Readable;
  const waiting = new Map<number, { resolve: (result: never) => void; reject: (error: Error) => void }>();
  const listeners = new Map<string, Listener>();
  let lastId = 0;

  const ended = new Promise<boolean>((resolve) => {
    child.on('error', () => resolve(false));
    child.on('exit', (code) => resolve(code === 0));
  });
  void ended.then(() => {
    waiting.forEach(({ reject }) => reject(new Error('The browser has ended.')));
    waiting.clear();
  });
  commandPipe.on('error', () => child.kill());

  function receive(message: Message): void {
    if (message.id === undefined) {
      listeners.get(message.method!)?.(message.params as never, message.sessionId);
      return;
    }
    const call = waiting.get(message.id);
    waiting.delete(message.id);
    if (message.error) call?.reject(new Error(message.error.message));
    else call?.resolve(message.result as never);
  }

  let unfinished: string[] = [];
  replyPipe.setEncoding('utf8').on('data', (chunk: string) => {
    const pieces = chunk.split('\0');
    for (const piece of pieces.slice(0, -1)) {
      receive(JSON.parse([...unfinished, piece].join('')));
      unfinished = [];
    }
    unfinished.push(pieces.at(-1)!);
  });

  return {
    send: (method, params = {}, sessionId) =>
      new Promise((resolve, reject) => {
        if (child.exitCode !== null || child.signalCode !== null)
          return reject(new Error('The browser has ended.'));
        waiting.set(++lastId, { resolve, reject });
        commandPipe.write(`${JSON.stringify({ id: lastId, method, params, sessionId })}\0`);
      }),
    on: (event, listener) => void listeners.set(event, listener),
    ended,
    end: () => void child.kill('SIGKILL'),
  };
}

interface Target {
  targetId: string;
  type: string;
}

interface SteeredPage {
  targetId: string;
  sessionId: string;
}

/** How long to wait for a browser: its first start takes several seconds on a slow machine. */
export const secondsToAnswer = 15;

/**
 * Waits for the first page of the browser and returns the ids needed to control it. A browser that shows none in time
 * is ended.
 */
export async function firstPage(browser: Browser): Promise<SteeredPage> {
  const page = await Promise.race([
    findPage(browser),
    pause(secondsToAnswer * 1000, undefined, { ref: false }),
  ]);
  if (page) return page;
  browser.end();
  throw new Error(`The browser has not answered for ${secondsToAnswer} seconds.`);
}

async function findPage(browser: Browser): Promise<SteeredPage> {
  for (;;) {
    const { targetInfos } = await browser.send<{ targetInfos: Target[] }>('Target.getTargets');
    const page = targetInfos.find(({ type }) => type === 'page');
    if (page) {
      const { targetId } = page;
      const options = { targetId, flatten: true };
      return { targetId, ...(await browser.send<{ sessionId: string }>('Target.attachToTarget', options)) };
    }
    await pause(20);
  }
}
