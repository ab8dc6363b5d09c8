import type { JSX } from 'preact';
import { useLayoutEffect, useRef } from 'preact/hooks';
import { pressing } from '../../brenn-core/platform/pressing';
import { answer, Control, hasInput, isQuestion, type ControlError } from '../../brenn-core/return/form';
import { rowView } from '../../brenn-core/return/place';
import type { SaidWarning } from '../../brenn-core/return/said-right';
import { t } from '../../brenn-core/texts/translate';
import { withAmounts } from '../../brenn-core/texts/with-amounts';
import { usePage, useSheet } from '../page/context';
import { WarningCauses } from './warning-causes';
import { focusOn, ignoreHeldKey } from '../page/focus';
import type { ReturnPage } from '../page/return-page';
import type { Sheet } from '../page/sheet';
import type { Table } from '../page/table';

/** A field of the page itself, not of a row on it: new rows may come, and are not wrong before they are filled in. */
const isOwn = (control: Control, { sheet }: ReturnPage) => sheet.control(control.field.key) === control;

/** Messages show once the user was at the field or has tried to leave its page. */
const isJudged = (control: Control, page: ReturnPage) =>
  control.touched || control.dirty || (page.submitted.value && isOwn(control, page));

/** What an answer asks for, such as rows, may come until the page is left. */
const mayFollow = ({ asksForMore }: ControlError, control: Control, page: ReturnPage) =>
  asksForMore && !page.submitted.value && isOwn(control, page);

/** Whether it is time to say at a control that this is wrong. */
const shouldShow = (error: ControlError | null | undefined, control: Control, page: ReturnPage) =>
  !!error?.isValid && !control.disabled && isJudged(control, page) && !mayFollow(error, control, page);

/** Marked as wrong: by itself, or among the answers that a check compares. */
export function useShowsError(control?: Control) {
  const page = usePage();
  return [control?.errors, control?.concern.value].some((error) => shouldShow(error, control!, page));
}

/** The answer at which a check says what is wrong. */
const messageHost = ({ field: { apart, at = [] }, errors }: Control, sheet: Sheet) =>
  (apart ? [] : at)
    .map((key) => sheet.control(key))
    .find(
      (control) => control?.concern.value?.before.length === 0 && control.concern.value.msg === errors?.msg,
    );

/**
 * A tick warns at once, as it is never still to come; a check as soon as one of the answers that it compares is judged and
 * none of them is still to come.
 */
function warnsAlready({ field }: Control, { page, controls }: Sheet) {
  if (field.kind === 'tick') return true;
  const compared = controls.filter(({ field: { key }, disabled }) => !disabled && field.at?.includes(key));
  const isThere = (control: Control) => answer(control) !== null || isJudged(control, page);
  return compared.some((control) => isJudged(control, page)) && compared.every(isThere);
}

/** What is wrong: the answer itself, else what a check says of it and others, unless one before it says so. */
function errorOf(control: Control, page: ReturnPage): string | undefined {
  if (shouldShow(control.errors, control, page)) return control.errors!.msg;
  const concern = control.concern.value;
  const isSaidBefore = concern?.before.some((other) => shouldShow(concern, other, page));
  return !isSaidBefore && shouldShow(concern, control, page) ? concern!.msg : undefined;
}

interface LeaveAsEnteredProps {
  /** The answer or table at which the warning stands. */
  host: Control | Table;
  warning: SaidWarning;
  /** The id of its text. */
  text: string;
}

/** Ends a warning for whoever has nothing to mend. */
function LeaveAsEntered({ host, warning, text }: LeaveAsEnteredProps) {
  const { page } = useSheet();
  return (
    <button
      type="button"
      class="leave-as-entered"
      aria-describedby={text}
      onKeyDown={ignoreHeldKey}
      onClick={() => void page.sayRight(host, warning)}
    >
      {t('Leave it as entered')}
    </button>
  );
}

/** What another answer here would mend, for which the user has come. */
export function FollowedMessage({ host }: { host: Control | Table }) {
  const { calledFor } = useSheet().page;
  const called = calledFor.value;
  const name = host instanceof Control ? host.field.key : host.name;
  if (called?.field !== name || called.value !== JSON.stringify(host.value)) return null;
  const { text, warning } = called;
  const id = `${name}-called-for`;
  return (
    <div class="warning">
      <span id={id}>{t(text)}</span> <WarningCauses causes={warning?.mayBe} />
      {warning && <LeaveAsEntered host={host} warning={warning} text={id} />}
    </div>
  );
}

/** What names an answer where it stands. A check is called by the first that it compares, else by its page. */
function nameOf({ field, nativeElement }: Control, sheet: Sheet) {
  const compared = (field.at ?? []).map((key) => sheet.control(key)?.nativeElement);
  const named = [nativeElement, ...compared].map((element) => element?.closest('[aria-labelledby]'));
  const ids = named.find(Boolean)?.getAttribute('aria-labelledby')!.split(' ');
  const texts = ids?.map((id) => document.getElementById(id)) ?? [document.querySelector('h1')];
  return texts.map((text) => text?.textContent).join(' ');
}

/**
 * The name that stands before a message for those who listen: the next field has been read by the time that they hear it. The
 * message is read out as its name comes, once the field is left in which it came up, and again after each further wrong entry.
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

/** Whether there may be anything to say of a control: on a review only that its answer is wrong. */
export const mayHaveMessages = (
  control: Control | undefined,
  { definition }: ReturnPage,
): control is Control => !!control && (!definition.readOnly || !!control.errors);

/** The warning and the error of one control, the warning first unless its page wants it otherwise. */
export function Messages({ control, id }: { control: Control; id: string }) {
  const sheet = useSheet();
  const { page } = sheet;
  const shown = useRef<JSX.Element>(null);
  // The answer that tells what a check says may be drawn after the check.
  useLayoutEffect(() => {
    const host = !hasInput(control.field) && messageHost(control, sheet)?.nativeElement;
    if (host) control.nativeElement = host;
  });
  const { field, warnings, disabled } = control;
  // On a review nobody can say that something is right.
  const isOpen = warnings?.isWarning && !warnings.isRight && !disabled && !page.definition.readOnly;
  const warning = isOpen && (isJudged(control, page) || warnsAlready(control, sheet)) ? warnings : undefined;
  const error = messageHost(control, sheet) ? undefined : errorOf(control, page);
  const name = useName(control, sheet, warning?.warnMsg, error);
  if (shown.current && pressing.peek() && pressing.value) return shown.current;
  const blank = isQuestion(field) ? ' ' : '';
  const { apart, cure } = field;
  // The row of a review is mended on its own page.
  const row = page.definition.readOnly ? control.place : undefined;
  const goThere = () => {
    if (row) page.tables.find(({ name }) => name === row.table)!.edit(row.index);
    else if (cure) page.openPage(cure.page, undefined, cure.key);
    else void focusOn(() => sheet.mendedAt(control) ?? control.nativeElement);
  };
  const way = (apart || cure || row) && (
    <button type="button" class="to-schedule" onClick={goThere}>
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
        <WarningCauses causes={warning.mayBe} />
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
      // The amounts in it follow every key.
      aria-live={(warning || error) && page.answering.value ? 'off' : 'polite'}
      aria-atomic
      // Without an input the focus goes to the message.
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
