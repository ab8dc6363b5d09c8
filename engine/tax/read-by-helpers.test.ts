/*
 * Runs each helper listed in `READ_BY_HELPERS` on a return that records which keys are looked up,
 * and compares these with the listed keys. A second test feeds `checkHelpers` a small set of
 * fields whose formulas call two such helpers, and expects one message for each.
 */
import { expect, test, vi } from 'vitest';
import type { FormData } from '../context';
import { createTaxHelpers } from '../helpers';
import { checkHelpers } from '../lint-helpers';
import { record } from '../rules/fixture';
import { returnOf } from '../test-return';
import { READ_BY_HELPERS } from './read-by-helpers';

vi.spyOn(console, 'log').mockImplementation(() => {});

test('what a helper reads of the return by itself is known, so that its formulas follow', () => {
  const TABLES = [
    'TaxPayment',
    'DepositofTaxAccIncDtls',
    'AuditDetails',
    'PropertyDetails',
    'SplCodeRateTax',
    'NRIDTAADtlsSchOS',
  ];
  // Keys that match are dropped from what was read, so a list in `READ_BY_HELPERS` that names one
  // of them fails the test.
  const CONSTANTS = /^(itrType$|ITR_|LiabilityIntrest_)/;
  const AMOUNTS = [100000, 0, 0, 0, 0, 0, 0, 0];
  // Helpers that can't take plain amounts; the interest functions, for instance, map over
  // `payments`. The empty list for `dueDateOfReturn` still replaces `AMOUNTS`, so it is called
  // without arguments.
  const OTHER_ARGUMENTS: Record<string, unknown[]> = {
    interest234A: [{ payments: [] }],
    interest234B: [{ payments: [] }],
    settledCharges: [{ payments: [] }],
    ITR5And6calcAdvanceTax: [[]],
    dueDateOfReturn: [],
    setTaxPaymentsForAllItrs: ['itr7'],
  };
  const readBy = (name: string) => {
    const read = new Set<string>();
    // One run sees only the branches that its section leads to, so the keys of all three runs are
    // united.
    for (const section of [11, 17, 21]) {
      const formData = new Proxy<FormData>(
        {
          itrType: 'itr7',
          ReturnFileSec_IncomeTaxSec: section,
          AssetOutsideIndiaFlg: 'Y',
          PartnerInFirmFlg: 'Y',
        },
        {
          get: (data, key) => (read.add(String(key)), data[String(key)]),
          // Writes straight to the target. Without this trap a write would pass through
          // `getOwnPropertyDescriptor` below and count as a read.
          set: (data, key, value) => Reflect.set(data, key, value),
          getOwnPropertyDescriptor: (data, key) => (
            read.add(String(key)),
            Reflect.getOwnPropertyDescriptor(data, key)
          ),
        },
      );
      const helpers = createTaxHelpers(returnOf(formData, { today: '2024-12-20' }));
      const helper = helpers[name as 'inti'] as (...given: unknown[]) => unknown;
      helper(...(OTHER_ARGUMENTS[name] ?? AMOUNTS));
    }
    return [...read].filter((key) => !CONSTANTS.test(key)).sort();
  };
  for (const [name, keys] of READ_BY_HELPERS) {
    // A table is read as a whole under its own name, so its listed columns shrink to that name,
    // and the `Set` then removes the repeats.
    const known = keys.map((key) => TABLES.find((table) => key.startsWith(`${table}_`)) ?? key);
    expect(readBy(name), name).toEqual([...new Set(known)].sort());
  }
});

test('a helper that reads more, or what no field is, is found wherever a formula calls it', () => {
  const metadata = {
    ...record('FilingStatus.ResidentialStatus', 'string'),
    ...record('FilingStatus.OrigRetFiledDate', 'date'),
    ...record('verification.Date', 'date'),
    ...record('E.Abroad', 'string', {
      formula: '@{E.Rate} > 9 ? KeltoUtills.getNumber(KeltoUtills.getResidentialStatus()) : 0',
    }),
    ...record('E.Rate', 'number', { formula: 'KeltoUtills.additionalTaxRate()' }),
  };
  expect(checkHelpers(metadata, { itrType: 'itr7', ITR_Form_Ass_Year: '2024' })).toEqual([
    {
      key: 'engine/tax/read-by-helpers.ts',
      message: expect.stringMatching(
        /^additionalTaxRate reads ReturnFileSec_IncomeTaxSec, which is no field/,
      ),
    },
    {
      key: 'engine/tax/read-by-helpers.ts',
      message: expect.stringMatching(/^getResidentialStatus reads FilingStatus_ResidentialStatus by itself/),
    },
  ]);
});
