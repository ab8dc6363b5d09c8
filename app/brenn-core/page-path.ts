import { guarded } from '../../engine/members';
import { state } from './return-state';
import { pdmsInfo } from './rules';

/** The route of a page by its name; the name itself when the page-path table has none. */
export const getPagePath = (page: string): string => pathOf(page) ?? page;

const pathOf = guarded(
  undefined,
  (page: string): string | undefined => {
    const paths = window.pagesPathInfo;
    const solution = pdmsInfo.itrs[String(state.formData.itrType)];
    const similar = () =>
      page && Object.keys(paths).find((key) => key.toLowerCase().includes(`${page.toLowerCase()}_`));
    return (
      paths[solution ? `${page}_${solution}` : page] ??
      paths[`${page}_${pdmsInfo.defaultSolutionId}`] ??
      paths[similar() || '']
    );
  },
  'Error in getPagePath mehod :: ',
);
