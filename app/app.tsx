import { signal } from '@preact/signals';
import { ErrorComponent } from './brenn-core/dialogs/alert';
import { AskComponent } from './brenn-core/dialogs/ask';
import { loading } from './brenn-core/dialogs/busy';
import { ReadOut } from './brenn-core/dialogs/read-out';
import { SpinnerComponent } from './brenn-core/dialogs/spinner';
import { url } from './brenn-core/platform/router';
import { onDesktop } from './brenn-core/platform/where';
import { IndexComponent } from './offline/home/index-page';
import { LandingComponent } from './offline/landing';
import { Contents } from './shell/contents';
import { page_footerComponent as Footer } from './shell/footer';
import { page_headerComponent as Header } from './shell/header';
import { ProgramGone } from './shell/program-gone';

const LANDING = ['/', '/landing_page'];
export const atLanding = () => LANDING.includes(url.value);
const HOME = '/offline/index_page';

/** All that the landing page and the home screen do without. Whoever goes on sooner is taken there when it has come. */
export const program = signal<typeof import('./program')>();

/** The window: whose return is open above, its contents beside, the screen or page in the middle. */
export function AppComponent() {
  const page = program.value?.shownPage();
  const isReturnPage = page !== undefined;
  // The choice of the form and of the status come before there are any schedules.
  const hasContents = !!page?.startsWith('fy_');
  const isLanding = atLanding();
  const Early = isLanding ? LandingComponent : url.value === HOME ? IndexComponent : undefined;
  const Screen = Early ?? program.value?.RoutedScreen;
  /** Until the screen has come, the home screen stays on view behind the busy sign. */
  const Shown = Screen ?? IndexComponent;
  return (
    <>
      {/* First, so that it has given the page free again before the next screen takes the focus. */}
      <SpinnerComponent isOpen={loading.value || !Screen} />
      {onDesktop() && <Header isReturnPage={isReturnPage} hasContents={hasContents} />}
      <div class={`frame ${hasContents ? 'with-contents' : ''}`}>
        {hasContents && <Contents />}
        <main
          id="maindiv"
          class={isLanding ? 'inContainer' : 'inContainer mt130 mrg120B'}
          style={{ height: isLanding ? '100%' : 'auto' }}
        >
          <Shown />
        </main>
      </div>
      {onDesktop() && !isReturnPage && <Footer />}
      <AskComponent />
      <ErrorComponent />
      <ReadOut />
      <ProgramGone />
    </>
  );
}
