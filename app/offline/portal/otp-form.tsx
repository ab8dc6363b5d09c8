import { signal, useSignal } from '@preact/signals';
import type { ComponentChildren } from 'preact';
import { useEffect, useMemo, useRef } from 'preact/hooks';
import { Dialog } from '../../brenn-core/dialogs/dialog';
import { openAlert } from '../../brenn-core/dialogs/alert';
import {
  getAadharTxnId,
  getTryAnotherFlag,
  setPravexOtpFlag,
  setTryAnotherRoute,
} from '../../brenn-core/gateway/login';
import { navigate, url } from '../../brenn-core/platform/router';
import { t } from '../../brenn-core/texts/translate';
import type { Unusable } from '../import/read-json';
import { Exits } from '../start-screen';
import { countdown, minutesText, secondsText } from './countdown';
import { continueDualLogin } from './login';
import { Refusal } from './login-screen';
import { emptyOtp, isWhole, OtpBoxes } from './otp-boxes';

/** How long a code is valid, in seconds. */
const VALID_FOR = 900;

/** A code that was sent: when, whether it was sent again, and the digits that were typed so far. */
export const newCode = () => ({ sentAt: Date.now(), isSentAgain: signal(false), digits: signal(emptyOtp()) });
export type Code = ReturnType<typeof newCode>;

interface Props {
  name: string;
  back: string | (() => void);
  resend: (done: () => void) => Promise<Unusable | undefined>;
  /** Whether to show how long the code is still valid. */
  expires?: boolean;
  /** Whether the code was sent just now, so that the user has to wait before he can request another one. */
  wasSent?: boolean;
  /** A code that the parent screen keeps, so that the user can leave the form and come back. */
  code?: Code;
  children?: ComponentChildren;
}

export function OtpForm({ name, back, resend, expires, wasSent, code: kept, children }: Props) {
  const code = useMemo(() => kept ?? newCode(), []);
  /** `isSentAgain` records that the code was sent again, which is allowed only once while it is valid. */
  const { digits, isSentAgain } = code;
  const error = useSignal<Unusable>();
  const isExpired = useSignal(false);
  const expiry = useMemo(() => countdown(VALID_FOR, 1, () => (isExpired.value = true)), []);
  const wait = useMemo(() => countdown(9, 0), []);
  const start = () => {
    if (expires) expiry.start(code.sentAt);
    if (wasSent) wait.start(code.sentAt);
  };
  const stop = () => [expiry, wait].forEach((countdown) => countdown.stop());
  useEffect(() => {
    start();
    return stop;
  }, []);
  // Typing removes the error. Only if the code was sent just now, the error stays until the next reply of the portal.
  useEffect(() => void (wasSent || (error.value = undefined)), [digits.value]);

  const form = useRef<HTMLFormElement>(null);
  /** Focuses the first box for new digits, after the busy indicator has returned the focus. */
  const typeAnew = () => setTimeout(() => form.current?.querySelector('input')?.focus());

  async function proceed(event: Event) {
    event.preventDefault();
    if (!isWhole(digits.value)) return;
    let isAccepted = false;
    const proof = { otp: digits.value.join(''), transactionId: getAadharTxnId() || undefined };
    error.value = await continueDualLogin(proof, () => {
      isAccepted = true;
      stop();
    });
    // The pre-filled data did not come, so the user is still here.
    if (isAccepted && error.value) start();
    typeAnew();
  }

  function wasSentAgain() {
    code.sentAt = Date.now();
    digits.value = emptyOtp();
    isSentAgain.value = !!wasSent && !expiry.isOver.value;
    start();
    openAlert({ message: t('The OTP is on its way.'), icon: 'success' });
  }
  async function sendAgain() {
    isExpired.value = false;
    error.value = await resend(wasSentAgain);
    typeAnew();
  }

  const isUsedUp = isSentAgain.value && !expiry.isOver.value;
  const isWaiting = wasSent && !isUsedUp && !wait.isOver.value;
  return (
    <form ref={form} name={name} noValidate onSubmit={proceed}>
      <OtpBoxes digits={digits} />
      <Refusal why={error.value} />
      {expires && !expiry.isOver.value && (
        <p class="screen-help">
          {t('OTP expires in')} {minutesText(expiry.left.value ?? VALID_FOR)}
        </p>
      )}
      <p class="text-links">
        <button
          id="resendAnchor"
          type="button"
          class="btn btn-link"
          disabled={isWaiting || isUsedUp}
          onClick={() => void sendAgain()}
        >
          {t(wasSent ? 'Resend OTP' : 'Send an OTP')}
        </button>{' '}
        {wasSent && (
          <span class="screen-help">
            {isWaiting
              ? t('( Available in {time})', { time: secondsText(wait.left.value ?? 10) })
              : t('( Allowed only once )')}
          </span>
        )}
      </p>
      {children}
      <Exits back={back} disabled={!isWhole(digits.value)} />
      <Dialog open={isExpired.value} title={t('The OTP has expired')} close={() => (isExpired.value = false)}>
        <p>{t('Ask for another one. What you entered on the screens before is still there.')}</p>
        <div class="screen-exits">
          <button type="button" class="btn btn-primary" onClick={() => void sendAgain()}>
            {t('Resend OTP')}
          </button>
          <button type="button" class="btn btn-outline-secondary" onClick={() => (isExpired.value = false)}>
            {t('Close')}
          </button>
        </div>
      </Dialog>
    </form>
  );
}

/** A link to the other kinds of code, from which the user can come back here. */
export function TryAnother({ isPortalOtp = false, isOffered = getTryAnotherFlag() }) {
  if (!isOffered) return null;
  const leave = () => {
    setPravexOtpFlag(isPortalOtp);
    setTryAnotherRoute(url.value.slice(1));
    navigate('offline/try_another');
  };
  return (
    <p class="text-links">
      <button type="button" class="btn btn-link" onClick={leave}>
        {t('Try another method')}
      </button>
    </p>
  );
}
