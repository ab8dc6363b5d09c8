/** Converts Hindi and full-width digits to 0–9, and every kind of dash to a minus sign. */
export const normaliseSigns = (text: string) =>
  text
    .normalize('NFKC')
    .replace(/[०-९]/g, (digit) => String(digit.charCodeAt(0) - '०'.charCodeAt(0)))
    .replace(/[‒–—−]/g, '-');
