/**
 * The script of pages that need no functions of their own. `runPageScript` still calls `loadPageData`, which other
 * scripts may have replaced.
 */
export default () => {};
