/** Nothing but the frame: scripts hear that the page is filled. */
export default () => {};
