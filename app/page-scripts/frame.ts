/** Functions of a page that its markup and the program call by name. */
export type PageHooks = Record<string, (...args: never[]) => unknown>;

/**
 * What a page's own script does before the page is filled: it binds its handlers and gives its functions. Each
 * script is a bundle of its own: it imports only what holds no state, and reaches the program through its global names.
 */
export type PageScript = () => PageHooks | void;

/** The frame of every page script. It runs at each display of its page, and always ends by saying so. */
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
