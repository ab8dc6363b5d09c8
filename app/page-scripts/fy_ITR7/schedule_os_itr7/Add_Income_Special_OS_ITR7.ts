import type { Row } from '../../../../engine/context';

const TABLES = ['OthersGrossDtls', 'PTIOthersGrossDtls', 'TaxAccmltdBalRecPFDtls', 'NRIDTAADtlsSchOS'];
/** Unlike elsewhere, a no is an answer here. */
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

/** Drops the rows that hold nothing but what a new row has. */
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
