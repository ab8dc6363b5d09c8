import { fieldAt } from '../../../engine/check/error-records';
import type { Row } from '../../../engine/context';
import { rulesOf } from '../../../engine/rules/state';
import { SAID_RIGHT, saidRightIn, type Said } from '../../../engine/said-right';
import { recordAt, write, type Place } from './place';
import { lookUp, state, type ErrorRecord } from './return-state';

/** A warning, and the row that it stands in. */
export interface SaidWarning extends Said {
  place?: Place;
}

/** Notes in the working copy that a warning is right as it stands. */
export const callRight = ({ print, place }: SaidWarning) =>
  write({ [SAID_RIGHT]: [...saidRightIn(recordAt(lookUp, place)), print] }, place);

/** Notes in the return that some warnings are right as they stand, or that they are to be told again. */
export function callAllRight(warnings: ErrorRecord[], isRight: boolean) {
  const { _fci } = rulesOf(state.formData);
  const own = new Set<unknown>();
  /** Lists and rows on the way are replaced, each once: who holds the old ones keeps them. */
  const replaced = (holder: Row, key: string | number) => {
    const held = holder[key] as Row | unknown[];
    if (!own.has(held)) own.add((holder[key] = Array.isArray(held) ? [...held] : { ...held }));
    return holder[key] as Row;
  };
  for (const { ErrorValidations_ErrField: field, said } of warnings) {
    const { rows } = fieldAt(_fci, field);
    const record = rows.reduce(
      (record, { table, index }) => replaced(replaced(record, table), index),
      state.formData,
    );
    const others = saidRightIn(record).filter((print) => print !== said?.print);
    record[SAID_RIGHT] = isRight && said ? [...others, said.print] : others;
  }
}
