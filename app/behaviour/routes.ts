import { state } from '../brenn-core/return-state';

/** The forms that the program knows, by their solution id in the data files. */
export const pdmsInfo = { itrs: { itr7: 3045751 } as Record<string, number>, defaultSolutionId: 3045751 };

/** The route of a page by its name; the name itself when the page-path table has none. */
export function getPagePath(page: string): string {
  try {
    const paths = window.pagesPathInfo;
    const solution = pdmsInfo.itrs[String(state.formData.itrType)];
    const similar = () =>
      page && Object.keys(paths).find((key) => key.toLowerCase().includes(`${page.toLowerCase()}_`));
    return (
      paths[solution ? `${page}_${solution}` : page] ??
      paths[`${page}_${pdmsInfo.defaultSolutionId}`] ??
      paths[similar() || ''] ??
      page
    );
  } catch (error) {
    console.error('Error in getPagePath mehod :: ', error);
    return page;
  }
}
