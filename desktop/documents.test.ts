/*
 * Checks the way from the answers of a return to a PDF, to the printer and to the opening of
 * outside addresses. Some tests call the page, PDF and address functions directly; the others post
 * to a fastify app through inject, so no port is opened. They share one temporary folder, which is
 * both data folder and screens folder, and a tools folder inside it whose scripts take the place
 * of system commands. The outline and the link to the fonts must exist before a preview is
 * requested, because the endpoint reads them at each request. The PDF tests start a real browser.
 */
import { chmodSync, mkdirSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter, join } from 'node:path';
import fastify from 'fastify';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { documentEndpoints } from './documents';
import { findBrowser } from './find-browser';
import type { Outline } from './outline';
import { openOutside } from './outside-address';
import { pagesOfLinks, pdfOf } from './pdf';
import { previewPage, type FirstPage, type Language } from './preview-page';
import type { Settings } from './settings';

/**
 * Made while the module loads, because the settings and paths below are built from it before
 * beforeAll runs.
 */
const folder = mkdtempSync(join(tmpdir(), 'documents-'));
const tools = join(folder, 'tools');
/**
 * Only these fields are filled, hence the cast. If the environment variable is unset, browser is
 * empty and findBrowser searches the usual places.
 */
const settings = {
  dataFolder: folder,
  screensFolder: folder,
  browser: process.env['ITR7_DESK_BROWSER'] ?? '',
  portal: 'http://127.0.0.1:8080/portal',
  portalLogin: 'https://login.example.in',
  outsideHosts: 'help.example.in, www.example.in',
} as Settings;
const log = vi.fn();
const app = fastify();

/**
 * Each item stands for one case of the page. The keys Empty, Zero and Fund occur more than once on
 * purpose: the same answer has to be shown, shortened or left out depending on the group or part
 * around it.
 */
const outline = {
  title: ['Return', 'विवरणी'],
  flags: {},
  parts: [
    {
      label: ['General', 'सामान्य'],
      flag: null,
      items: [
        {
          kind: 'group',
          label: ['Nobody answered this', ''],
          items: [{ kind: 'field', key: 'Empty', label: ['Empty', ''], type: 'choice' }],
        },
        {
          kind: 'group',
          label: ['Sheds', ''],
          items: [{ kind: 'field', key: 'Zero', label: ['Rent of sheds', ''], type: 'amount' }],
        },
        { kind: 'field', key: 'Name', label: ['Name', 'नाम'], type: 'text' },
        { kind: 'field', key: 'Audited', label: ['Audited', 'लेखापरीक्षित'], type: 'yesNo' },
        { kind: 'field', key: 'Fund', label: ['Corpus', 'कोष'], type: 'amount' },
        {
          kind: 'table',
          key: 'Payments',
          label: ['Payments', 'भुगतान'],
          columns: [
            { key: 'Date', label: ['Paid on', 'तिथि'], type: 'date' },
            {
              key: 'State',
              label: ['State', 'राज्य'],
              type: 'choice',
              options: { '24': ['Gujarat', 'गुजरात'] },
            },
            { key: 'Bank', label: ['Bank', ''], type: 'text' },
          ],
        },
        {
          kind: 'table',
          key: 'Projects',
          label: ['Projects', 'परियोजनाएँ'],
          columns: [{ key: 'Title', label: ['Title', 'शीर्षक'], type: 'text' }],
          nested: [
            {
              kind: 'table',
              key: 'Stages',
              label: ['Stages', 'चरण'],
              columns: [{ key: 'Cost', label: ['Cost', 'लागत'], type: 'amount' }],
            },
          ],
        },
        {
          kind: 'statement',
          lines: [
            { number: '1', label: ['Income', 'आय'] },
            { number: 'a', label: ['Rent', 'किराया'], key: 'Rent', type: 'amount', inner: true },
            { number: 'b', label: ['Taxes', 'कर'], key: 'Taxes', type: 'amount', inner: true, sign: 'less' },
            {
              number: '2',
              label: ['Total', 'योग'],
              key: 'Total',
              type: 'amount',
              sum: 'total',
              source: ['Schedule HP', 'अनुसूची एचपी'],
            },
          ],
        },
        { kind: 'statement', lines: [{ label: ['Unasked', ''], key: 'Empty', type: 'amount' }] },
        {
          kind: 'grid',
          columns: [['June', 'जून']],
          rows: [{ label: ['Short-term', 'अल्पकालिक'], keys: ['June'] }],
        },
      ],
    },
    {
      label: ['Empty part', ''],
      flag: null,
      items: [{ kind: 'field', key: 'Empty', label: ['x', ''], type: 'text' }],
    },
    {
      label: ['Unticked', ''],
      flag: 'Flag',
      items: [{ kind: 'field', key: 'Fund', label: ['x', ''], type: 'amount' }],
    },
    {
      label: ['House', 'गृह'],
      flag: null,
      items: [{ kind: 'field', key: 'Zero', label: ['Rent', ''], type: 'amount' }],
    },
  ],
};
/**
 * The answers come in the different forms that the page must cope with: amounts as numbers, as a
 * plain string and with separators already set. "select" counts as unanswered, Taxes has no entry
 * at all, and Flag is absent, so the part that depends on it must not appear.
 */
const formData = {
  OrgFirmInfo_PAN: 'AAATA1234A',
  ITR_Form_Ass_Year: '2024',
  Name: '<b>Asha</b> & "Sons" न्यास',
  Audited: 'N',
  Empty: 'select',
  Fund: '12345678.5',
  Payments: [{ Date: '2024-03-05', State: '24' }],
  Projects: [{ Title: 'School', Stages: [{ Cost: 20000 }] }],
  Rent: 250000,
  Total: 250000,
  June: '1,00,000',
  Zero: 0,
};

/** Replaces a system command by a script that records its input. */
function fake(name: string, script: string) {
  // A second call with the same name overwrites the script, which is how lp first succeeds and
  // later fails.
  writeFileSync(join(tools, name), `#!/bin/sh\n${script}\n`);
  chmodSync(join(tools, name), 0o755);
}

beforeAll(() => {
  mkdirSync(join(folder, 'assets', 'json'), { recursive: true });
  mkdirSync(tools);
  const fonts = join(import.meta.dirname, '../node_modules/@fontsource/ibm-plex-sans-devanagari/files');
  symlinkSync(fonts, join(folder, 'assets', 'fonts'));
  writeFileSync(join(folder, 'assets', 'json', 'preview_itr7.json'), JSON.stringify(outline));
  // The tools folder comes first, so its scripts are found before the real commands. The rest of
  // PATH stays, because the scripts need cat and mv, and findBrowser looks there, too.
  vi.stubEnv('PATH', tools + delimiter + process.env['PATH']);
  documentEndpoints(app, settings, log);
});
afterAll(() => rmSync(folder, { recursive: true }));

const post = (url: string, payload: object) => app.inject({ method: 'POST', url, payload });

test('the preview shows what was answered, as text, in both languages', () => {
  // Tags become spaces and white space is collapsed, so the expected strings check text and its
  // order, not markup. A name that was not escaped would lose its <b> here and fail the
  // comparison. Months count from 0 in Date, so 6 is July and the page says 05/07/2024.
  const [english, hindi] = (['en', 'hi'] as const).map((language) =>
    previewPage(outline as unknown as Outline, formData, language, '', new Date(2024, 6, 5))
      .replace(/<[^>]*>/g, ' ')
      .replace(/\s+/g, ' '),
  );
  // Among the conversions checked: the year 2024 becomes 2024-25, 12345678.5 is grouped as
  // 1,23,45,678.5, and the option 24 is shown by its label. Taxes without an answer gives a dash
  // inside a statement, while a group or part that holds nothing but zeros shrinks to its label
  // and "Nil".
  for (const shown of [
    'PAN AAATA1234A · Assessment year 2024-25 · as on 05/07/2024',
    'Name &lt;b&gt;Asha&lt;/b&gt; &amp; &quot;Sons&quot; न्यास',
    'Audited No',
    'Corpus 1,23,45,678.5',
    '05/03/2024 Gujarat',
    'No. 1 Title School Stages No. Cost 1 20,000',
    '1 Income a Rent 2,50,000 b less Taxes – 2 Total Schedule HP 2,50,000',
    'Short-term 1,00,000',
    'Sheds Nil',
    'House Nil',
    'Contents General House',
  ])
    expect(english).toContain(shown);
  // Bank is a column that no row fills, so its heading disappears as well. "Rent of sheds" is
  // absent because its group was shortened to "Sheds Nil".
  expect(english).not.toMatch(/Nobody answered|Empty|Unticked|Unasked|Rent of sheds|Bank/);
  expect(hindi).toContain('05/03/2024 गुजरात');
});

test('a draft says on its first page what is left to do, and a filed return under which number it went', () => {
  // The dot matches no line break, so the header has to be on a single line; otherwise exec
  // returns null and the test fails here.
  const begin = (language: Language, first?: FirstPage) =>
    /<header>(.*)<\/header>/.exec(
      previewPage(outline as unknown as Outline, formData, language, '', new Date(), first),
    )![1];
  const toCorrect = ['Declaration › Place: Enter it.', 'A <b> & B'];
  expect(begin('en', { toCorrect })).toMatch(
    /Draft\. Still to be corrected:.*<li>Declaration › Place: Enter it\.<\/li><li>A &lt;b&gt; &amp; B<\/li>/,
  );
  expect(begin('hi', { toCorrect })).toContain('ड्राफ़्ट। अभी सुधारना शेष:');
  // An empty list still marks a draft. Only when neither toCorrect nor filed is given does the
  // page say nothing about its state.
  expect(begin('en', { toCorrect: [] })).toContain('Draft. The return is not complete yet.');
  expect(begin('en', { filed: 'Filed under 123.' })).toContain('Filed under 123.');
  expect(begin('en')).not.toContain('Draft');
});

test('the preview is a PDF with fonts of its own', async () => {
  const reply = await post('/download/preview', { formData, language: 'hi' });
  expect(reply.headers['content-type']).toBe('application/pdf');
  expect(reply.rawPayload.subarray(0, 5).toString()).toBe('%PDF-');
  // FontFile2 is the PDF entry for an embedded TrueType font. Decoding as latin1 turns each byte
  // into one character, so the binary file can be searched as text.
  expect(reply.rawPayload.toString('latin1')).toMatch(/FontFile2/);
  expect(reply.rawPayload.toString('latin1')).toContain('IBMPlexSansDevanagari');
  const draft = await post('/download/preview', { formData, language: 'hi', toCorrect: ['स्थान भरें।'] });
  // The same return with one more thing to correct must give a longer file, which shows that the
  // list gets from the request into the PDF.
  expect(draft.rawPayload.length).toBeGreaterThan(reply.rawPayload.length);
});

test('the contents of a PDF know their pages; a part whose page is not found is logged', async () => {
  // Each heading starts a new page, so the links stay on page 1 and the two parts land on pages 2
  // and 3. The third link points to part-2, for which there is no heading.
  const parts = [0, 1].map((i) => `<h2 id="part-${i}" style="break-before: page">Part</h2>`);
  const links = [0, 1, 2].map((i) => `<a href="#part-${i}">Part <b></b></a>`);
  const pdf = await pdfOf(findBrowser(settings.browser)!, [...links, ...parts].join(''), folder, log);
  expect(pagesOfLinks(pdf)).toEqual([
    ['part-0', 2],
    ['part-1', 3],
  ]);
  // The whole list of calls is compared, so an additional log entry would fail the test, too.
  expect(log.mock.calls).toEqual([[expect.any(String), ['part-2']]]);
});

test('a PDF tells screen readers what is what, unless that would be most of it', async () => {
  const tagged = async (page: string) =>
    (await pdfOf(findBrowser(settings.browser)!, page, folder, log)).includes('/StructTreeRoot');
  expect(await tagged('<h2>Part</h2>')).toBe(true);
  // The HTML comment adds a million characters but nothing visible, and the structure tree that
  // marks a tagged PDF must then be left out.
  expect(await tagged(`<h2>Part</h2><!--${' '.repeat(1_000_000)}-->`)).toBe(false);
});

// The commands replaced here are shell scripts named lp and, in the next test, xdg-open, so both
// tests run on Linux only.
test.runIf(process.platform === 'linux')(
  'a PDF goes to the printer as it is, and a missing printer is told',
  async () => {
    const pdf = Buffer.from('%PDF-1.4 some file');
    const printed = join(folder, 'printed');
    // The script stores its standard input, which therefore must be the exact bytes of the PDF.
    // They are read right after the reply, so the endpoint may answer only when lp is done.
    fake('lp', `cat > '${printed}'`);
    expect((await post('/print', { request: pdf.toString('base64') })).json()).toEqual({ errorMsg: 'OK' });
    expect(readFileSync(printed)).toEqual(pdf);
    // Data that does not begin like a PDF is refused with 400 before it replaces the printed file.
    expect((await post('/print', { request: Buffer.from('#!/bin/sh').toString('base64') })).statusCode).toBe(
      400,
    );

    // With printFlag the preview goes to lp instead of into the reply. The file held 18 bytes
    // before, so more than 5000 can only come from the new PDF.
    await post('/download/preview', { formData, printFlag: true });
    expect(readFileSync(printed).length).toBeGreaterThan(5000);

    // What lp writes to its error output has to reach the user in the message.
    fake('lp', 'echo "no default destination available." >&2; exit 1');
    const refused = await post('/print', { request: pdf.toString('base64') });
    expect(refused.statusCode).toBe(503);
    expect(refused.json().message).toContain('no default destination');
  },
);

test.runIf(process.platform === 'linux')(
  'only known addresses are opened, without anything that a shell could read',
  async () => {
    const opened = join(folder, 'opened');
    // The script writes to another name and renames the file afterwards, so the polling below
    // never reads half an address. "$*" joins all arguments, so an extra one would show up in the
    // comparison.
    fake('xdg-open', `printf '%s' "$*" > '${opened}.new' && mv '${opened}.new' '${opened}'`);
    // Near misses of the allowed addresses: http instead of https, the parent domain, a known host
    // as the beginning of another host or as a user name, and another port. The rest are other
    // schemes and texts that are no web address.
    const refused = [
      'http://help.example.in/',
      'https://example.in/',
      'https://help.example.in.evil.example/',
      'https://help.example.in@evil.example/',
      'http://127.0.0.1:8081/portal',
      'file:///etc/passwd',
      'javascript:alert(1)',
      '--help',
      '',
    ];
    for (const address of refused)
      await expect(openOutside(address, settings), address).rejects.toMatchObject({ statusCode: 403 });
    // Each key is the address asked for and each value what the command must receive. Characters
    // with a meaning in a shell arrive percent-encoded, such as $ as %24 and the quote as %27. The
    // second address shows that another path on the portal's host and port is allowed.
    const allowed = {
      "https://help.example.in/a?b=$(id)`id`#'c": 'https://help.example.in/a?b=%24%28id%29%60id%60#%27c',
      'http://127.0.0.1:8080/brennservices/#/login': 'http://127.0.0.1:8080/brennservices/#/login',
      'https://login.example.in/': 'https://login.example.in/',
    };
    for (const [address, given] of Object.entries(allowed)) {
      await openOutside(address, settings);
      // The command may still be running when openOutside resolves, so the file is polled until it
      // holds this address instead of none or the previous one.
      await expect.poll(() => readFileSync(opened, 'utf8')).toBe(given);
    }
  },
);
