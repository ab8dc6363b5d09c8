import { mkdtemp, readdir, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { firstPage, startBrowser } from './browser';

/** Prints a page to PDF with a browser that no one sees. */
export async function pdfOf(browserPath: string, page: string): Promise<Buffer> {
  const profile = await mkdtemp(join(tmpdir(), 'itr7-desk-pdf-'));
  const browser = startBrowser(browserPath, profile, ['--headless=new', 'about:blank']);
  try {
    const { sessionId } = await firstPage(browser);
    const { frameTree } = await browser.send<{ frameTree: { frame: { id: string } } }>(
      'Page.getFrameTree',
      {},
      sessionId,
    );
    await browser.send('Page.setDocumentContent', { frameId: frameTree.frame.id, html: page }, sessionId);
    const fontsLoaded = { expression: 'document.fonts.ready.then(() => true)', awaitPromise: true };
    await browser.send('Runtime.evaluate', fontsLoaded, sessionId);
    const options = { printBackground: true, preferCSSPageSize: true, generateDocumentOutline: true };
    const { data } = await browser.send<{ data: string }>('Page.printToPDF', options, sessionId);
    return Buffer.from(data, 'base64');
  } finally {
    await browser.send('Browser.close').catch(browser.end);
    await browser.ended;
    await rm(profile, { recursive: true, force: true, maxRetries: 5 });
  }
}

const fontFile = /(latin|latin-ext|devanagari)-(400|600)-normal.*\.woff2$/;

/** The fonts that the screens ship, as style rules that hold them. */
export async function fontRules(folder: string): Promise<string> {
  const files = await readdir(folder).catch(() => []);
  const rules = files.map(async (file) => {
    const [, family, weight] = fontFile.exec(file) ?? [];
    if (!family) return '';
    const source = `url(data:font/woff2;base64,${await readFile(join(folder, file), 'base64')})`;
    return `@font-face { font-family: ${family}; font-weight: ${weight}; src: ${source}; }`;
  });
  return (await Promise.all(rules)).join('');
}
