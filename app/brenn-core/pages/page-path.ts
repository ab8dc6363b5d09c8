import { guarded } from '../../../engine/members';
import { pdmsInfo } from '../platform/environment';
import { state } from '../return/return-state';

/** What routes are made from; plain scripts reach it too. */
export const paths = {
  /** The route of each page, by its name. */
  pagesPathInfo: {} as Record<string, string>,
  isOfflineUtility: false,
  /** The route of a page by its name; the name itself when the page-path table has none. */
  getPagePath: (page: string): string => pathOf(page) ?? page,
};
const ownPath = paths.getPagePath;

/** A script may put its own in that place: a page for which it finds none is found as ever. */
export const getPagePath = (page: string) => guarded('', () => paths.getPagePath(page))() || ownPath(page);

const pathOf = guarded(
  undefined,
  (page: string): string | undefined => {
    const { pagesPathInfo } = paths;
    const solution = pdmsInfo.itrs[String(state.formData.itrType)];
    const similar = () =>
      page && Object.keys(pagesPathInfo).find((key) => key.toLowerCase().includes(`${page.toLowerCase()}_`));
    return (
      pagesPathInfo[solution ? `${page}_${solution}` : page] ??
      pagesPathInfo[`${page}_${pdmsInfo.defaultSolutionId}`] ??
      pagesPathInfo[similar() || '']
    );
  },
  'Error in getPagePath mehod :: ',
);
