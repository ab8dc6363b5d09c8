import { loadOnce } from '../platform/assets';
import { environment } from '../platform/environment';
import { answer as answerOf } from '../return/form';
import { optionText, type Security, type ShownOption } from '../return/options';
import type { Place } from '../return/place';
import { state } from '../return/return-state';
import { t } from '../texts/translate';
import { securitiesFound } from '../ways/moments';
import { formOnView } from '../ways/on-view';
import { gateway } from './state';

/** The fields that a look-up fills, by what they are to hold; a coded answer has its shown text beside it. */
type Targets = Record<string, string[]>;

/** A small table of the program; the user's own may take its place. */
const table = <T>(name: string) => loadOnce<T>(`json/${name}.json`);

/** What the longest listed beginning of a code stands for. */
async function lookUp(file: string, code: string) {
  const listed = await table<Record<string, string>>(file);
  const beginnings = Array.from(code, (_, i) => code.slice(0, code.length - i));
  return listed[beginnings.find((beginning) => beginning in listed) ?? ''];
}

/** Fills the state of an address from its PIN code; what can be no code empties it. */
export async function loadpincodeData(code: string, targets: Targets) {
  const isComplete = code.length === 6;
  if (isComplete || environment.externalEnv)
    await fill(code, targets.state, async () => (isComplete ? lookUp('pin_codes', code) : null));
}

/** Fills the name of a bank from the IFSC code of its branch. */
export const loadIFSCodeData = (code: string, targets: Targets) =>
  fill(code, targets.bankName, () => lookUp('banks', code.toUpperCase()));

/** Fills the name of a security and the other field that holds its ISIN, whether that was typed or chosen. */
export async function loadSecurityData(code: string, targets: Targets) {
  const isin = code.toUpperCase();
  const find = async () => (await table<Security[]>('isin')).find(({ isin_cd }) => isin_cd === isin);
  await Promise.all([
    fill(isin, targets.isin, async () => (await find())?.isin_cd ?? (isin ? null : undefined)),
    fill(isin, targets.name, async () => (await find())?.isin_desc),
  ]);
}

/**
 * Fills the fields that follow from a code as its field is left. An answer that the user has mended stays until
 * the code changes. A code without a finding leaves the answer to the user, but not what another code had filled; once the
 * code is taken away, what stood there before it is back.
 */
async function fill(code: string, [key, shownKey]: string[], find: () => Promise<string | undefined | null>) {
  // An option is chosen with a click beside its field, which keeps the focus.
  const typedInto =
    controlAt(window.event?.target as Element | undefined) ?? controlAt(document.activeElement);
  const answer = controlOf(key, typedInto?.place);
  if (!answer) return;
  const place = JSON.stringify([key, answer.place]);
  const last = state.lookedUp[place];
  const isNew = typedInto?.dirty && last?.code !== code;
  const before = answerOf(answer);
  const by = typedInto?.field.key;
  const own = last?.by === by && last?.value === before ? last?.own : before;
  if (!isNew && (before || !code)) return;

  const value = await find().catch((error) => void console.error(error));
  // By now another page is on view, or the user has typed an answer.
  if (!controls().includes(answer) || answerOf(answer) !== before) return;
  state.lookedUp[place] = { code, value, by, own };
  if (value === undefined && before !== last?.value) return;
  const found = value ?? (code ? null : own);
  answer.setValue(found);
  controlOf(shownKey, answer.place)?.setValue(optionText(answer.field.options, found) ?? null);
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

/** The securities whose name begins as typed; fewer than three characters leave the last finding. */
export async function searchIsin(text: string): Promise<Security[] | undefined> {
  gateway.isinDropdownData = await table<Security[]>('isin');
  if (text?.length > 2) {
    const beginning = text.trim().toUpperCase();
    gateway.filterdIsin = gateway.isinDropdownData.filter(({ isin_desc }) =>
      isin_desc.toUpperCase().startsWith(beginning),
    );
  }
  return gateway.filterdIsin;
}

/** Offers the names of the securities whose ISIN begins as typed to the one who asks. */
export async function getIsin(code: string, asked: object) {
  const securities = await table<Security[]>('isin');
  const options = securities
    .filter(({ isin_cd }) => isin_cd.startsWith(code.toUpperCase()))
    .map(({ isin_cd, isin_desc }): ShownOption => ({ valueField: isin_cd, displayField: isin_desc }));
  const placeholder = { valueField: 'select', displayField: t('Select') };
  securitiesFound.announce(options.length > 0 ? [placeholder, ...options] : [], asked);
}
