import { spawn, type ChildProcess } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, type Browser, type Page } from 'playwright-core';
import { findBrowser } from '../desktop/find-browser';
import { freePort } from '../desktop/free-port';
import { within } from '../desktop/within';

/** The programs that tests have installed, so that their uncaught errors can be checked after each test. */
export const installed: Program[] = [];

/** The built program with its own data folder, opened in a headless browser. */
export class Program {
  private process?: ChildProcess;
  private browser?: Browser;
  private uncaught: string[] = [];
  private logLength = 0;
  /** The address of the screens, to open further windows. */
  address = '';
  private constructor(
    readonly data: string,
    private readonly port: number,
    private readonly settings: Record<string, string>,
  ) {
    installed.push(this);
  }

  static async install(settings: Record<string, string> = {}): Promise<Program> {
    return new Program(await mkdtemp(join(tmpdir(), 'itr7-')), await freePort(), settings);
  }

  /** Starts the program, and opens the address that it prints if there is no display. */
  async start(): Promise<Page> {
    const program = spawn(process.execPath, ['dist/desktop/main.js'], {
      env: {
        ...process.env,
        ITR7_DESK_DATA: this.data,
        ITR7_DESK_PORT: String(this.port),
        ...this.settings,
        // Without a display the program opens no window, and prints its address instead.
        DISPLAY: '',
        WAYLAND_DISPLAY: '',
      },
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    // If the program is already running, the second process only contacts it and ends.
    if (!this.isRunning) this.process = program;
    const address = new Promise<string>((resolve, reject) => {
      let printed = '';
      program.stdout.on('data', (text) => {
        printed += text;
        const found = printed.match(/http:\/\/\S+#key=\S+/);
        if (found) resolve(found[0]);
      });
      program.on('exit', (code) => reject(new Error(`The program ended with ${code}: ${printed}`)));
    });
    this.address = await within('the program prints its address', address);
    this.browser ??= await chromium.launch({
      executablePath: findBrowser(process.env.ITR7_DESK_BROWSER ?? ''),
    });
    const context = await this.browser.newContext({ acceptDownloads: true });
    context.on('weberror', (event) => this.uncaught.push(String(event.error().stack)));
    // Violations of the Content Security Policy are reported only in the console.
    context.on('console', (message) => {
      if (/violates the following Content Security Policy/.test(message.text()))
        this.uncaught.push(message.text());
    });
    const page = await context.newPage();
    page.setDefaultTimeout(60_000);
    await page.goto(this.address);
    return page;
  }

  private get isRunning() {
    return this.process?.exitCode === null && !this.process.killed;
  }

  /** The uncaught errors of the pages and of the program itself since the last call. */
  takeErrors(): string[] {
    const file = join(this.data, 'program.log');
    const log = existsSync(file) ? readFileSync(file, 'utf8') : '';
    // Errors of the screens are skipped in the log, because they were already recorded on the pages.
    const logged = log.slice(this.logLength).match(/^\S+ (?!screens ).+/gm) ?? [];
    this.logLength = log.length;
    return [...this.uncaught.splice(0), ...logged];
  }

  /** Kills the program without giving it time to save, as a power failure would. */
  kill() {
    const gone = new Promise((resolve) => this.process?.on('exit', resolve));
    this.process?.kill('SIGKILL');
    return within('the killed program ends', gone);
  }

  /** Closes all pages, because a return that is open on one page is locked for all others. */
  async closePages() {
    for (const context of this.browser?.contexts() ?? []) await context.close();
  }

  async remove() {
    await this.browser?.close();
    if (this.isRunning) await this.kill();
    this.uncaught = this.takeErrors();
    await rm(this.data, { recursive: true, force: true });
  }
}
