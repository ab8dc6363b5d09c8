// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import '../app/test-globals';
import { ask } from '../app/brenn-core/dialogs/ask';
import { currentReturn, startReturn, state } from '../app/brenn-core/return/return-state';
import { templateInfo } from '../app/brenn-core/return/rules';
import { ReturnPage } from '../app/return-page/page/return-page';
import { answersTo, loadOptions } from '../app/brenn-core/return/options';
import { heading } from '../app/return-page/table-files/csv-columns';
import { importRows } from '../app/return-page/table-files/import';
import { matchAnswer } from '../app/return-page/table-files/match-answer';
import { neededColumns } from '../app/return-page/table-files/needed';
import { ruleState } from '../engine/rules/state';
import type { FieldData, PageData } from '../form/define';
import trust from './charitable-trust';
import { files, info, prepare, stateOn } from './prepare';

vi.mock(import('../app/brenn-core/gateway/drafts'), async (original) => ({
  ...(await original()),
  saveDraft: vi.fn(),
}));
vi.mock('../app/brenn-core/dialogs/ask', () => ({ ask: vi.fn() }));
templateInfo.itr7_2024 = info;
vi.mock(import('../app/brenn-core/platform/assets'), async (original) => ({
  ...(await original()),
  loadOnce: async <T>(file: string) => files[file] as T,
}));
await loadOptions();
beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  Object.assign(ruleState, stateOn(trust.today!));
  startReturn(structuredClone(prepare(trust.answers, ruleState).formData));
  state.localFormData = {};
  vi.mocked(ask).mockReset();
});

function tableOf(page: string, name: string) {
  const pages = Object.entries(files).filter(([file]) => file.startsWith('json/pages/'));
  const found = pages.map(([, data]) => data as PageData).find((data) => data.name === page)!;
  const table = new ReturnPage(found).tables.find((table) => table.name === name)!;
  table.replace([]);
  return table;
}
const read = (table: ReturnType<typeof tableOf>, ...lines: string[]) =>
  importRows(table, new File([lines.join('\n')], 'x.csv'), true);

const INCOMES = ['schedule_ai_itr7', 'ScheduleAI_OthersIncDtls'] as const;

test.each([
  [['Fees,1000', 'Sale of scrap,500.40', 'Sale of books,500.40', 'Total receipts,2001'], [5]],
  [['Fees,1000', 'Total amount,1000'], [3]],
  [
    [
      'Fees,1000',
      'Scrap,500',
      'Total of April,1500',
      'Fees,70',
      'Tea,5',
      'Total of May,75',
      'Total A+B,1575',
    ],
    [4, 7, 8],
  ],
  [
    ['Fees,1000', 'Sub-total,1000', 'Scrap,500', 'कुल आय,1500'],
    [3, 5],
  ],
  [['शुल्क,1000', 'कबाड़,500', 'प्राप्तियों का योग,"1,500"'], [4]],
  [['Total income,1000'], []],
  [['Fees,1000', 'Total station survey,1000'], []],
  [['Fees,1000', 'Scrap,500', 'योग शिविर,700', 'सदस्यों का योगदान,1500'], []],
])('of the lines %j, those at %j are sums of others', async (lines, sums) => {
  const table = tableOf(...INCOMES);
  const mistakes = await read(table, 'Nature,Amount', ...lines);
  expect(mistakes.map(({ line, text }) => [line, text.includes('total of other')])).toEqual(
    sums.map((line) => [line, true]),
  );
  expect(table.value).toHaveLength(sums.length > 0 ? 0 : lines.length);
});

test('rows of a file that is read again are added only when the user says so', async () => {
  const table = tableOf(...INCOMES);
  const file = ['Nature,Amount', 'Fees,1000', 'Fees,1000', 'Scrap,500'];
  await read(table, ...file);
  // Equal rows within one file are intended, so the program doesn't ask.
  expect([table.value.length, vi.mocked(ask).mock.calls]).toEqual([3, []]);

  vi.mocked(ask).mockResolvedValue(false);
  await read(table, ...file, 'Fees,1000');
  expect(vi.mocked(ask).mock.lastCall![1]).toEqual({ count: '3', all: '4' });
  expect(table.value).toHaveLength(4);
  vi.mocked(ask).mockResolvedValue(true);
  await read(table, ...file);
  expect(table.value).toHaveLength(7);
});

test('of a longer file with the same challans, only the new ones are taken', async () => {
  const table = tableOf('taxes_paid_itr7', 'TaxPayment');
  const head = 'BSR code of the branch,Date of deposit,Serial number of the challan,Amount paid';
  const june = '0004329,14/06/2023,00128,1000';
  await read(table, head, june);
  vi.mocked(ask).mockResolvedValue(false);
  expect(await read(table, head, june, '0004329,14/09/2023,00131,2000')).toEqual([]);
  expect([table.value.map((row) => row.TaxPayment_Amt), currentReturn().TaxesPaid_TotalTaxesPaid]).toEqual([
    [1000, 2000],
    3000,
  ]);
  // The same challan is never added twice.
  vi.mocked(ask).mockResolvedValue(true);
  expect((await read(table, head, june)).map(({ line }) => line)).toEqual([2]);
  expect(table.value).toHaveLength(2);
});

test('a sale of next year is to be left out, not given another date, by a file of rows and by its page', async () => {
  const transfers = tableOf('Schedule_VDA_ITR7', 'ScheduleVDADtls');
  const mistakes = await read(
    transfers,
    'Date of acquisition,Date of transfer,Head of income,Cost of acquisition,Consideration received',
    '01/06/2022,05/04/2024,Capital gains,1000,2000',
  );
  expect(mistakes.map(({ line, text }) => [line, text])).toEqual([
    [2, expect.stringContaining('Only what happened from')],
  ]);

  const saidOf = (name: string, key: string) => {
    const definition = Object.values(files).find((data: PageData) => data.name === name)!;
    const day = new ReturnPage(definition).form.all.find(({ field }) => field.key === key)!;
    day.type('2024-04-05');
    return day.errors?.msg;
  };
  expect(saidOf('Schedule_CG_Long_Term_itr7', 'SaleofLand_DateOfSale')).toContain(
    'Leave out what came after',
  );
  expect(saidOf('Add_details_to_Schedule_VDA_ITR7', 'ScheduleVDADtls_DateOfTransfer')).toContain(
    'Only what happened from',
  );
});

const INVESTMENTS = ['schedule_j_itr7', 'ScheduleJUs11_5Dtls'] as const;

test('a list that was copied out of a spreadsheet is read as it is meant', async () => {
  const table = tableOf(...INVESTMENTS);
  const list = [
    'Sr. No.\tMode of investment\tMade out of\tAmount (₹)',
    '1\tScheduled or co-operative bank\tcorpus\t₹ 1,25,000',
    '2\tFixed deposit\tOther\t₹1,00,000.00',
    '\t\t\t',
    '3\tMutual Funds\tCorpus fund\t 5,000 ',
  ];
  // If one row has a mistake, no row is read.
  expect((await read(table, ...list, '\t\t\t₹ 2,30,000')).map(({ line }) => line)).toEqual([6, 5]);
  list[4] = list[4].replace(' fund', '');
  expect(await read(table, ...list)).toEqual([]);
  expect(table.value.map((row) => Object.values(row).slice(0, 3))).toEqual([
    ['3', '1', 125_000],
    ['3', '4', 100_000],
    ['13', '1', 5000],
  ]);
});

test.each([
  [
    'modesOfInvestment',
    {
      'scheduled or co-operative bank': '3',
      'Co-operative banks': '3',
      'सावधि जमा': '3',
      // "Units" is ambiguous, because mutual funds have units, too.
      Units: undefined,
      // There is a bank with this name, and it is not the Industrial Development Bank of India.
      'Bank of India': undefined,
      Bank: undefined,
      'Immovable property': '11',
      'Public sector (Government) company (vii)': '7',
      'Public sector': '7',
      Company: undefined,
      Government: undefined,
      // An "x" is a tick mark, not clause (x).
      x: undefined,
    },
  ],
  [
    'relationsToTrust',
    { President: '9', 'Managing trustee': '4', 'Ex-trustee': undefined, Member: undefined },
  ],
  ['headsOfIncome', { 'house property': 'HP', Business: 'BP', Other: 'OS', Income: undefined }],
  [
    'passThroughSections',
    { 'Business trust': '115UA', 'Section 115UA': '115UA', 'Section 115U': '115U', Trust: undefined },
  ],
  [
    'schedulesOfForeignIncome',
    { 'Schedule OS': 'OS', 'other sources': 'OS', 'Schedule C': undefined, Schedule: undefined },
  ],
  ['countries', { USA: '2', Niger: '227', Korea: undefined, Congo: undefined }],
])('of %s only what is clear is taken: %j', (options, meanings) => {
  for (const [text, code] of Object.entries(meanings))
    expect([text, matchAnswer({ kind: 'choice', options } as FieldData, text)]).toEqual([text, code]);
});

test('of a whole file each mistake is told with its line and what stands there, its total first', async () => {
  const mistakes = await read(
    tableOf(...INVESTMENTS),
    'Mode of investment,Made out of,Amount',
    ...Array.from({ length: 31 }, (_, i) => `FD,Trust ${i},${1000 + i}`),
    'Total,,31465',
  );
  expect(mistakes.map(({ line }) => line)).toEqual([33, ...Array.from({ length: 31 }, (_, i) => i + 2)]);
  expect(mistakes[0].text).toContain('total of other lines');
  expect(mistakes[31].text).toMatch(/“Trust 30”.*: Corpus; /);
});

test('columns that the table does not have are passed over and named, unless something is missing', async () => {
  const incomes = tableOf(...INCOMES);
  await read(incomes, '\ufeffSl No,Receipt No,Nature,Bank,Remarks,Amount,', '1,77,Fees,SBI,,1000,');
  expect(incomes.value.map((row) => Object.values(row))).toEqual([['Fees', 1000]]);
  expect(incomes.undoable.value!.text()).toBe(
    'Rows read: 1. Passed over, as the table has no such column: Receipt No; Bank',
  );

  const headed = async (table: typeof incomes, head: string, cells: string) =>
    (await read(table, head, cells))
      .filter(({ line }) => line === 1)
      .map(({ column, text }) => [column, text]);
  const challans = tableOf('taxes_paid_itr7', 'TaxPayment');
  const head = 'BSR code of the branch,Date of deposit,Serial number of the challan';
  const cells = '0004329,14/06/2023,00128,1000,SBI';
  expect(await headed(challans, `${head},Amount,Bank`, cells)).toEqual([
    ['Amount', expect.stringContaining('“Amount paid”')],
  ]);
  expect(await headed(challans, `${head},Rupees,Bank`, cells)).toEqual([
    ['Amount paid', expect.stringContaining(': Rupees; Bank')],
  ]);
  const countries = tableOf('schedule_FSI_itr7', 'ScheduleFSIDtls');
  const country = 'Country,Taxpayer identification number,Head of income,Rupees';
  expect(await headed(countries, country, 'Nepal,123,Other sources,1000')).toEqual([
    ['Rupees', 'The table has no such column.'],
  ]);
  // The column must not be ignored, although the row would be valid without it.
  const sales = tableOf('schedule_112A_itr7', 'Schedule112ADtls');
  const sale = 'Acquired,Full value of consideration,Cost of acquisition,Expenditure on transfer';
  expect(await headed(sales, sale, 'After 31 January 2018,1000,500,20')).toEqual([
    ['Expenditure on transfer', expect.stringContaining('“Expenditure on the transfer”')],
  ]);
});

test('certificates of tenants with a TAN are sent to their own table once, beside other mistakes', async () => {
  const mistakes = await read(
    tableOf('taxes_paid_itr7', 'TDS3onOthThanSalDtls'),
    'PAN of the buyer tenant or payer,Deducted in 2023-24 in own hands,Gross receipt,Head of income',
    'PNES12345B,100,1000,House property',
    'MUMA12345B,100,1000,House property',
    'AAATF12,100,1000,House property',
  );
  expect(mistakes.map(({ line, text }) => [line, text.slice(0, 18)])).toEqual([
    [2, 'This is a TAN. A F'],
    [4, 'This is not a PAN.'],
  ]);
});

test('an empty cell is told the answers that are possible there', async () => {
  const mistakes = await read(tableOf(...INVESTMENTS), 'Mode of investment,Made out of,Amount', ',,5');
  expect(mistakes.map(({ text, answers }) => [text, answers?.length])).toEqual([
    [expect.stringContaining('Write one of these: Small savings'), 13],
    [expect.stringContaining('Write one of these: Corpus; '), undefined],
  ]);
});

test('nothing is read while the data files of the check cannot be loaded', async () => {
  const table = tableOf(...INCOMES);
  const { loadJson } = ruleState;
  ruleState.loadJson = async (file) => !file.includes('schema') && loadJson(file);
  await expect(read(table, 'Nature,Amount', 'Fees,1000')).rejects.toThrow('schema');
  expect(table.value).toEqual([]);
});

test.each([
  [
    'taxes_paid_itr7',
    'TDSOthThanSalaryDtls',
    {
      'TAN of the deductor': 'PNES12345B',
      'Deducted in 2023-24 in own hands': '100',
      'Gross receipt': '1000',
      'Head of income': 'Other sources',
    },
  ],
  [
    'schedule_112A_itr7',
    'Schedule112ADtls',
    {
      Acquired: 'After 31 January 2018',
      'Full value of consideration': '1000',
      'Cost of acquisition': '500',
    },
  ],
])('on %s, a file of %s needs no more than it is said to', async (page, name, cells) => {
  const table = tableOf(page, name);
  const columns = await neededColumns(table);
  expect(columns.map(({ field }) => field.label)).toEqual(Object.keys(cells));
  expect(await read(table, Object.keys(cells).join(), Object.values(cells).join())).toEqual([]);
});

/** Sample values for the column headings, as an accountant may write them. */
const SAMPLES: [RegExp, string][] = [
  [/^PAN/, 'AAATF1234C'],
  [/^TAN/, 'PNES12345B'],
  [/^PIN/, '411001'],
  [/^BSR/, '0510308'],
  [/^Serial number/, '00123'],
  [/^Date of deposit$/, '14/06/2024'],
  [/^(Date of transfer|Last day)/, '10/06/2023'],
  [/receipt|Full value/, '5000'],
  [/Government/, '4000'],
];
const BY_KIND: Partial<Record<string, string>> = { amount: '1000', count: '10', date: '10/05/2023' };
const sampleFor = (field: FieldData, choice: number) =>
  answersTo(field).at(choice)?.displayField ??
  SAMPLES.find(([heading]) => heading.test(field.label))?.[1] ??
  BY_KIND[field.kind!] ??
  'Some words';

test('of every table, a file with just the columns that are usually needed is taken', async () => {
  const pages = Object.keys(files).filter((file) => file.startsWith('json/pages/'));
  const tables = new Map(
    pages
      .flatMap((file) => new ReturnPage(files[file]).tables)
      .filter(({ canChange, definition }) => canChange && definition.csv)
      .map((table) => [table.name, table]),
  );
  // Income at treaty rates is also entered in another line of its schedule.
  tables.delete('NRIDTAADtlsSchOS');
  expect(tables.size).toBeGreaterThan(30);
  const refused: Record<string, unknown> = {};
  for (const [name, table] of tables) {
    table.replace([]);
    const columns = await neededColumns(table);
    const fileWith = (choice: number) => [
      columns.map((column) => heading(column)).join(),
      columns.map(({ field }) => sampleFor(field, choice)).join(),
    ];
    const mistakes = await read(table, ...fileWith(0));
    if (mistakes.length > 0 && (await read(table, ...fileWith(-1))).length > 0) refused[name] = mistakes;
  }
  expect(refused).toEqual({});
}, 60_000);
