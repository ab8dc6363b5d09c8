/** What a page's own script may do before the page is filled: name its hooks and bind its handlers. */
export type PageScript = () => void;

/** The frame of every page script. It runs at each display of its page, and always ends by saying so. */
export function runPageScript(page: string, script?: PageScript) {
  try {
    script?.();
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
