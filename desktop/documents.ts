/*
 * Turns the answers in a request into a PDF and sends it back or prints it; a second endpoint
 * prints a PDF that the caller already has. A preview passes through a fixed chain: find a
 * browser, read the outline and fonts from the screens folder, build the HTML, and let the browser
 * convert it. Nothing is kept between requests, so a changed outline takes effect at the next one.
 */
import type { FastifyInstance } from 'fastify';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { wholeReturn } from './back-end';
import { findBrowser } from './find-browser';
import type { Log } from './log';
import type { FormData, Outline } from './outline';
import { fontRules, pdfOf } from './pdf';
import { previewPage, type FirstPage, type Language } from './preview-page';
import { printPdf } from './printer';
import { refusal } from './refusal';
import type { Settings } from './settings';

interface PreviewRequest extends FirstPage {
  formData: FormData;
  printFlag: boolean;
  language: Language;
  /** The name of a review page, if the PDF should contain only this page. */
  page?: string;
}

/**
 * Fastify fills in the defaults while it validates, so the handler can rely on printFlag and
 * language although only formData is required.
 */
const previewRequest = {
  type: 'object',
  required: ['formData'],
  properties: {
    formData: { type: 'object' },
    printFlag: { type: 'boolean', default: false },
    language: { enum: ['en', 'hi'], default: 'en' },
    page: { type: 'string' },
    filed: { type: 'string' },
    toCorrect: { type: 'array', items: { type: 'string' } },
  },
};
const printRequest = { type: 'object', required: ['request'], properties: { request: { type: 'string' } } };

/** The endpoints that make a PDF of the return, and print it or another PDF. */
export function documentEndpoints(app: FastifyInstance, settings: Settings, log: Log): void {
  const { browser, dataFolder, screensFolder } = settings;

  async function preview({ formData, language, page = '', ...first }: PreviewRequest): Promise<Buffer> {
    const browserPath = findBrowser(browser);
    if (!browserPath) throw refusal(503, 'A PDF needs a browser of the Chromium family on this machine.');
    const assets = join(screensFolder, 'assets');
    const outline: Outline = JSON.parse(await readFile(join(assets, 'json', 'preview_itr7.json'), 'utf8'));
    // A Map finds only the outline's own reviews; indexing the object with a name like
    // "constructor" would find an inherited property.
    const review = new Map(Object.entries(outline.reviews ?? {})).get(page);
    // The outline was parsed for this request alone, so it may be changed. An unknown page name
    // leaves it whole, and the PDF contains the full return.
    if (review) Object.assign(outline, { parts: [review], inShort: undefined });
    const fonts = await fontRules(join(assets, 'fonts'));
    const html = previewPage(outline, formData, language, fonts, new Date(), first);
    return pdfOf(browserPath, html, dataFolder, log);
  }

  app.post<{ Body: PreviewRequest }>(
    '/download/preview',
    { schema: { body: previewRequest }, ...wholeReturn },
    async ({ body }, reply) => {
      const pdf = await preview(body);
      if (!body.printFlag) return reply.type('application/pdf').send(pdf);
      await printPdf(pdf, dataFolder);
      return { errorMsg: 'OK' };
    },
  );

  app.post<{ Body: { request: string } }>(
    '/print',
    { schema: { body: printRequest }, ...wholeReturn },
    async ({ body }) => {
      await printPdf(Buffer.from(body.request, 'base64'), dataFolder);
      return { errorMsg: 'OK' };
    },
  );
}
