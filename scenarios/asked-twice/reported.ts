import { fieldAt } from '../../engine/check/error-records';
import type { Row } from '../../engine/context';
import { SAID_RIGHT, saidRightIn } from '../../engine/said-right';
import { check, info, prepare, stateOn } from '../prepare';
import type { Answers, Scenario } from '../scenario';

/**
 * Whether the check of a sample return reports an error or warning at a field, for each of the given changes to the
 * answers.
 */
export const isReported = ({ answers, today }: Scenario, about: string, ...changed: Answers[]) =>
  changed.map((each) => {
    const { errors, warnings } = prepare({ ...answers, ...each }, stateOn(today));
    return [...errors, ...warnings].includes(about);
  });

/** The changed answers, with the warnings at a field marked as right, as if the user had confirmed them. */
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
