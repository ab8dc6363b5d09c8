/** What the shared behaviour has to do at the moments of a page's life. */
import { editorOpened, pageIsLeft, pageMade, pageShown } from '../brenn-core/moments';
import { agCallbackUtils } from './ag-callback-utils';
import { defineMembers } from './page-members';
import { modaldisableOptionSelected } from './tables';

export function followPages() {
  pageMade.add((page) => defineMembers(page as Parameters<typeof defineMembers>[0]));
  pageShown.add(() => agCallbackUtils.pageCallBack());
  pageIsLeft.add(() => agCallbackUtils.hidePopovers());
  editorOpened.add((editor, table, isNew) => modaldisableOptionSelected(editor, table, !isNew));
}
