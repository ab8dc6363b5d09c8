const TEXT_OR_NUMBER = /"[^"\\]*(?:\\.[^"\\]*)*"|-?\d[\d.eE+-]*/g;

/**
 * Turns numbers that are too large for JavaScript into texts, since the number of a bank account would lose its last
 * digits.
 */
export const wholeNumbers = (json: string) =>
  json.replace(TEXT_OR_NUMBER, (found) =>
    Math.abs(Number(found)) > Number.MAX_SAFE_INTEGER ? `"${found}"` : found,
  );
