/*
 * Compares the yearly figures of the law with the assessment year and adds a message to the form's
 * misfits for each mismatch, without stopping at the first.
 */
import {
  ASSESSMENT_YEAR,
  costInflation,
  days,
  dueDates,
  firstIndexedYear,
  rates,
  yearSpan,
} from '../../law/year';
import { readStoredDate } from '../../engine/date-reader';
import type { Form } from './form';

const { auditReports, auditReportsUs92E } = days;

/** Reports values that have to be set by hand each year, and still belong to another year. This stops the build. */
export function checkYear({ misfits }: Form, year: number = ASSESSMENT_YEAR) {
  // Dates are compared as text, which works because year, month and day stand in that order. For
  // 2025 the range is 2025-04-01 to 2026-03-31, both included.
  for (const [name, day] of Object.entries({ auditReports, auditReportsUs92E, ...dueDates }))
    if (!readStoredDate(day) || day < `${year}-04-01` || day > `${year + 1}-03-31`)
      misfits.add(
        `law/year.ts: ${name} is ${day}, which is no day in the assessment year ${yearSpan(year)}; enter the date that holds for it.`,
      );
  // The list has one entry a year, so 3 entries from 2001 end with 2003.
  const lastIndex = firstIndexedYear + costInflation.length - 1;
  if (lastIndex !== year - 1)
    misfits.add(
      `law/year.ts: costInflation ends with ${yearSpan(lastIndex)}; it must end with the previous year, ${yearSpan(year - 1)}.`,
    );
  // The first step has no predecessor, and a comparison with undefined is false, so it passes.
  // Equal limits are reported too.
  for (const [name, steps] of Object.entries({ slabs: rates.slabs, ...rates.surcharge }))
    if (steps.some(({ above }, i) => above <= steps[i - 1]?.above))
      misfits.add(`law/year.ts: the steps of ${name} don't rise; put them in the order of their limits.`);
}
