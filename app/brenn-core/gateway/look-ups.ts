import { guarded } from '../../../engine/members';
import { hasPortalServices } from '../platform/where';
import { answer as answerOf, Control } from '../return/form';
import { codeTables, englishText, optionText, type ShownOption } from '../return/options';
import { write, type Place } from '../return/place';
import { formOnView } from '../pages/on-view';

/** The fields that a look-up fills, by what they are to hold; a coded answer has its shown text beside it. */
type Targets = Record<string, string[]>;

/** What the longest listed beginning of a code stands for. */
function lookUp(table: keyof typeof codeTables, code: string) {
  const listed = codeTables[table];
  const beginnings = Array.from(code, (_, i) => code.slice(0, code.length - i));
  return listed[beginnings.find((beginning) => beginning in listed) ?? ''];
}

/** Fills the state of an address from its PIN code; what can be no code empties it. */
export const loadpincodeData = guarded(undefined, (code: string, targets: Targets) => {
  const isComplete = (code: string) => code.length === 6;
  if (!isComplete(code) && !hasPortalServices()) return;
  for (const fields of Object.values(targets))
    fill(code, fields, (code) => (isComplete(code) ? lookUp('pin_codes', code) : null));
});

/** Fills the name of a bank, wherever it is asked for, from the IFSC code of its branch. */
export const loadIFSCodeData = (code: string, targets: Targets) =>
  targets.bankName.forEach((key) => fill(code, [key], (code) => lookUp('banks', code.toUpperCase())));

/** Fills the name of a security and the other field that holds its ISIN, whether that was typed or chosen. */
export function loadSecurityData(code: string, targets: Targets) {
  const isListed = (code: string) => optionText('securities', code.toUpperCase()) !== undefined;
  fill(code, targets.isin, (code) => (isListed(code) ? code.toUpperCase() : null));
  fill(code, targets.name, (code) => optionText('securities', code.toUpperCase()));
}

/** What fields were last filled from, and the user's own answers in whose place that was put. */
const filled = new WeakMap<Control, { code: string; own: unknown }>();

/**
 * Fills the fields that follow from a code as its field is left. An answer that the user has mended stays until
 * the code changes. A code without a finding leaves the answer to the user, but not what another code had filled; once the
 * code is taken away, what stood there before it is back. What the former code stands for was filled by it, also on an
 * earlier visit to the page. A script may bring a code that stands in no field.
 */
function fill(code: string, [key, shownKey]: string[], find: (code: string) => string | undefined | null) {
  // An option is chosen with a click beside its field, which keeps the focus.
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

/** The control of a field on view that stands in the same row, or outside of rows. */
const controlOf = (key: string, place?: Place) =>
  controls().find((control) => control.field.key === key && isSamePlace(control.place, place));

const isSamePlace = (one?: Place, other?: Place): boolean =>
  one === other ||
  (one?.table === other?.table && one?.index === other?.index && isSamePlace(one?.around, other?.around));

/** Empties a field; what can be chosen there follows from its definition. */
export const clearNdAppend = (key: string, _options: ShownOption[], row = -1) =>
  controls()
    .find(({ field, place }) => field.key === key && (place?.index ?? -1) === row)
    ?.setValue(null);
