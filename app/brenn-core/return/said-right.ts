import { fieldAt } from '../../../engine/check/error-records';
import type { Row } from '../../../engine/context';
import { rulesOf } from '../../../engine/rules/state';
import { SAID_RIGHT, saidRightIn, type WarningStatus } from '../../../engine/said-right';
import { recordAt, write, type Place } from './place';
import { lookUp, state, type ErrorRecord } from './return-state';

/** A warning that the user can confirm as correct, with the row in which it occurs. */
export interface PlacedWarning extends WarningStatus {
  place?: Place;
}

/** Stores in the working copy that the user has confirmed a warning as correct. */
export const confirmWarning = ({ print, place }: PlacedWarning) =>
  write({ [SAID_RIGHT]: [...saidRightIn(recordAt(lookUp, place)), print] }, place);

/**
 * Stores in the return that the user has confirmed warnings as correct or, if `isRight` is false, that they are to be
 * shown again.
 */
export function confirmWarnings(warnings: ErrorRecord[], isRight: boolean) {
  const { _fci } = rulesOf(state.formData);
  const own = new Set<unknown>();
  /** Copies a list or row before its first change, since other code may still refer to the original. */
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
