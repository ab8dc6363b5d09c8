import { readdir, readFile, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { firstPage, startBrowser } from './browser';
import type { Log } from './log';
import { temporaryFolder } from './temporary';

/**
 * The maximum length of a page, in characters, up to which its PDF gets tags for screen readers. With thousands of
 * table rows the tags would make up nearly all of the file.
 */
const longestTagged = 1_000_000;

/** Converts an HTML page to PDF with a headless browser. */
export async function pdfOf(
  browserPath: string,
  page: string,
  dataFolder: string,
  log: Log,
): Promise<Buffer> {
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
    // CSS can't insert the page number of a link's target. So the PDF is made once to find these numbers, and again
    // with the numbers in it.
    const links = Array.from(page.matchAll(/<a href="#([\w-]+)"/g), ([, target]) => target!);
    if (links.length > 0) {
      const pages = pagesOfLinks(await print(false));
      const without = links.filter((link) => !pages.some(([target]) => target === link));
      if (without.length > 0) log('The contents of a PDF lack the page numbers of', without);
      await run(`for (const [id, page] of ${JSON.stringify(pages)})
        document.querySelector('a[href="#' + id + '"] b').textContent = page;`);
    }
    return await print(page.length < longestTagged);
  } finally {
    await browser.send('Browser.close').catch(browser.end);
    await browser.ended;
    await rm(profile, { recursive: true, force: true, maxRetries: 5 });
  }
}

/**
 * Finds the page number of each link target in a PDF. Targets are missing if the browser writes its PDFs in another
 * format.
 */
export function pagesOfLinks(pdf: Buffer): [target: string, page: number][] {
  const text = pdf.toString('latin1');
  const pages = Array.from(text.matchAll(/^(\d+) 0 obj\s*<<\/Type \/Page$/gm), ([, object]) => object);
  return Array.from(text.matchAll(/\/(part-\d+) \[(\d+) 0 R/g)).flatMap(([, target, object]) => {
    const page = pages.indexOf(object) + 1;
    return page > 0 ? [[target!, page]] : [];
  });
}

const fontFile = /(latin|latin-ext|devanagari)-(400|600)-normal.*\.woff2$/;

/** The fonts of the screens as @font-face rules, with the font files embedded. */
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
