import type { Row } from '../../../../engine/context';

const TABLES = ['OthersGrossDtls', 'PTIOthersGrossDtls', 'TaxAccmltdBalRecPFDtls', 'NRIDTAADtlsSchOS'];
/** Values that count as empty. Unlike elsewhere, “No” is an answer here. */
const NOTHING: unknown[] = [
  null,
  undefined,
  '',
  '0',
  0,
  'select',
  'Select',
  'SELECT',
  '-- Select Category --',
];

/** Removes rows in which nothing was entered: they have only the default values of a new row. */
function removeDefaultObject() {
  for (const table of TABLES) {
    console.log(table);
    const rows = window.formData[table] as Row[] | undefined;
    if (rows)
      window.formData[table] = rows.filter((row) =>
        Object.values(row).some((value) => !NOTHING.includes(value)),
      );
  }
}

export default () => ({ removeDefaultObject });
