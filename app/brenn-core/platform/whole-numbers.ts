const TEXT_OR_NUMBER = /"[^"\\]*(?:\\.[^"\\]*)*"|-?\d[\d.eE+-]*/g;

/** JSON with its longest numbers as texts: as a number, that of a bank account would lose its last digits. */
export const wholeNumbers = (json: string) =>
  json.replace(TEXT_OR_NUMBER, (found) =>
    Math.abs(Number(found)) > Number.MAX_SAFE_INTEGER ? `"${found}"` : found,
  );
