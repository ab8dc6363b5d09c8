import type { FunctionComponent } from 'preact';
import { useEffect } from 'preact/hooks';
import { openAlert } from './brenn-core/dialogs/alert';
import { navigate, url } from './brenn-core/platform/router';
import { opened, state } from './brenn-core/return/return-state';
import { t } from './brenn-core/texts/translate';
import { getPagePath, paths } from './brenn-core/pages/page-path';
import { import_draft_ITR_filled_onlineComponent } from './offline/import/draft-file';
import { import_pre_filled_dataComponent } from './offline/import/prefill-file';
import {
  DownloadYourPreFilledDataComponent,
  import_pre_filled_checkexistsComponent,
  NewReturnComponent,
} from './offline/pan-and-year';
import { SubmitLoginOtpComponent, SubmitLoginOtpGenerateComponent } from './offline/portal/aadhaar-otp';
import { GenerateEvcBanklistComponent } from './offline/portal/bank-list';
import { DscVerificationComponent } from './offline/portal/certificate';
import { stepBefore } from './offline/portal/login';
import { SubmitLoginPasswordComponent } from './offline/portal/password';
import { EnterPravexOtpComponent, PravexOtpComponent } from './offline/portal/portal-otp';
import { TryAnotherComponent } from './offline/portal/try-another';
import { upload_returnComponent } from './offline/portal/upload';
import { SubmitLoginComponent } from './offline/portal/user-id';
import { PrefillReturnsComponent } from './offline/prefill-returns';
import { isQuestionRoute, QuestionnaireComponent } from './offline/questionnaire';
import { download_pre_filled_jsonComponent, imported_pre_filled_jsonComponent } from './offline/summaries';
import { ReturnPageView } from './return-page/view';
import { PageNotFoundComponent } from './shell/not-found';

const loginScreens: Record<string, FunctionComponent> = {
  '/offline/submit_login': SubmitLoginComponent,
  '/offline/submit_login_password': SubmitLoginPasswordComponent,
  '/offline/submit_login_otp': SubmitLoginOtpComponent,
  '/offline/submit_login_otp_generate': SubmitLoginOtpGenerateComponent,
  '/offline/pravex_otp': PravexOtpComponent,
  '/offline/enter_pravex_otp': EnterPravexOtpComponent,
  '/offline/try_another': TryAnotherComponent,
  '/offline/upload_return': upload_returnComponent,
};

const screens: Record<string, FunctionComponent> = {
  ...loginScreens,
  '/offline/prefil_returns': PrefillReturnsComponent,
  '/offline/download_your_pre_filled_data': DownloadYourPreFilledDataComponent,
  '/offline/import_pre_filled_checkexists': import_pre_filled_checkexistsComponent,
  '/offline/new_return': NewReturnComponent,
  '/offline/generate_evc_banklist': GenerateEvcBanklistComponent,
  '/dsc_verification': DscVerificationComponent,
  '/offline/import_pre_filled_data': import_pre_filled_dataComponent,
  '/offline/import_draft_ITR_filled_online': import_draft_ITR_filled_onlineComponent,
  '/offline/download_pre_filled_json': download_pre_filled_jsonComponent,
  '/offline/imported_pre_filled_json': imported_pre_filled_jsonComponent,
};

/** Whether this is the id of a return page. The pages of the questionnaire have routes too, but belong to no return. */
export const isPage = (id: string) =>
  !isQuestionRoute(`/${id}`) && Object.values(paths.pagesPathInfo).includes(id);

/** The id of the return page on view, if there is one. */
export function shownPage(): string | undefined {
  // Reading `opened` renders the page again when another return is opened.
  void opened.value;
  const id = url.value.slice(1);
  return state.formData.itrType && isPage(id) ? id : undefined;
}

const VERIFICATION = 'fy_ITR7/verification_screens_itr7/';

/**
 * Some pages of the verification can't be shown before the return is filed or verified. Returns the screen to show
 * instead of such a page, and the reason.
 */
function beforeVerified(page: string): RedirectProps | undefined {
  if (!page.startsWith(VERIFICATION)) return;
  if (!state.filed)
    return { route: getPagePath('error_list_itr7'), why: 'The portal does not have this return yet.' };
  const isDone = page.endsWith('/verified_your_return_itr7');
  if (isDone && state.filed.verification !== 'verified')
    return {
      route: getPagePath('complete_ur_verification_ITR7'),
      why: 'This return is still to be verified.',
    };
}

/** Whether a screen needs an open return or pre-filled data that are not there, for example after a reload. */
const lacksItsReturn = (address: string) =>
  address.endsWith('_pre_filled_json') ? !state.prefillData : isPage(address.slice(1));

/**
 * The screen to show if the one at this address can't be shown now. The browser's "back" can lead to such an address.
 */
function redirectFrom(address: string): string | undefined {
  if (lacksItsReturn(address)) return 'offline/index_page';
  return address in loginScreens ? stepBefore(address) : undefined;
}

interface RedirectProps {
  route: string;
  why?: string;
}

function Redirect({
  route,
  why = route === 'offline/submit_login'
    ? 'Log in to the portal first.'
    : 'No return is open here. Open yours from the list.',
}: RedirectProps) {
  useEffect(() => {
    openAlert({ message: () => t(why), icon: 'warning' });
    navigate(route, true);
  }, []);
  return null;
}

export function RoutedScreen() {
  const page = shownPage();
  const before = page && beforeVerified(page);
  if (before) return <Redirect key={url.value} {...before} />;
  if (page) return <ReturnPageView key={opened.value} id={page} />;
  if (isQuestionRoute(url.value)) return <QuestionnaireComponent key={url.value} />;
  const instead = redirectFrom(url.value);
  if (instead) return <Redirect key={url.value} route={instead} />;
  const Screen = screens[url.value] ?? PageNotFoundComponent;
  return <Screen key={url.value} />;
}
