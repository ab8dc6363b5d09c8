/** The script of pages that need no functions of their own. Other scripts are still told that the page is filled. */
export default () => {};
