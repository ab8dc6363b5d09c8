import { expect, test } from 'vitest';
import {
  amount,
  anyRow,
  atLeastNil,
  uncounted,
  chapter,
  check,
  checks,
  choice,
  compute,
  en,
  entity,
  equal,
  fails,
  formula,
  greater,
  isFilled,
  line,
  links,
  minus,
  page,
  required,
  rowsInEditor,
  rowsInList,
  rules,
  section,
  statement,
  sum,
  table,
  text,
  tick,
  total,
  type OptionList,
  type StatementData,
} from '../../form/define';
import { ASSESSMENT_YEAR, limits } from '../../law/year';
import { gather, type FormModules } from './form';
import { checkForm } from './check-form';
import { layStatement } from './layout';
import { pageData, placesOf } from './pages';
import { previewOutline } from './preview';
import { ruleData } from './rule-data';
import { checkYear } from './year';

const Income = entity('Income', 'R.Income', {
  Rent: amount('Rent', 'किराया'),
  Taxes: amount('Taxes', 'कर'),
  House: amount('House property', 'गृह संपत्ति'),
  Trade: amount('Business', 'कारबार'),
  Loss: amount('Loss', 'हानि'),
  Total: amount('Total income', 'कुल आय'),
  Owner: text('Owner', 'स्वामी'),
});
const Sale = table('Sale', 'R.Sale', {
  Kind: choice('Kind', 'प्रकार', { name: 'kinds', options: [['A', 'Land', 'भूमि']] }),
  Gain: amount('Gain', 'अभिलाभ'),
});
const lines = checks({
  Income_Temp_Loss: fails(greater(Income.Loss, Income.Trade), ['Too much.', 'बहुत अधिक।']),
});

const formOf = (body: Parameters<typeof page>[1]['body'], more: FormModules = {}) =>
  gather({
    'contents.ts': { contents: [chapter('Income', 'आय', { pages: ['income'] })], inShort: [], entrances: [] },
    'constants.ts': { constants: {} },
    'a/fields.ts': { Income, Sale, lines },
    'a/income.ts': { default: page('a/income', { title: ['Income', 'आय'], body }) },
    ...more,
  });

test('a statement is drawn and computed from the same lines', () => {
  const form = formOf([
    statement(
      'Income',
      'आय',
      line(
        '4',
        Income.Total,
        atLeastNil(line('1', Income.House, line('a', Income.Rent), minus('b', Income.Taxes))),
        line('2', Income.Trade),
        minus('3', Income.Loss),
        lines.Income_Temp_Loss,
      ),
    ),
  ]);
  const { metadata } = ruleData(form);
  expect(metadata.Income_House.computationInfo?.formula).toBe(
    'Math.max(0, (@{Income.Rent} - @{Income.Taxes}))',
  );
  expect(metadata.Income_Total.computationInfo?.formula).toBe(
    '@{Income.House} + @{Income.Trade} - @{Income.Loss}',
  );

  const [card] = pageData(form.pages[0], form).body;
  const drawn = (card as { elements: StatementData[] }).elements[0].elements.map((element) =>
    element.is === 'line'
      ? [element.number, element.sign, element.sum, element.inner, element.elements[0].computed]
      : [element.is],
  );
  expect(drawn).toEqual([
    ['1a', undefined, undefined, false, undefined],
    ['1b', 'less', undefined, false, undefined],
    ['1', undefined, 'subtotal', false, true],
    ['2', 'add', undefined, false, undefined],
    ['3', 'less', undefined, false, undefined],
    ['field'],
    ['4', undefined, 'total', false, true],
  ]);
  expect(pageData(form.pages[0], form).leave).toEqual([]);
});

test('a line that counts in no total makes no other look added to it', () => {
  const relief = uncounted('1', Income.House, line('a', Income.Rent), line('b', Income.Taxes));
  const form = formOf([statement('Tax', 'कर', line('3', Income.Total, relief, line('2', Income.Trade)))]);
  expect(JSON.stringify(pageData(form.pages[0], form).body)).not.toContain('"sign"');
});

test('a sum tells whether its parts stand in another column', () => {
  const { Rent, Taxes, House, Trade, Loss, Total } = Income;
  const [{ lines }] = layStatement(
    statement(
      'Income',
      'आय',
      line(
        '3',
        Total,
        line('1', House, line('a', Rent)),
        line('2', Trade, line('a', Taxes), line('b', Loss)),
      ),
    ),
    () => undefined,
  );
  const sums = lines.flatMap((line) => (line.is === 'line' && line.sum ? [[line.number, line.ofInner]] : []));
  expect(sums).toEqual([
    ['1', undefined],
    ['2', true],
    ['3', undefined],
  ]);
});

test('lines carry their full number', () => {
  const { Rent, Taxes, House, Trade, Loss, Total } = Income;
  const numbers = (...lines: Parameters<typeof statement>[2][]) =>
    layStatement(statement('Income', 'आय', ...lines), () => undefined)[0].lines.map(
      (line) => line.is === 'line' && line.number,
    );
  expect(numbers(line('1 g', Total, line('a', Rent), line('b', Taxes)))).toEqual(['1a', '1b', '1g']);
  expect(
    numbers(line('10', Total, line('iii', House, line('c', Trade, line('a', Rent)), line('d', Loss)))),
  ).toEqual(['10 iii a', '10 iii c', '10 iii d', '10 iii', '10']);
  expect(numbers(line('A1 e', Total, line('a iii', House, line('a i', Rent)), line('b', Trade)))).toEqual([
    'A1a i',
    'A1a iii',
    'A1b',
    'A1e',
  ]);
  expect(numbers(line('', Total, line('1', House), line('2', Trade)))).toEqual(['1', '2', '']);
});

test('a link to a page of another chapter leaves that page in its place', () => {
  const contents = ['income', 'shares'].map((name) => chapter(name, name, { pages: [name] }));
  const form = formOf([links({ page: 'shares' })], {
    'contents.ts': { contents, inShort: [], entrances: [] },
    'a/shares.ts': {
      default: page('a/shares', {
        title: ['Shares', 'शेयर'],
        body: [section('Gain', 'अभिलाभ', Income.Trade)],
      }),
    },
  });
  expect(previewOutline(form).parts.map(({ label }) => label[0])).toEqual(['shares']);
  expect(pageData(form.pages[1], form).leave.map(({ event }) => event)).toEqual(['back']);
});

test('a check leads to the page with the answers that it compares', () => {
  const form = formOf([lines], {
    'a/losses.ts': {
      default: page('a/losses', { title: ['Losses', 'हानियाँ'], body: [Income.Loss, lines] }),
    },
  });
  expect(placesOf(form).pages.Income_Temp_Loss).toEqual(['losses', 'income']);
});

test('a check that names the field of another page leads there', () => {
  const lines = checks({
    Income_Temp_Loss: fails(greater(Income.Total, 0), ['Too much.', 'बहुत अधिक।'], { at: [Income.Trade] }),
  });
  const form = formOf([lines], {
    'a/fields.ts': { Income, Sale, lines },
    'a/trade.ts': { default: page('a/trade', { title: ['Trade', 'व्यापार'], body: [Income.Trade] }) },
  });
  expect(placesOf(form).cures).toEqual({ Income_Temp_Loss: 'Income_Trade' });
  expect(pageData(form.pages[0], form).body[0]).toMatchObject({
    // No field of this page is marked as invalid.
    at: [],
    cure: { page: 'trade', key: 'Income_Trade' },
  });
});

test('what does not fit is told at once, with its place and the mending', () => {
  const sales = rowsInEditor(['Sales', 'विक्रय'], Sale, { elements: [Sale.Kind] });
  const form = formOf([section('Income', 'आय', Income.Total), sales], {
    'a/rules.ts': {
      default: rules(
        compute(Income.Total, formula`${Income.Trade} + ${Sale.Gain}`),
        compute(Income.Trade, sum(Sale.Gain, equal(Sale.Kind, 'B'))),
        compute(Income.House, total(Income.Rent, Income.Owner)),
        required(Income.Loss),
        required(Sale.Gain),
      ),
    },
  });
  const checked = () => checkForm(form);
  expect(checked).toThrow(/a\/rules.ts: Income.Total reads Sale.Gain outside its row; use sum/);
  expect(checked).toThrow(/a\/rules.ts: Income.Trade compares Sale.Kind with "B", which it does not offer/);
  expect(checked).toThrow(/a\/rules.ts: Income.House adds Income.Owner, which is no amount/);
  expect(checked).toThrow(/a\/rules.ts: Income.Loss is required, but stands on no page/);
  expect(checked).toThrow(/a\/rules.ts: Sale.Gain is required, but stands on no page/);
  expect(checked).toThrow(/a\/fields.ts: Sale.Gain is filed, but nobody can fill it in/);
  expect(checked).toThrow(/a\/fields.ts: Income.Rent is filed, but stands nowhere in the printed return/);
});

type Named = Record<string, typeof Income.Rent>;
test('an entity refuses a mistyped name where it stands', () => {
  expect(() => rowsInList(['Sales', 'विक्रय'], Sale, { columns: [(Sale as unknown as Named).Gian] })).toThrow(
    /^form\/.*: Sale has no Gian/,
  );
});

const mistyped = (limits as unknown as Named).giftz;
test.each<[string, () => unknown]>([
  ['formula', () => formula`${Income.Trade} - ${mistyped}`],
  ['condition', () => greater(mistyped, 0)],
  ['question for an answer', () => isFilled(mistyped)],
  ['rule', () => required(mistyped)],
  ['check', () => check(Income.Rent, { brokenwhen: mistyped, says: ['', ''] } as never)],
  ['text', () => en(mistyped as never)],
  ['line', () => line('1', mistyped)],
  ['page', () => section('Income', 'आय', mistyped)],
])('a %s refuses a mistyped name where it stands', (_word, declare) =>
  expect(declare).toThrow(/^form\/.*: a name that is used here does not exist/),
);

test('a number is compared with no text', () =>
  expect(() => equal(Income.Trade, 'BROKEN')).toThrow(/Income.Trade holds a number, and "BROKEN" is none/));

const Lost = entity('Lost', false, { Flag: tick('Tick', 'निशान'), Amt: amount('Amount', 'राशि') });
const twins: OptionList = {
  name: 'twins',
  options: [
    ['A', 'Land', 'भूमि'],
    ['A', 'House', 'गृह'],
  ],
};
const Twins = entity('Twins', false, { Kind: choice('Kind', 'प्रकार', twins) });
const blank = (id: string, body: Parameters<typeof page>[1]['body'] = []) =>
  page(id, { title: ['Blank', 'रिक्त'], body });
const contents = (...chapters: ReturnType<typeof chapter>[]) => ({
  'contents.ts': {
    contents: [chapter('Income', 'आय', { pages: ['income'] }), ...chapters],
    inShort: [],
    entrances: [],
  },
});

test.each<[string, FormModules, RegExp]>([
  [
    'a mistyped page of the contents',
    contents(chapter('Sales', 'विक्रय', { pages: ['slaes'] })),
    /^form\/contents.ts: "slaes" is no page; .*$/,
  ],
  [
    'a page to which nothing leads',
    { 'a/lost.ts': { default: blank('a/lost') } },
    /^form\/a\/lost.ts: nothing leads to lost; .*$/,
  ],
  [
    'a code that two options share',
    {
      ...contents(chapter('Lost', 'खोया', { pages: ['lost'] })),
      'a/lost.ts': { default: blank('a/lost', [Twins]), Twins },
    },
    /^form\/a\/lost.ts: two options of the list twins have the code "A"; .*$/,
  ],
  [
    'an entity without export',
    {
      ...contents(chapter('Lost', 'खोया', { pages: ['lost'] })),
      'a/lost.ts': { default: blank('a/lost', [Lost.Amt]) },
    },
    /^form\/a\/lost.ts: the entity of Lost.Amt is not exported; .*$/,
  ],
])('%s is told alone, with its file', (_what, modules, message) => {
  const form = formOf([Income.Rent], modules);
  expect(() => checkForm(form)).toThrow(message);
});

test('dates that still are those of the year before are told', () => {
  const form = formOf([Income.Rent]);
  checkYear(form, ASSESSMENT_YEAR + 1);
  expect(() => form.misfits.throwAny()).toThrow(
    /^law\/year.ts: auditReports is .*\n.*audited is .*\n.*costInflation/s,
  );
});

test('rules that nobody exports are told', () => {
  const form = formOf([Income.Rent]);
  rules(required(Income.Rent));
  expect(() => checkForm(form)).toThrow('these rules are not exported');
});

test('a schedule that nobody can tick is told', () => {
  const sales = chapter('Sales', 'विक्रय', { pages: ['income'], flag: Lost.Flag.key, entities: [Sale] });
  const form = formOf([Income.Rent], { ...contents(sales), 'a/lost-fields.ts': { Lost } });
  expect(() => checkForm(form)).toThrow(/form\/contents.ts: nobody can tick "Sales"; name Lost_Flag/);
});

test('what several pages of a chapter hold is printed once', () => {
  const rows = () => rowsInList(['Sales', 'विक्रय'], Sale);
  const income = statement('Income', 'आय', line('1', Income.House, line('a', Income.Rent)));
  const form = formOf([income, rows(), section('More', 'और', links({ page: 'twin' }))], {
    'a/twin.ts': {
      default: page('a/twin', { title: ['Twin', 'जोड़ी'], body: [income, rows(), Income.Loss] }),
    },
  });
  const [{ items }] = previewOutline(form).parts;
  expect(items).toMatchObject([
    { items: [{ kind: 'group', items: [{ kind: 'statement' }] }, { kind: 'table' }] },
    { label: ['Twin', 'जोड़ी'], items: [{ kind: 'field' }] },
  ]);
});

test('words for rows read each row by itself', () => {
  expect(sum(Sale.Gain, equal(Sale.Kind, 'A')).formula).toBe(
    'sumOfRows(@{Sale}, (row) => (row["Sale_Kind"]=="A") ? KeltoUtills.getNumber(row["Sale_Gain"]) : 0)',
  );
  expect(anyRow(Sale, greater(Sale.Gain, Income.Loss)).formula).toBe(
    '@{Sale}.some((row) => (KeltoUtills.getNumber(row["Sale_Gain"])>@{Income.Loss}))',
  );
});
