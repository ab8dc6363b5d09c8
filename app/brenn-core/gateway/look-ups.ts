import { guarded } from '../../../engine/members';
import { hasPortalServices } from '../platform/where';
import { answer as answerOf, Control } from '../return/form';
import { codeTables, englishText, optionText, type ShownOption } from '../return/options';
import { write, type Place } from '../return/place';
import { formOnView } from '../pages/on-view';

/**
 * The fields that a look-up fills, by the kind of value, such as the state or the name of a bank. If the first field
 * gets a code, the second gets its text.
 */
type Targets = Record<string, string[]>;

/** The entry with the longest prefix that matches the code. */
function lookUp(table: keyof typeof codeTables, code: string) {
  const listed = codeTables[table];
  const beginnings = Array.from(code, (_, i) => code.slice(0, code.length - i));
  return listed[beginnings.find((beginning) => beginning in listed) ?? ''];
}

/** Fills in the state of an address from its PIN code. An invalid PIN code clears the state. */
export const loadpincodeData = guarded(undefined, (code: string, targets: Targets) => {
  const isComplete = (code: string) => code.length === 6;
  if (!isComplete(code) && !hasPortalServices()) return;
  for (const fields of Object.values(targets))
    fill(code, fields, (code) => (isComplete(code) ? lookUp('pin_codes', code) : null));
});

/** Fills in the name of the bank from the IFSC code of its branch. */
export const loadIFSCodeData = (code: string, targets: Targets) =>
  targets.bankName.forEach((key) => fill(code, [key], (code) => lookUp('banks', code.toUpperCase())));

/**
 * Fills in the name of a security from its ISIN. The ISIN can be typed in one field or chosen in another; each fills in
 * the other.
 */
export function loadSecurityData(code: string, targets: Targets) {
  const isListed = (code: string) => optionText('securities', code.toUpperCase()) !== undefined;
  fill(code, targets.isin, (code) => (isListed(code) ? code.toUpperCase() : null));
  fill(code, targets.name, (code) => optionText('securities', code.toUpperCase()));
}

/** For each filled field, the code from which it was filled and the answer that the user had given before. */
const filled = new WeakMap<Control, { code: string; own: unknown }>();

/**
 * Fills a field from a code, such as the name of a bank from an IFSC code, when the user leaves the field with the
 * code. An answer that the user has corrected stays until the code changes. If nothing is found for a new code, the
 * field is cleared only if it was filled from the previous code. If the code is deleted, the user's earlier answer is
 * restored. A script may also pass a code that is in no field.
 */
function fill(code: string, [key, shownKey]: string[], find: (code: string) => string | undefined | null) {
  // Finds the field in which the code was entered. A click on an option does not move the focus, so that field is the
  // target of the event or else the focused element.
  const from = controlAt(window.event?.target as Element | undefined) ?? controlAt(document.activeElement);
  const answer = controlOf(key, from?.place) ?? formOnView()?.controls[key];
  if (!(answer instanceof Control)) return;
  const before = answerOf(answer);
  const last = filled.get(answer);
  const former = String((from ? from.former : last?.code) ?? '');
  if (code === former && (before || !code)) return;

  const isFilled = former !== '' && before === find(former);
  const own = isFilled ? last?.own : before;
  const value = code ? find(code) : own;
  if (value === undefined && !isFilled) return;
  filled.set(answer, { code, own });
  if (shownKey) write({ [shownKey]: englishText(answer.field.options, value) ?? null }, answer.place);
  answer.setValue(value ?? null);
}

const controls = () => formOnView()?.all ?? [];

const controlAt = (element?: Element | null) =>
  controls().find(({ nativeElement }) => nativeElement && nativeElement === element);

/** The control of a field in the row at `place`, or outside of all tables if no place is given. */
const controlOf = (key: string, place?: Place) =>
  controls().find((control) => control.field.key === key && isSamePlace(control.place, place));

const isSamePlace = (one?: Place, other?: Place): boolean =>
  one === other ||
  (one?.table === other?.table && one?.index === other?.index && isSamePlace(one?.around, other?.around));

/** Clears a field. Scripts also pass its options; they are ignored, since the definition of the field has them. */
export const clearNdAppend = (key: string, _options: ShownOption[], row = -1) =>
  controls()
    .find(({ field, place }) => field.key === key && (place?.index ?? -1) === row)
    ?.setValue(null);
