import { SENSE, type ElementData, type PageData } from '../../form/define';

/** Names of CSV files that differ from the name of their table. */
const NAMES: Record<string, string> = { TCSSalaryDtls: 'TCSDetails' };

const allOf = (elements: ElementData[]): ElementData[] =>
  elements.flatMap((element) => [element, ...('elements' in element ? allOf(element.elements) : [])]);

/** Creates a CSV file for each table that can be imported, with headings but no rows. */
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
