/** For pages whose script is nothing but its frame: scripts hear that the page is filled. */
export default () => {};
