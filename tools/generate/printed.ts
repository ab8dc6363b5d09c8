import { formula, expressionOf } from '../../form/define';
import type { Form } from './form';
import { previewOutline } from './preview';

/** The keys of all fields that an outline draws, whether as a line, a column or a cell of a grid. */
function keysIn(outline: unknown): string[] {
  if (Array.isArray(outline)) return outline.flatMap(keysIn);
  if (typeof outline !== 'object' || outline === null) return [];
  const { key, keys = [] } = outline as { key?: string; keys?: string[] };
  return [...(key ? [key] : []), ...keys, ...Object.values(outline).flatMap(keysIn)];
}

/** The title of the return says them. */
const IN_TITLE = ['ITR_AllConstants_FormName', 'ITR_Form_Ass_Year'];

/** Who signs a return must be able to read all that is filed with it. */
export function checkPrinted(form: Form) {
  const printed = new Set([...IN_TITLE, ...keysIn(previewOutline(form).parts)]);
  // The form asks for some answers twice: the second is a copy of one that is printed.
  const copies = new Set(
    form.fields.filter(({ key }) => printed.has(key)).map((field) => expressionOf(formula`${field}`)),
  );
  for (const rule of form.rules)
    if (rule.is === 'compute' && copies.has(expressionOf(rule.formula))) printed.add(rule.field.key);
  for (const field of form.fields) {
    const { json, key, kind, ref, maskedBy, forFilling } = field;
    if (json && kind !== 'shown' && !maskedBy && !forFilling && !printed.has(key))
      form.misfits.add(
        `${ref} is filed, but stands nowhere in the printed return; show it on a page, or give it \`json: false\`.`,
        field,
      );
  }
}
