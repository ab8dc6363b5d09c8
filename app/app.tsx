import { ErrorComponent } from './brenn-core/alert';
import { AskComponent } from './brenn-core/ask';
import { url } from './brenn-core/router';
import { service } from './brenn-core/services';
import { SpinnerComponent } from './brenn-core/spinner';
import { Contents } from './shell/contents';
import { page_footerComponent as Footer } from './shell/footer';
import { page_headerComponent as Header } from './shell/header';
import { ProgramGone } from './shell/program-gone';
import { RoutedScreen, shownPage } from './screens';

const LANDING = ['/', '/landing_page'];

/** The window: whose return is open above, its contents beside, the screen or page in the middle. */
export function AppComponent() {
  const { offlineFlag } = service;
  const page = shownPage();
  const isReturnPage = page !== undefined;
  // The choice of the form and of the status come before there are any schedules.
  const hasContents = !!page?.startsWith('fy_');
  const isLanding = LANDING.includes(url.value);
  return (
    <>
      {/* First, so that it has given the page free again before the next screen takes the focus. */}
      <SpinnerComponent />
      {offlineFlag && <Header isReturnPage={isReturnPage} hasContents={hasContents} />}
      <div class={`frame ${hasContents ? 'with-contents' : ''}`}>
        {hasContents && <Contents />}
        <main
          id="maindiv"
          class={isLanding ? 'inContainer' : 'inContainer mt130 mrg120B'}
          style={{ height: isLanding ? '100%' : 'auto' }}
        >
          <RoutedScreen />
        </main>
      </div>
      {offlineFlag && !isReturnPage && <Footer />}
      <AskComponent />
      <ErrorComponent />
      <ProgramGone />
    </>
  );
}
