/** Hindi and wide digits as others, and every stroke as a minus. */
export const normaliseSigns = (text: string) =>
  text
    .normalize('NFKC')
    .replace(/[०-९]/g, (digit) => String(digit.charCodeAt(0) - '०'.charCodeAt(0)))
    .replace(/[‒–—−]/g, '-');
