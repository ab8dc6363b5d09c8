import { readdir, readFile, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { firstPage, startBrowser } from './browser';
import { temporaryFolder } from './temporary';

/** Tags tell screen readers what is what. In a longer page, with thousands of rows, they are nearly all of the PDF. */
const longestTagged = 1_000_000;

/** Prints a page to PDF with a browser that no one sees. */
export async function pdfOf(browserPath: string, page: string, dataFolder: string): Promise<Buffer> {
  const profile = temporaryFolder(dataFolder);
  const browser = startBrowser(browserPath, profile, ['--headless=new', 'about:blank']);
  try {
    const { sessionId } = await firstPage(browser);
    const { frameTree } = await browser.send<{ frameTree: { frame: { id: string } } }>(
      'Page.getFrameTree',
      {},
      sessionId,
    );
    await browser.send('Page.setDocumentContent', { frameId: frameTree.frame.id, html: page }, sessionId);
    const run = (expression: string) =>
      browser.send('Runtime.evaluate', { expression, awaitPromise: true }, sessionId);
    const print = async (isTagged: boolean) => {
      const tags = { generateTaggedPDF: isTagged, generateDocumentOutline: isTagged };
      const options = { printBackground: true, preferCSSPageSize: true, ...tags };
      const { data } = await browser.send<{ data: string }>('Page.printToPDF', options, sessionId);
      return Buffer.from(data, 'base64');
    };
    await run('document.fonts.ready.then(() => true)');
    // No style can say on which page the target of a link stands: it is printed once to find the numbers.
    if (page.includes('<a href="#'))
      await run(`for (const [id, page] of ${JSON.stringify(pagesOfLinks(await print(false)))})
        document.querySelector('a[href="#' + id + '"] b').textContent = page;`);
    return await print(page.length < longestTagged);
  } finally {
    await browser.send('Browser.close').catch(browser.end);
    await browser.ended;
    await rm(profile, { recursive: true, force: true, maxRetries: 5 });
  }
}

/** The targets of the links inside a PDF, each with the number of its page. */
export function pagesOfLinks(pdf: Buffer): [target: string, page: number][] {
  const text = pdf.toString('latin1');
  const pages = Array.from(text.matchAll(/^(\d+) 0 obj\s*<<\/Type \/Page$/gm), ([, object]) => object);
  return Array.from(text.matchAll(/\/(part-\d+) \[(\d+) 0 R/g), ([, target, object]) => [
    target!,
    pages.indexOf(object) + 1,
  ]);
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
