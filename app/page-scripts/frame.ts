/** The functions of a page that its markup and the program call by name. */
export type PageHooks = Record<string, (...args: never[]) => unknown>;

/**
 * The script of a page, which runs before the page is filled: it binds event handlers and returns the functions of the
 * page. Each script is a bundle of its own, so it imports only modules without state and reaches the program through
 * global names.
 */
export type PageScript = () => PageHooks | void;

/** Runs the script of a page each time the page is shown, and logs when it has ended, even if it failed. */
export function runPageScript(page: string, script?: PageScript) {
  try {
    window.definePageHooks(script?.() ?? {});
    try {
      window.loadPageData(' ');
    } catch (error) {
      console.error(error);
    }
  } catch (error) {
    console.error(`Error in ${page} script :: `, error);
  }
  console.log(`${page} scripts loading ended..!`);
}
