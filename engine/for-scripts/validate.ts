import type { ReturnContext } from '../context';
import { isGiven } from '../form-data';
import { guarded } from '../members';
import { checkOf } from '../rules/validate';

/** Whether a value passes a check. If the check does not apply to the value, or throws an error, the result is true. */
export const validate = guarded(
  true,
  (
    context: ReturnContext,
    actualValue: unknown,
    datatype: string,
    vtype: string,
    value1: string,
    value2: string,
    formcontrolname: string,
    _fdata?: unknown,
  ): boolean =>
    (vtype !== 'mandatory' && !isGiven(actualValue)) ||
    checkOf(datatype, vtype, value1, value2)(context, String(actualValue ?? ''), formcontrolname, _fdata),
);

interface FieldDescription {
  name: string;
}

/** The field descriptions in the `Entities` texts of the records, by `Entity.field`. */
export function getFieldValidations(records: { Entities: string }[]): Record<string, FieldDescription> {
  const entities = records.flatMap(
    ({ Entities }) => JSON.parse(Entities) as { Name: string; Properties: FieldDescription[] }[],
  );
  return Object.fromEntries(
    entities.flatMap(({ Name, Properties }) => Properties.map((field) => [`${Name}.${field.name}`, field])),
  );
}
