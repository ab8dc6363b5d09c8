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

/**
 * The part of the program that the landing page and the home screen do not need. It is loaded in the background; a
 * screen that needs it is shown as soon as it has arrived.
 */
export const program = signal<typeof import('./program')>();

/** The window: header, table of contents, and the shown screen or page. */
export function AppComponent() {
  const page = program.value?.shownPage();
  const isReturnPage = page !== undefined;
  // The first pages, on which form and status are chosen, have no table of contents: there are no schedules yet.
  const hasContents = !!page?.startsWith('fy_');
  const isLanding = atLanding();
  const Early = isLanding ? LandingComponent : url.value === HOME ? IndexComponent : undefined;
  const Screen = Early ?? program.value?.RoutedScreen;
  /** Until the screen is loaded, the home screen is shown behind the busy indicator. */
  const Shown = Screen ?? IndexComponent;
  return (
    <>
      {/* Must come first, so that it is closed before the next screen sets the focus. */}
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
