// @vitest-environment happy-dom
import { readFileSync } from 'node:fs';
import { describe, expect, it } from 'vitest';
import type { Row } from '../../../engine/context';
import type { RuleMetadata } from '../../../engine/rule-data';
import type { FieldData } from '../../../form/define';
import { loadOptions } from '../../brenn-core/return/options';
import { answerRequests } from '../../brenn-core/test-requests';
import { readCells } from '../../return-page/table-files/csv';
import { namesOfNotTaken } from './prefill-summary';
import { draftOf, partsLeftOut } from './draft';
import { formDataOf, type PrefillMapping, readPrefill, removeDuplicateBanks } from './prefill';
import { type Json, readJson } from './read-json';

/**
 * The path is relative, so the tests must run from the directory that contains `scenarios`.
 */
const sample = (name: string) => readFileSync(`scenarios/imports/${name}.json`, 'utf8');

/**
 * The second list of banks needs no entry in the template: `placesOf` repeats the places of
 * `banks[0]` for it, and `mergeBanks` moves its rows into the first list before the template is
 * applied.
 */
const mapping: PrefillMapping = {
  identity: { form: 'formName', year: 'assessmentYear', pan: 'personalInfo.pan' },
  banks: ['bankDetails.accounts', 'bankDetails.refundAccounts'],
  answers: {},
  codes: {},
  mappingTemplate: {
    'AssesseeName_SurNameOrOrgName$$(string||)$$': 'personalInfo.name',
    'Bank[Bank_No$$(string||)$$]': 'bankDetails.accounts[bankAccountNo]',
  },
};
const asked = { pan: 'AAATS1234F', assessmentYear: '2024' };

describe('a file of pre-filled data', () => {
  // Parses the sample anew for each call, so a change cannot reach another test. Writing it out
  // and reading it with `readJson` treats it like a chosen file, and drops members that were set
  // to undefined, on which the case “no form” relies.
  const read = (
    change: (file: { personalInfo: { name: unknown } } & Record<string, unknown>) => void = () => {},
  ) => {
    const file = JSON.parse(sample('prefill-trust'));
    change(file);
    return formDataOf(readJson(JSON.stringify(file)), mapping, asked);
  };

  // The year in the result is the one asked for, not the text of the file, and the one PAN of the
  // file fills both PAN fields.
  it('fills the fields of its table, with every bank account once', () => {
    expect(read((file) => (file.assessmentYear = 'AY 2024-25'))).toEqual({
      AssesseeName_SurNameOrOrgName: 'Shanti Education Trust',
      Bank: [{ Bank_No: '30012345678' }, { Bank_No: '110022334455' }],
      OrgFirmInfo_PAN: 'AAATS1234F',
      PersonalInfo_PAN: 'AAATS1234F',
      ITR_Form_Ass_Year: '2024',
    });
  });

  // `Object.assign` replaces whole members at the top, so `personalInfo: {}` removes the name as
  // well as the PAN. The messages keep their placeholders, because the values are filled in only
  // when the message is shown.
  it.each([
    ['another PAN', { personalInfo: { pan: 'AAATX9999X' } }, 'These are the data of {pan}, not of {wanted}.'],
    ['no PAN', { personalInfo: {} }, 'These data hold no valid PAN.'],
    [
      'another year',
      { assessmentYear: '2023-24' },
      'These data are of the assessment year {year}, not of {wanted}.',
    ],
    ['another form', { formName: 'ITR-5' }, 'These data are of the form {form}, not of ITR-7.'],
    ['no form', { formName: undefined }, 'This is not the data of a return in form ITR-7.'],
    ['a return in it', { ITRForm7: {} }, 'This file holds a return, not pre-filled data.'],
  ])('is refused with %s', (_case, change, text) => {
    expect(() => read((file) => Object.assign(file, change))).toThrow(text);
  });

  it('is read strictly, and tells what is left to the user', () => {
    const challans = {
      'TaxPayment[Date$$(date||)$$,Amount$$(integer||)$$]': 'form26as.taxPayments[dateOfDeposit,amount]',
    };
    const strict = { ...mapping, mappingTemplate: { ...mapping.mappingTemplate, ...challans } };
    // Empties the bank details of the sample and ignores what is left of `personalInfo`, so that
    // the names come from `content` alone. They are sorted because their order otherwise follows
    // the order of members in the file.
    const taken = (content: Json) => {
      const file = { ...JSON.parse(sample('prefill-trust')), bankDetails: {}, ...content };
      const { left } = readPrefill(file, strict);
      return [
        formDataOf(file, strict, asked).TaxPayment,
        namesOfNotTaken(left.filter(({ place }) => !/^personalInfo/.test(place))).sort(),
      ];
    };
    // The tax is rounded to whole rupees because its directive says integer: 145000.60 becomes
    // 145001.
    const row = { dateOfDeposit: '14/09/2023', amount: '1,45,000.60' };
    const read = { Date: '2023-09-14', Amount: 145001 };
    expect(taken({ form26as: { taxPayments: [row] } })).toEqual([[read], []]);
    // A single object where a list belongs is not taken as one row. Its place has no “[]” and so
    // matches nothing in the mapping, and it is told by name without a text.
    expect(taken({ form26as: { taxPayments: row } })).toEqual([undefined, ['details of taxes paid']]);
    // Values that are refused in a known place are told with their text, such as “(500)”; unknown
    // places such as `fee` only by name. Both rows stay, even the second, which has lost all its
    // values. The empty `tcs` is not told, and the two faults in the bank details give one name.
    expect(
      taken({
        form26as: {
          tds: [{ tan: 'PNES12345B' }],
          tcs: [],
          taxPayments: [
            { ...row, amount: '(500)', fee: 5 },
            { dateOfDeposit: '31/02/2024', amount: '1.45.000' },
          ],
        },
        insights: { rent: 5 },
        incDeductionsOthIncCPC: { othSrcOthAmount: 1450 },
        bankDetails: {
          accounts: { bankAccountNo: '1' },
          refundAccounts: [{ bankAccountNo: '2', branch: 'x' }],
        },
      }),
    ).toEqual([
      [{ Date: '2023-09-14' }, {}],
      [
        'details of taxes paid “(500)”',
        'details of taxes paid',
        'details of tax deducted at source',
        'details of taxes paid “31/02/2024”',
        'details of taxes paid “1.45.000”',
        'interest on income-tax refunds',
        'details of bank accounts',
        'other data',
      ].sort(),
    ]);
  });

  it('is not guessed at: amounts, codes and letters that mean nothing are told', () => {
    // The key has the form that `placesOf` builds, with “[]” for any row. The allowed answers are
    // copied to `refundAccounts` too, which is where this test puts its rows.
    const accounts = 'bankDetails.accounts[].accountType';
    const strict = {
      ...mapping,
      answers: { [accounts]: { kind: 'yesNo' as const } },
      mappingTemplate: {
        'Name$$(string||)$$': 'personalInfo.name',
        'TaxPayment[Amount$$(integer||)$$]': 'form26as.taxPayments[amount]',
        'Bank[Type$$(string||)$$]': 'bankDetails.accounts[accountType]',
      },
    };
    // Only the first four are amounts: 1.5e4 gives 15000, 1e-15 rounds to 0, “1,25,000.50” gives
    // 125001 and “₹ 500” gives 500. The others must be told rather than turned into some number.
    const amounts = [1.5e4, 1e-15, '1,25,000.50', '₹ 500', '45.000,00', '0x10', '1e5', -5, 1e300, true, '-'];
    const { known, left } = readPrefill(
      {
        personalInfo: { name: '??? ?????' },
        form26as: { taxPayments: amounts.map((amount) => ({ amount })) },
        bankDetails: { refundAccounts: ['Y', 'N', 'ZZ', 'y'].map((accountType) => ({ accountType })) },
      },
      strict,
    );
    const { taxPayments } = known.form26as as { taxPayments: Row[] };
    // `??` drops only the rows without an amount; with `||` the valid 0 would be lost too.
    expect(taxPayments.flatMap(({ amount }) => amount ?? [])).toEqual([15000, 0, 125001, 500]);
    expect((known.bankDetails as { refundAccounts: Row[] }).refundAccounts).toEqual([
      { accountType: 'Y' },
      { accountType: 'N' },
      {},
      {},
    ]);
    // The order is that in which the members are read: name, amounts, then account types. The
    // texts come from `String`, so the number 1e300 is told as “1e+300”.
    const told = ['??? ?????', '45.000,00', '0x10', '1e5', '-5', '1e+300', 'true', '-', 'ZZ', 'y'];
    expect(left.map(({ text }) => text)).toEqual(told);
  });

  it('is refused with a text that no field takes', () => {
    expect(() => read((file) => (file.personalInfo.name = 'अ '.repeat(10_000)))).toThrow('too long');
  });

  // `String` would throw on an object whose `toString` is not a function. `readValue` and the list
  // of what is left therefore look for an object before they convert a value.
  it('brings no object where a text belongs', () => {
    expect(read((file) => (file.personalInfo.name = { toString: 'x' }))).not.toHaveProperty(
      'AssesseeName_SurNameOrOrgName',
    );
  });
});

// The undefined text is what `jsonImport` passes on when the browser cannot read the file. A list
// is valid JSON, but has no named members from which data could be taken.
it.each([
  ['unread', undefined, 'could not be read'],
  ['cut', '{"formName": "ITR', 'damaged'],
  ['a page', '<html></html>', 'damaged'],
  ['a list', '[1]', 'no data'],
  ['nothing', '{}', 'no data'],
])('a file that is %s is of no use', (_case, text, message) => {
  expect(() => readJson(text)).toThrow(message);
});

// A number above 2^53 loses digits: 123456789012345678 would become 123456789012345680. Such
// digits must become text before they are parsed, but not inside a text, even after an escaped
// quotation mark. Small numbers such as -1.5e3 stay numbers.
it('keeps the digits of account numbers that are written as numbers', () => {
  const content = readJson(
    '{"account": 123456789012345678, "text": "1\\"9007199254740993", "amount": -1.5e3}',
  );
  expect(content).toEqual({ account: '123456789012345678', text: '1"9007199254740993', amount: -1500 });
});

it('takes no member that would change the nature of an object', () => {
  const content = readJson('{"a": {"__proto__": {"admin": true}, "constructor": 1, "b": 2}}');
  expect(Object.entries(content.a as object)).toEqual([['b', 2]]);
});

describe('a draft begun elsewhere', () => {
  // The key with “@” belongs to a field that the form data call `Challan_Bank`; its `key` and
  // `parent` tell the name and the table.
  const metadata = {
    OrgFirmInfo_PAN: {},
    ITR_Form_Ass_Year: {},
    TaxPayment_Amt: { parent: ['TaxPayment'], type: 'integer' },
    TaxPayment_Share: { parent: ['TaxPayment'], type: 'number', decimals: 2 },
    TaxPayment_Date: { parent: ['TaxPayment'], type: 'date' },
    TaxPayment_Own: { parent: ['TaxPayment'], type: 'string', answers: { kind: 'yesNo' }, fieldName: 'Own' },
    'Challan_Bank@TaxPayment': { key: 'Challan_Bank', parent: ['TaxPayment'], type: 'string' },
  } as unknown as RuleMetadata;
  // Only the amount has a place in the return JSON. The other columns of the table can come only
  // from form data.
  const template = {
    OrgFirmInfo_PAN: 'ITRForm7.PartAGen1.OrgFirmInfo.PAN',
    ITR_Form_Ass_Year: 'ITRForm7.AssessmentYear',
    'TaxPayment[TaxPayment_Amt]': 'ITRForm7.ScheduleIT.TaxPayment[Amt]',
  };
  const form = { template, metadata, schedules: { taxFlag: ['TaxPayment'], otherFlag: ['ScheduleHP'] } };
  const whole = (pan: string, amount: number) => ({
    itrType: 'itr7',
    ITR_Form_Ass_Year: '2024',
    OrgFirmInfo_PAN: pan,
    PersonalInfo_PAN: pan,
    TaxPayment: [{ TaxPayment_Amt: amount }],
  });

  // The tick `taxFlag` is derived from the rows of its table, while `otherFlag` stays absent
  // because its table is. Form data get no such tick, as the test of form data below shows.
  it('may be a return JSON, which has the schedules that were ticked', () => {
    expect(draftOf(readJson(sample('draft-trust')), form, '2024')).toEqual({
      ...whole('AAAAN4321K', 30000),
      taxFlag: true,
    });
  });

  // Schedule OS has no place in the template and holds 500, so it is named. The schedule that
  // holds only a zero is not, since nothing is lost with it.
  it('tells which parts of a return JSON it could not take whole', () => {
    const content = readJson(sample('draft-trust'));
    const parts = content.ITRForm7 as Json;
    Object.assign(parts, {
      ScheduleOS: { Interest: 500, Dividend: 0 },
      ScheduleHP: [{ Rent: 0 }],
      Form: { No: 7 },
    });
    // Reduces this part to the PAN, which the template knows, so that it counts as taken whole.
    Object.assign(parts, { PartAGen1: { OrgFirmInfo: { PAN: 'AAAAN4321K' } } });
    expect(partsLeftOut(content, draftOf(content, form, '2024'), template)).toEqual([
      'Schedule IT',
      'Schedule OS',
    ]);
  });

  // The PAN is put in capitals, 16.6667 is rounded to the two decimals of its field, and the code
  // 21 becomes text. Unknown members and the row that is no object are dropped without an error.
  it('may be form data, of which only what the return knows is taken, codes as text', () => {
    const content = {
      ...whole('aaatn4321k', 5),
      previewPagesOnLoadCallbackKelto20: 'close',
      TaxPayment: [{ TaxPayment_Amt: 5, TaxPayment_Share: 16.6667, Challan_Bank: 21, other: 1 }, 'text'],
    };
    expect(draftOf(content, form, '2024')).toEqual({
      ...whole('AAATN4321K', 5),
      TaxPayment: [{ TaxPayment_Amt: 5, TaxPayment_Share: 16.67, Challan_Bank: '21' }],
    });
  });

  // Unlike pre-filled data, a draft may hold negative amounts. Both kinds of file must give the
  // same numbers, and an amount that is null must not become 0.
  it('holds its amounts as numbers, in whole rupees where the return has no paise', () => {
    const amounts = ['1,25,000.50', '-500', null];
    const content: Json & { TaxPayment: Row[] } = {
      ...whole('AAATN4321K', 0),
      TaxPayment: amounts.map((TaxPayment_Amt) => ({ TaxPayment_Amt })),
    };
    const returnJson = {
      ITRForm7: {
        AssessmentYear: '2024',
        PartAGen1: { OrgFirmInfo: { PAN: 'AAATN4321K' } },
        ScheduleIT: { TaxPayment: amounts.map((Amt) => ({ Amt })) },
      },
    };
    for (const file of [content, returnJson]) {
      const read = draftOf(file, form, '2024').TaxPayment as Row[];
      expect(read.map((row) => row.TaxPayment_Amt ?? null)).toEqual([125001, -500, null]);
    }
    // A wrong amount refuses the whole draft instead of being left out. The same content was read
    // without error above, so the error can come only from the row changed here.
    for (const amount of ['ten', '45.000,00', '45000,00', '0x10', 1e300]) {
      content.TaxPayment[1].TaxPayment_Amt = amount;
      expect(() => draftOf(content, form, '2024')).toThrow('where an amount belongs');
    }
  });

  // Null stays null and does not become false, so a question without an answer differs from one
  // that was denied. Any other unknown value is refused.
  it('holds its ticks as such: they are not counted otherwise', () => {
    const ticked = (taxFlag: unknown) =>
      draftOf(
        { ...whole('AAATN4321K', 0), taxFlag },
        { ...form, metadata: { ...metadata, taxFlag: { type: 'boolean' } } as unknown as RuleMetadata },
        '2024',
      ).taxFlag;
    expect([true, 'true', 1, '1', 'Y'].map(ticked)).toEqual(Array(5).fill(true));
    expect([false, 'FALSE', 0, 'N', null].map(ticked)).toEqual([false, false, false, false, null]);
    expect(() => ticked('x')).toThrow('no such answer');
  });

  // 31 February must not roll over into March. The second date is the last day that a JavaScript
  // `Date` can hold, so being a valid `Date` is not enough.
  it('holds its dates as days that there are', () => {
    const content = (TaxPayment_Date: string) => ({
      ...whole('AAATN4321K', 0),
      TaxPayment: [{ TaxPayment_Date }],
    });
    expect(draftOf(content('14/09/2023'), form, '2024')).toMatchObject(content('2023-09-14'));
    for (const date of ['2024-02-31', '+275760-09-13'])
      expect(() => draftOf(content(date), form, '2024')).toThrow('where a date belongs');
  });

  // “Select”, an empty text and null count as no answer yet and are kept. False becomes “N”, but 1
  // is refused here, although it counts as a tick in a boolean field.
  it('is refused with an answer that its question does not have', () => {
    const content = (TaxPayment_Own: unknown) => ({
      ...whole('AAATN4321K', 0),
      TaxPayment: [{ TaxPayment_Own }],
    });
    for (const answer of ['Y', 'Select', '', null])
      expect(draftOf(content(answer), form, '2024')).toMatchObject(content(answer));
    expect(draftOf(content(false), form, '2024')).toMatchObject(content('N'));
    for (const answer of ['ZZ', 1])
      expect(() => draftOf(content(answer), form, '2024')).toThrow('no such answer');
  });

  it('is refused without a PAN or for another form', () => {
    expect(() => draftOf({ itrType: 'itr5' }, form, '2024')).toThrow('of the form');
    expect(() => draftOf(readJson(sample('prefill-trust')), form, '2024')).toThrow('holds pre-filled data');
    // Form and year are right here, so that only the missing PAN can be the reason.
    expect(() => draftOf({ ITRForm7: { AssessmentYear: '2024' } }, form, '2024')).toThrow('PAN');
  });
});

// Pre-filled data, drafts and imported tables are read by different functions, which must agree: 9
// becomes “09”, the code in the list of options.
it('a code of a list is known without the zeros in front that a number loses, whatever file brings it', async () => {
  // The answers must be in place before `loadOptions` asks for the lists; without the list, 9
  // could not be matched to a code.
  answerRequests(({ address }) =>
    address.includes('options') ? { states: [['09', 'Delhi', 'दिल्ली']] } : [],
  );
  await loadOptions();
  const answers = { kind: 'choice', options: 'states' } as const;
  const prefill = { ...mapping, answers: { state: answers }, mappingTemplate: { State: 'state' } };
  const metadata = { ITR_Form_Ass_Year: {}, OrgFirmInfo_PAN: {}, State: { type: 'string', answers } };
  const draft = { itrType: 'itr7', ITR_Form_Ass_Year: '2024', OrgFirmInfo_PAN: asked.pan };
  const form = { template: {}, metadata: metadata as unknown as RuleMetadata, schedules: {} };
  const column = { ...answers, key: 'State', label: 'State' } as FieldData;
  expect(readPrefill({ state: 9 }, prefill).known).toEqual({ state: '09' });
  expect(draftOf({ ...draft, State: 9 }, form, '2024').State).toBe('09');
  expect(readCells([{ State: '9' }], [column], [1]).rows).toEqual([{ State: '09' }]);
});

// The first row with a number stays, so `c` goes and `a` remains. The number 111 is not the text
// “111”, because a `Set` compares without conversion. A single row may stand in place of a list,
// and rows without a number count as equal, so only the first of them is kept.
it('joins lists of bank accounts by the exact account number', () => {
  const [a, b, c, d] = ['111', '222', '111', '333'].map((bankAccountNo, i) => ({ bankAccountNo, i }));
  const number = { bankAccountNo: 111 };
  expect(removeDuplicateBanks([[a, b], [c, d], number])).toEqual([a, b, d, number]);
  expect(removeDuplicateBanks()).toEqual([]);
  expect(removeDuplicateBanks([[{ i: 1 }, { i: 2 }]])).toEqual([{ i: 1 }]);
});
