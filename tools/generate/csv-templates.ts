import { SENSE, type ElementData, type PageData } from '../../form/define';

/** File names that differ from the name of the table. */
const NAMES: Record<string, string> = { TCSSalaryDtls: 'TCSDetails' };

const allOf = (elements: ElementData[]): ElementData[] =>
  elements.flatMap((element) => [element, ...('elements' in element ? allOf(element.elements) : [])]);

/** An empty CSV file with headings for each table that can be imported. */
export const csvTemplates = (pages: PageData[]): Record<string, string> =>
  Object.fromEntries(
    pages.flatMap(({ body, tables }) =>
      allOf(body).flatMap((element) => {
        if (element.is !== 'rows' || !element.csv) return [];
        const headings = tables[element.table].fields
          .filter(({ kind, computed, helps }) => kind !== 'check' && kind !== 'shown' && !computed && !helps)
          .map(({ label }) => label.split(SENSE)[0].replace(/[,\s]+/g, ' '));
        return [[`pdf/${NAMES[element.table] ?? element.table}_download.csv`, `\ufeff${headings.join()}\n`]];
      }),
    ),
  );
