// @vitest-environment happy-dom
import { render } from 'preact';
import { beforeEach, expect, test, vi } from 'vitest';
import { createPortal, OTP, PASSWORD } from '../../../scenarios/portal/portal';
import '../../test-globals';
import { loading } from '../../brenn-core/dialogs/busy';
import { environment } from '../../brenn-core/platform/environment';
import { paths } from '../../brenn-core/pages/page-path';
import { startReturn, state } from '../../brenn-core/return/return-state';
import { navigate, url } from '../../brenn-core/platform/router';
import { service } from '../../brenn-core/service-invoker';
import { answerRequests, type Sent } from '../../brenn-core/test-requests';
import { RoutedScreen } from '../../screens';

const PORTAL = 'https://portal.test';
const PAN = 'AAATR1234C';

/**
 * Made anew before each test, so that no state of the portal passes from one test to the next.
 */
let portal: ReturnType<typeof createPortal>;
let sent: Sent[];
/** Returns the portal's next reply in place of the usual one. */
let instead: (() => unknown) | undefined;

/**
 * The extra 50 ms let pending promises settle even when no time is asked for. They also count:
 * passes(0.95) advances the clock by exactly one second.
 */
const passes = (seconds = 0) => vi.advanceTimersByTimeAsync(seconds * 1000 + 50);
/**
 * Runs of white space become one blank, but nothing is put between elements, so a label and its
 * value can adjoin, as in “User IDPAN”.
 */
const shown = () => document.body.textContent!.replace(/\s+/g, ' ');
const find = <T extends Element>(selector: string) => document.querySelector<T>(selector)!;

const lastLogin = () => sent.findLast(({ address }) => address.endsWith('/login'))!.body;

async function press(name: string) {
  const buttons = [...document.querySelectorAll('button')];
  // Disabled buttons are skipped, so a test fails here when the button it needs is not yet
  // enabled.
  buttons.find(({ textContent, disabled }) => textContent === name && !disabled)!.click();
  await passes();
}
async function type(selector: string, value: string) {
  const input = find<HTMLInputElement>(selector);
  // Setting the value fires no event, so the input event is sent by hand. It bubbles to reach
  // handlers on the form as well.
  input.value = value;
  input.dispatchEvent(new Event('input', { bubbles: true }));
  await passes();
}
async function tick(selector: string) {
  find<HTMLInputElement>(selector).click();
  await passes();
}

/** Logs in up to the choice between a password and a code. */
async function begin() {
  navigate('offline/submit_login');
  await passes();
  await press('Continue');
}
/**
 * The first choice named loginUsing is the password, the last one the code of Aadhaar.
 */
const byPassword = async (password = PASSWORD) => {
  await tick('[name=loginUsing]');
  await type('#Login_Password', password);
  await press('Continue');
};
async function askForAadhaarOtp() {
  await tick('label:last-of-type > [name=loginUsing]');
  await press('Continue');
  // The consent has to be ticked first, because Continue stays disabled without it.
  await tick('[type=checkbox]');
  await press('Continue');
}
async function askForPortalOtp() {
  await press('Try another method');
  await tick('label:last-of-type > [name=userOption]');
  await press('Continue');
  await tick('[type=checkbox]');
  await press('Continue');
}
async function enterOtp(otp = OTP) {
  // The whole code goes into the first field, and the screen spreads its digits over the others.
  await type('[name=otp_first]', otp);
  await press('Continue');
}

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Comes before the screen is rendered, so that its timers and its clock are the ones that
  // passes() moves.
  vi.useFakeTimers();
  portal = createPortal(() => ({}));
  instead = undefined;
  sent = answerRequests(({ address, body }) => {
    if (!address.startsWith(PORTAL)) return { errorMsg: 'OK', data: [] };
    const other = instead;
    // Cleared before the call, for two reasons: the reply serves a single request, and the
    // function called may itself set the reply for the next one.
    instead = undefined;
    return other
      ? other()
      : portal.answer({ path: address.slice(PORTAL.length), body, isLoggedIn: true }).json;
  });
  // All three addresses are the same, so that the handler above recognises each request to the
  // portal by its beginning.
  Object.assign(environment.master, { masterURL: PORTAL, masterURLB: PORTAL, masterLoginURL: PORTAL });
  service.setOfflineFlag();
  service.setSubmitFlag(true);
  startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2024', OrgFirmInfo_PAN: PAN });
  render(<RoutedScreen />, document.body);
  // Every test therefore starts after the user ID, at the choice between a password and a code.
  await begin();
});

test.each([
  ['password', { pass: PASSWORD, otpGenerationFlag: 'true' }, byPassword],
  ['code of Aadhaar', { otp: OTP }, () => askForAadhaarOtp().then(() => enterOtp())],
  ['code of the portal', { otp: OTP, transactionId: 'T1' }, () => askForPortalOtp().then(() => enterOtp())],
])('a login by %s leads to the upload and leaves no secret behind', async (_way, proof, logIn) => {
  await logIn();
  expect(url.value).toBe('/offline/upload_return');
  const request = { entity: PAN, serviceName: 'loginService', otpValdtnFlg: 'true', remark: 'Continue' };
  expect(lastLogin()).toMatchObject({ ...request, ...proof });
  // The request has to carry the secret, but what the program keeps of the login and the contact
  // details must not.
  expect(JSON.stringify([service.getLogin(), service.getContactDetails()])).not.toMatch(
    new RegExp(`${PASSWORD}|${OTP}`),
  );
});

test('what is missing in the login shows once its field is left', async () => {
  const leave = async (selector: string) => {
    find(selector).dispatchEvent(new Event('blur'));
    await passes();
  };
  // Goes back to the first step, which begin() has already passed.
  navigate('offline/submit_login');
  await passes();
  await type('#Login_UserId', 'AAATR');
  // Five characters are too few for a user ID, but the message must wait until the field is left.
  expect(shown()).not.toContain('Invalid User ID');
  await leave('#Login_UserId');
  expect(shown()).toContain('Invalid User ID, Please Retry.');
  await type('#Login_UserId', PAN);
  await press('Continue');
  expect(shown()).toContain(`User IDPAN ${PAN}`);
  await tick('[name=loginUsing]');
  expect(shown()).not.toContain('Mandatory');
  await leave('#Login_Password');
  expect(shown()).toContain('This is a Mandatory Field.');
});

test('who uploads a return reads what is left to be paid on accreted income', async () => {
  // Set before the login, whose end opens the screen that shows the amount. It is grouped in the
  // Indian way, three digits and then pairs: 16511040 becomes 1,65,11,040.
  Object.assign(state.formData, { TaxPaid_BalTaxPayable: 0, Refund_NetTaxPyblOn115TDInc: 16511040 });
  await byPassword();
  expect(shown()).toContain('Still to be paid on accreted income1,65,11,040');
});

test.each([
  ['refuses', () => ({ messages: [{ code: 'PX00017', desc: 'Account locked.' }] }), 'Account locked.'],
  ['gives no message', () => ({}), 'The portal did not accept this.'],
  ['gives no words', () => ({ messages: [{ code: 'PX1', desc: {} }] }), 'The portal did not accept this.'],
  ['breaks down', () => 500, 'Server not reachable, Please try later'],
])('when the portal %s, the user reads why and can go on', async (_what, answer, told) => {
  // Replaces one reply only, so the second Continue below gets the usual answer and the login
  // succeeds without the password being typed again.
  instead = answer;
  await byPassword();
  expect(shown()).toContain(told);
  expect(find<HTMLInputElement>('#Login_Password').value).toBe(PASSWORD);
  expect(loading.value).toBe(false);
  await press('Continue');
  expect(url.value).toBe('/offline/upload_return');
});

test.each([null, 234567890123, 'XXXX-XXXX9012'])(
  'a login goes on when the portal names its user as %s',
  async (entity) => {
    instead = () => ({ messages: [{ code: 'PX00000' }], entity, contactPan: PAN });
    await begin();
    expect(url.value).toBe('/offline/submit_login_password');
    // A number is kept as text, and null gives way to the PAN with which the user logged in.
    expect(service.getLogin().entity).toBe(String(entity ?? PAN));
  },
);

test('an answer that comes when the user has begun another login leads nowhere', async () => {
  let answer!: (reply: unknown) => void;
  // Keeps the request open until the test calls `answer`, so that the user can leave in between.
  instead = () => new Promise((resolve) => (answer = resolve));
  await byPassword();
  expect(loading.value).toBe(true);
  navigate('offline/index_page');
  await passes();
  expect(loading.value).toBe(false);
  await begin();
  // This late reply reports success, yet it must not move the new login on from its choice.
  answer({ messages: [{ code: 'PX00000' }] });
  await passes();
  expect(url.value).toBe('/offline/submit_login_password');
});

test('a code is sent again after 11 seconds, once, and anew when it has expired', async () => {
  await askForAadhaarOtp();
  const resend = () => find<HTMLButtonElement>('#resendAnchor');
  await passes(0.95);
  expect(shown()).toContain('OTP expires in 15:00 min');
  // Counted from 9, the number after one second is 9 + 1 − 1 = 9, because the first number stays
  // for two seconds. In the same way the 15:00 has not moved yet.
  expect(shown()).toContain('( Available in 00m: 09s)');
  await passes(8.95);
  // After ten seconds 9 + 1 − 10 = 0 is shown, and the button is still disabled. It is enabled one
  // second later.
  expect([shown().includes('00m: 00s'), resend().disabled]).toEqual([true, true]);
  await passes(0.95);
  await press('Resend OTP');
  expect(resend().disabled).toBe(true);
  await passes(899.95);
  // The new code starts its own 900 seconds: 900 + 1 − 900 = 1 is left, and the next second ends
  // the countdown.
  expect(shown()).toContain('OTP expires in 00:01 min');
  await passes(0.95);
  expect(shown()).toContain('The OTP has expired');
  expect(resend().disabled).toBe(false);

  navigate('offline/submit_login_password');
  await passes();
  // An interval that outlived its screen would still be counted here.
  const running = vi.getTimerCount();
  expect(running).toBe(0);
});

test('a code that the portal has accepted expires only if the pre-filled data do not come', async () => {
  service.storeOfflineLogin({ pan: PAN, importFlag: false, assessmentYear: '2024' });
  // With the flag off, the login goes on to fetch the pre-filled data instead of uploading a
  // return.
  service.setSubmitFlag(false);
  await askForPortalOtp();
  let answer!: (reply: unknown) => void;
  // The first reply accepts the code and sets a second one, which leaves the request for the data
  // open.
  instead = () => {
    instead = () => new Promise((resolve) => (answer = resolve));
    return { messages: [{ code: 'PX00000' }] };
  };
  await enterOtp();
  // The 15 minutes have passed, but while the data are awaited the accepted code must not be
  // called expired.
  await passes(901);
  expect(shown()).not.toContain('Ask for another one.');
  answer(500);
  await passes();
  expect(shown()).toContain('Ask for another one.');
});

test('who goes back from a code and on again finds what he has typed of it, and gets no other', async () => {
  await askForAadhaarOtp();
  await type('[name=otp_first]', '123');
  const requests = sent.length;
  await press('Back');
  await passes(60);
  await press('Continue');
  expect([...document.querySelectorAll<HTMLInputElement>('.otp input')].map(({ value }) => value)).toEqual([
    ...['1', '2', '3'],
    ...['', '', ''],
  ]);
  // Going on again uses the code already sent, so no request may be added.
  expect(sent.length).toBe(requests);
  // The countdown has run on from the moment of sending, also while the first step was shown: 900
  // + 1 − 60 = 841 seconds, which is 14:01.
  expect(shown()).toContain('OTP expires in 14:01 min');
});

test('a wrong code keeps its message and its digits while it is corrected', async () => {
  await askForPortalOtp();
  expect(shown()).toContain('98******10');
  expect(shown()).toContain('of**ce@trust.example');
  await enterOtp('111111');
  expect(shown()).toContain('Wrong password.');
  // A letter is not accepted, so the digit stays. As the code has not changed, its message has to
  // stay too.
  await type('[name=otp_sixth]', 'B');
  expect(find<HTMLInputElement>('[name=otp_sixth]').value).toBe('1');
  expect(shown()).toContain('Wrong password.');
});

test('an account without Aadhaar is told so, and has the code of the portal', async () => {
  // Changed after the login has begun, in the object that the service itself holds, so that the
  // next screen reads it.
  service.getLogin().aadhaarLinkedWithUserId = 'N';
  await press('Try another method');
  await tick('[name=userOption]');
  await press('Continue');
  expect(shown()).toContain('Link your PAN with your Aadhaar');
  await press('Back');
  expect(url.value).toBe('/offline/submit_login_password');
  await askForPortalOtp();
  expect(url.value).toBe('/offline/enter_pravex_otp');
});

test('a code of Aadhaar does not go with the marks of one that the portal has sent', async () => {
  await askForPortalOtp();
  await press('Back');
  await press('Try another method');
  await tick('[name=userOption]');
  await press('Continue');
  await enterOtp();
  expect(lastLogin().otp).toBe(OTP);
  // These two fields describe a code sent by the portal. They must be gone although one was asked
  // for earlier in the same login.
  expect(lastLogin()).not.toHaveProperty('otpSourceFlag');
  expect(lastLogin()).not.toHaveProperty('transactionId');
});

test.each([
  ['11', 'Verify the return'],
  ['14', 'Upload the return'],
])('after an original, a return under section code %s leads to "%s"', async (section, button) => {
  state.formData.IncomeTaxSec = section;
  // Both the section and the earlier filing are set before the login, because the screen at its
  // end chooses its button by them.
  state.filed = service.newFiling('77', PAN, 'of an earlier version');
  await byPassword();
  expect(shown()).toContain('This one was not filed.');
  expect(find('[type=submit]').textContent).toBe(button);
});

test('an address of the login shows nothing before its step is taken', async () => {
  // The user ID has been accepted but no password or code given, so the address leads back to the
  // first step.
  navigate('offline/upload_return');
  await passes();
  expect(url.value).toBe('/offline/submit_login');
  // Replaces the return that had a PAN with one begun without any values, and now the login leads
  // to the start page.
  startReturn();
  navigate('offline/try_another');
  await passes();
  expect(url.value).toBe('/offline/index_page');
});

test('a page of the verification leads back while its return is not filed, or not verified', async () => {
  const page = (name: string) => `fy_ITR7/verification_screens_itr7/${name}`;
  const check = 'fy_ITR7/preview_screens_3_itr7/error_list_itr7';
  const [choice, done] = ['complete_ur_verification_ITR7', 'verified_your_return_itr7'];
  // The keys are page names with “_1” added, and the values are the paths without the leading
  // slash that `url` has.
  paths.pagesPathInfo = {
    error_list_itr7_1: check,
    [`${choice}_1`]: page(choice),
    [`${done}_1`]: page(done),
  };
  navigate(page(done));
  await passes();
  expect(url.value).toBe(`/${check}`);
  // Now the return counts as filed but not verified, so the same address leads to the choice of a
  // verification instead of the list of errors.
  state.filed = service.newFiling('77', PAN, '');
  navigate(page(done));
  await passes();
  expect(url.value).toBe(`/${page(choice)}`);
});
