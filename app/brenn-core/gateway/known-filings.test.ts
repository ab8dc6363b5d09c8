// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { acknowledgementNumber, filingText } from './known-filings';
import { newFiling } from './records';

afterEach(() => void vi.useRealTimers());

// The days lie on both sides of the limit: 20 October plus 30 days is 19 November. Whole days are
// compared, so a return filed at 10:00 is still in time at 18:00 on the last day.
test.each([
  ['2024-11-19', '', 'It is still to be verified, by 19-Nov-2024.'],
  ['2024-11-20', '', 'it was not verified by 19-Nov-2024. Verify it now'],
  ['2024-11-20', 'itrv', 'it was not verified by 19-Nov-2024. Verify it now'],
] as const)(
  'on %s a return that was filed on 20 October and never verified (%s): %s',
  (day, verification, text) => {
    vi.useFakeTimers({ now: new Date('2024-10-20T10:00') });
    const filing = { ...newFiling('1', 'AAATS1234F', 'x', {}), verification };
    vi.setSystemTime(new Date(`${day}T18:00`));
    expect(filingText(filing, true)).toContain(text);
  },
);

test('an acknowledgement number has fifteen digits, with or without blanks around them', () => {
  const number = '100000000000001';
  expect([number, Number(number), ` ${number}\n`].map(acknowledgementNumber)).toEqual(Array(3).fill(number));
  // The array would turn into the same fifteen digits as a text, so only the check of the type
  // rejects it.
  for (const other of [false, {}, [number], ' ', `<b>${number}</b>`, '1'.repeat(5000), `${number} 2`])
    expect(acknowledgementNumber(other)).toBe('');
});
