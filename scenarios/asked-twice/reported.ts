import { fieldAt } from '../../engine/check/error-records';
import type { Row } from '../../engine/context';
import { SAID_RIGHT, saidRightIn } from '../../engine/said-right';
import { check, info, prepare, stateOn } from '../prepare';
import type { Answers, Scenario } from '../scenario';

/** Whether the check of a sample return speaks of a field: with the answers that part, and with those that agree. */
export const isReported = ({ answers, today }: Scenario, about: string, ...changed: Answers[]) =>
  changed.map((each) => {
    const { errors, warnings } = prepare({ ...answers, ...each }, stateOn(today));
    return [...errors, ...warnings].includes(about);
  });

/** These answers, once the user of the sample return has called right what its check then asks about a field. */
export function withWarningConfirmed({ answers, today }: Scenario, about: string, changed: Answers): Answers {
  const state = stateOn(today);
  const right: Row = structuredClone({ ...answers, ...changed });
  for (const { ErrorValidations_ErrField, said } of check(prepare(right, state).formData, state).warnings) {
    const { key, rows } = fieldAt(info.metadata, ErrorValidations_ErrField);
    if (key !== about) continue;
    const record = rows.reduce((holder, { table, index }) => (holder[table] as Row[])[index], right);
    record[SAID_RIGHT] = [...saidRightIn(record), said!.print];
  }
  return right;
}
