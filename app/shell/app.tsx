/*
 * Builds the frame around the routed screen. Whether a return page is on view decides about the
 * contents and the footer, while the landing addresses affect just the class and height of the
 * main area.
 */
import { url } from '../brenn-core/router';
import { Busy } from './busy';
import { Contents } from './contents';
import { page_footerComponent as Footer } from './footer';
import { page_headerComponent as Header } from './header';
import { RoutedScreen, shownPage } from './screens';

const LANDING = ['/', '/landing_page'];

/** The window: whose return is open above, its contents beside, the screen or page in the middle. */
export function AppComponent() {
  // An address of a return page is not enough: without an open return this is false, and the
  // footer is shown instead of the contents.
  const isReturnPage = !!shownPage();
  const isLanding = LANDING.includes(url.value);
  return (
    <>
      <Header isReturnPage={isReturnPage} />
      <div class={`frame ${isReturnPage ? 'with-contents' : ''}`}>
        {isReturnPage && <Contents />}
        <main
          id="maindiv"
          class={isLanding ? 'inContainer' : 'inContainer mt130 mrg120B'}
          style={{ height: isLanding ? '100%' : 'auto' }}
        >
          <RoutedScreen />
        </main>
      </div>
      {!isReturnPage && <Footer />}
      <Busy />
    </>
  );
}
