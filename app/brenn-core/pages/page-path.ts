import { guarded } from '../../../engine/members';
import { pdmsInfo } from '../platform/environment';
import { state } from '../return/return-state';

/** The table of routes, which scripts can also read and write. */
export const paths = {
  pagesPathInfo: {} as Record<string, string>,
  isOfflineUtility: false,
  /** The route of a page by its name; the name itself if the table lacks the page. */
  getPagePath: (page: string): string => pathOf(page) ?? page,
};
const ownPath = paths.getPagePath;

/**
 * The route of a page. A script may have replaced the function in `paths`; if that finds no route, the original is
 * used.
 */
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
