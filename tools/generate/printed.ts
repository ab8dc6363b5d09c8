import { formula, expressionOf } from '../../form/define';
import type { Form } from './form';
import { previewOutline } from './preview';

/** The keys of all fields in an outline, including table columns and grid cells. */
function keysIn(outline: unknown): string[] {
  if (Array.isArray(outline)) return outline.flatMap(keysIn);
  if (typeof outline !== 'object' || outline === null) return [];
  const { key, keys = [] } = outline as { key?: string; keys?: string[] };
  return [...(key ? [key] : []), ...keys, ...Object.values(outline).flatMap(keysIn)];
}

/** Fields that need not be in the outline, because they are printed in the title of the return. */
const IN_TITLE = ['ITR_AllConstants_FormName', 'ITR_Form_Ass_Year'];

/** Checks that all filed fields are printed, because the person who signs must be able to read them. */
export function checkPrinted(form: Form) {
  const printed = new Set([...IN_TITLE, ...keysIn(previewOutline(form).parts)]);
  // Fields that only copy a printed one need not be printed again.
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
