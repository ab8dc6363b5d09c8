import type { JSX } from 'preact';
import { useLayoutEffect, useRef } from 'preact/hooks';
import { pressing } from '../../brenn-core/platform/pressing';
import { answer, Control, hasInput, isQuestion, type ControlError } from '../../brenn-core/return/form';
import { rowView } from '../../brenn-core/return/place';
import type { PlacedWarning } from '../../brenn-core/return/said-right';
import { t } from '../../brenn-core/texts/translate';
import { withAmounts } from '../../brenn-core/texts/with-amounts';
import { usePage, useSheet } from '../page/context';
import { WarningCauses } from './warning-causes';
import { focusOn, ignoreHeldKey } from '../page/focus';
import type { ReturnPage } from '../page/return-page';
import type { Sheet } from '../page/sheet';
import type { Table } from '../page/table';

/**
 * Whether a field belongs to the page itself and not to a row. A new row is not wrong before it is filled in, so trying
 * to leave the page shows only the errors of the page's own fields.
 */
const isOwn = (control: Control, { sheet }: ReturnPage) => sheet.control(control.field.key) === control;

/** Whether messages are shown at a field: once the user has visited it, or has tried to leave its page. */
const isJudged = (control: Control, page: ReturnPage) =>
  control.touched || control.dirty || (page.submitted.value && isOwn(control, page));

/**
 * Whether an error is not shown yet, because it only asks for more entries, such as rows. It is shown once the user
 * tries to leave the page.
 */
const mayFollow = ({ asksForMore }: ControlError, control: Control, page: ReturnPage) =>
  asksForMore && !page.submitted.value && isOwn(control, page);

const shouldShow = (error: ControlError | null | undefined, control: Control, page: ReturnPage) =>
  !!error?.isValid && !control.disabled && isJudged(control, page) && !mayFollow(error, control, page);

/** Whether a field is marked as wrong, by its own error or by a check that compares it with others. */
export function useShowsError(control?: Control) {
  const page = usePage();
  return [control?.errors, control?.concern.value].some((error) => shouldShow(error, control!, page));
}

/** The field at which the message of a check is shown. */
const messageHost = ({ field: { apart, at = [] }, errors }: Control, sheet: Sheet) =>
  (apart ? [] : at)
    .map((key) => sheet.control(key))
    .find(
      (control) => control?.concern.value?.before.length === 0 && control.concern.value.msg === errors?.msg,
    );

/**
 * Whether a warning can be shown before its own field was visited: always for a tick; for a check once one of the
 * fields that it compares was visited and all of them are answered.
 */
function warnsAlready({ field }: Control, { page, controls }: Sheet) {
  if (field.kind === 'tick') return true;
  const compared = controls.filter(({ field: { key }, disabled }) => !disabled && field.at?.includes(key));
  const isThere = (control: Control) => answer(control) !== null || isJudged(control, page);
  return compared.some((control) => isJudged(control, page)) && compared.every(isThere);
}

/**
 * The error to show at a field: its own, or that of a check that compares it with others, unless an earlier field
 * shows it already.
 */
function errorOf(control: Control, page: ReturnPage): string | undefined {
  if (shouldShow(control.errors, control, page)) return control.errors!.msg;
  const concern = control.concern.value;
  const isSaidBefore = concern?.before.some((other) => shouldShow(concern, other, page));
  return !isSaidBefore && shouldShow(concern, control, page) ? concern!.msg : undefined;
}

interface LeaveAsEnteredProps {
  /** The field or table at which the warning is shown. */
  host: Control | Table;
  warning: PlacedWarning;
  /** The id of the element with the text of the warning. */
  text: string;
}

/** A button that dismisses a warning if the answer is right. */
function LeaveAsEntered({ host, warning, text }: LeaveAsEnteredProps) {
  const { page } = useSheet();
  return (
    <button
      type="button"
      class="leave-as-entered"
      tabIndex={page.tabIndexInMessages}
      aria-describedby={text}
      onKeyDown={ignoreHeldKey}
      onClick={() => void page.leaveAsEntered(host, warning)}
    >
      {t('Leave it as entered')}
    </button>
  );
}

/** The message from which the user followed a link to this answer, shown until he changes it. */
export function FollowedMessage({ host }: { host: Control | Table }) {
  const { followedMessage } = useSheet().page;
  const called = followedMessage.value;
  const name = host instanceof Control ? host.field.key : host.name;
  if (called?.field !== name || called.value !== JSON.stringify(host.value)) return null;
  const { text, warning } = called;
  const id = `${name}-called-for`;
  return (
    <div class="warning">
      <span id={id}>{t(text)}</span> <WarningCauses causes={warning?.causes} />
      {warning && <LeaveAsEntered host={host} warning={warning} text={id} />}
    </div>
  );
}

/** The label of a field. A check has none and is named by the first field that it compares, or else by its page. */
function nameOf({ field, nativeElement }: Control, sheet: Sheet) {
  const compared = (field.at ?? []).map((key) => sheet.control(key)?.nativeElement);
  const named = [nativeElement, ...compared].map((element) => element?.closest('[aria-labelledby]'));
  const ids = named.find(Boolean)?.getAttribute('aria-labelledby')!.split(' ');
  const texts = ids?.map((id) => document.getElementById(id)) ?? [document.querySelector('h1')];
  return texts.map((text) => text?.textContent).join(' ');
}

/**
 * The label that precedes a message for screen readers, because the focus is in another field by the time they read
 * it. It is added when the field is left, which makes them announce the message, and again after each further wrong
 * entry.
 */
function useName(control: Control, sheet: Sheet, warning = '', error = '') {
  const announced = useRef({ text: '', isNamed: false });
  const text = warning + error;
  const answering = text ? sheet.page.answering.value : undefined;
  const isAnswered = answering === control || (error && answering?.concern.value?.msg === error);
  if (isAnswered || text !== announced.current.text)
    announced.current = { text: answering ? '' : text, isNamed: !answering && !!control.nativeElement };
  return text && announced.current.isNamed ? `${nameOf(control, sheet)}: ` : '';
}

/** Whether a field can have messages. On a review page only errors are shown. */
export const mayHaveMessages = (
  control: Control | undefined,
  { definition }: ReturnPage,
): control is Control => !!control && (!definition.readOnly || !!control.errors);

/** The warning and the error of one control. The warning comes first, unless the page has `errorsFirst`. */
export function Messages({ control, id }: { control: Control; id: string }) {
  const sheet = useSheet();
  const { page } = sheet;
  const shown = useRef<JSX.Element>(null);
  // Runs after the render, because the field that shows the message may be rendered after its check.
  useLayoutEffect(() => {
    const host = !hasInput(control.field) && messageHost(control, sheet)?.nativeElement;
    if (host) control.nativeElement = host;
  });
  const { field, warnings, disabled } = control;
  // Warnings cannot be dismissed on a review page, so they are not shown there.
  const isOpen = warnings?.isWarning && !warnings.isRight && !disabled && !page.definition.readOnly;
  const warning = isOpen && (isJudged(control, page) || warnsAlready(control, sheet)) ? warnings : undefined;
  const error = messageHost(control, sheet) ? undefined : errorOf(control, page);
  const name = useName(control, sheet, warning?.warnMsg, error);
  if (shown.current && pressing.peek() && pressing.value) return shown.current;
  const blank = isQuestion(field) ? ' ' : '';
  const { apart, cure } = field;
  // On a review page, an error in a row is corrected on the page of that row.
  const row = page.definition.readOnly ? control.place : undefined;
  const goThere = () => {
    if (row) page.tables.find(({ name }) => name === row.table)!.edit(row.index);
    else if (cure) page.openPage(cure.page, undefined, cure.key);
    else void focusOn(() => sheet.mendedAt(control) ?? control.nativeElement);
  };
  const way = (apart || cure || row) && (
    <button type="button" class="to-schedule" tabIndex={page.tabIndexInMessages} onClick={goThere}>
      {t('Go there')}
    </button>
  );
  const worded = (text: string) =>
    withAmounts(t(text), page.view.value, rowView(page.view.value, control.place));
  const lines = [
    warning && (
      <div key="warning" class="warning">
        <span class="vesk_pdm_warning_msg">{t(`Warning :${blank}`)}</span>
        <span id={`${id}-warning`}>{worded(warning.warnMsg)}</span> {way}{' '}
        <WarningCauses causes={warning.causes} />
        <LeaveAsEntered
          host={control}
          warning={{ ...warning, place: control.place }}
          text={`${id}-warning`}
        />
      </div>
    ),
    <FollowedMessage key="called" host={control} />,
    error && (
      <div key="error" class="invalid-feedback">
        <span class="vesk_pdm_error_msg">{t(`Error :${blank}`)}</span>
        {worded(error)} {way}
      </div>
    ),
  ];
  return (shown.current = (
    <div
      class="field-messages"
      // While the user types, the amounts in the message change with every key, and screen readers would announce each
      // change.
      aria-live={(warning || error) && page.answering.value ? 'off' : 'polite'}
      aria-atomic
      // A check has no input, so its message receives the focus.
      {...(!hasInput(field) && {
        tabIndex: -1,
        formcontrolname: field.key,
        ref: (element: HTMLElement | null) => void (control.nativeElement = element),
      })}
    >
      <span class="visually-hidden">{name}</span>
      <div id={id}>{page.definition.errorsFirst ? lines.reverse() : lines}</div>
    </div>
  ));
}
