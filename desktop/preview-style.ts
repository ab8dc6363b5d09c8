/** A text as a CSS string, with special characters escaped. */
const quoted = (text: string) =>
  `"${text.replace(/[^\w ]/gu, (sign) => `\\${sign.codePointAt(0)!.toString(16)} `)}"`;

/** The style sheet of the printed return. The footer of each page shows the given text and the page number. */
export const previewStyle = (foot: string, page: string) => `
@page {
  size: A4;
  margin: 16mm 16mm 20mm;
  font: 8pt latin, latin-ext, devanagari, sans-serif;
  color: #555;
  @bottom-left { content: ${quoted(foot)}; }
  @bottom-right { content: ${quoted(page)} counter(page) " / " counter(pages); white-space: nowrap; }
}
body { margin: 0; font: 9pt/1.4 latin, latin-ext, devanagari, sans-serif; color: #111; }
header { border-bottom: 1.5pt solid #0a675e; padding-bottom: 3mm; }
header > p { font-size: 12pt; font-weight: 600; display: block; border: 0; padding: 0; }
.short { margin-top: 2mm; border-top: .25pt solid #ccc; }
.short p:last-child { border: 0; }
.short b { font-weight: 600; }
header .draft { margin-top: 2mm; color: #b3261e; }
header ul { margin: 0; padding-left: 4mm; }
nav { columns: 2; column-gap: 10mm; margin-top: 4mm; font-size: 8.5pt; }
nav h2 { column-span: all; }
nav a { display: flex; justify-content: space-between; gap: 4mm; padding: .5mm 0; border-bottom: .25pt solid #ccc; color: inherit; text-decoration: none; break-inside: avoid; }
h1, h2, h3, h4, h5, h6 { break-after: avoid; font-weight: 600; margin: 0; }
h1 { font-size: 15pt; }
/* The padding keeps the signs above Hindi letters on their page. */
h2 { font-size: 12pt; color: #0a675e; margin-top: 7mm; padding-top: 1mm; border-bottom: .75pt solid #0a675e; }
h3 { font-size: 10pt; margin-top: 3mm; padding-top: 1mm; }
h4, h5, h6 { font-size: 9pt; margin-top: 2mm; padding-top: 1mm; }
small { color: #555; }
p { break-inside: avoid; margin: 0; padding: .8mm 0; display: grid; align-items: baseline; grid-template-columns: 3fr 2fr; gap: 6mm; border-bottom: .25pt solid #ccc; }
b { font-weight: 400; }
.amount { font-variant-numeric: tabular-nums; }
.amount b, td.amount, th.amount { text-align: right; }
td.amount { white-space: nowrap; }
.row { columns: 2; column-gap: 6mm; break-inside: avoid; }
.row + p { margin-top: 1mm; }
.row p { gap: 3mm; grid-template-columns: 1fr fit-content(60%); }
.row b { text-align: right; }
.signature { margin-top: 12mm; }
.note { display: block; border: 0; }
section:has(.declared) { break-inside: avoid; }
.sum { break-before: avoid; justify-content: end; grid-template-columns: auto minmax(24mm, auto); border: 0; }
.sum b { font-weight: 600; }
.nil { margin-top: 2mm; }
.nil span { font-weight: 600; }
section > .nil:first-child span { font-size: 12pt; color: #0a675e; }
table { width: 100%; border-collapse: collapse; font-size: 8pt; margin-top: 1mm; }
th { text-align: left; vertical-align: bottom; font-weight: 600; border-bottom: .75pt solid #555; }
th, td { padding: 1mm 1.5mm 1mm 0; }
td { vertical-align: top; border-bottom: .25pt solid #ccc; }
.title { padding: 0; border: 0; line-height: 1.4; }
tr { break-inside: avoid; }
/* What is short stays on one page. */
table:not(.lists, :has(> tbody > tr:nth-child(12))), .lists:not(:has(> tbody > tr:nth-child(3), table)) { break-inside: avoid; }
thead, thead tr { break-after: avoid; }
tbody > tr:first-child { break-before: avoid; }
.lists { font-size: inherit; }
.lists > tbody > tr { break-inside: auto; }
:is(td, th).amount + :not(.amount) { padding-left: 2mm; }
i { color: #555; font-style: normal; font-weight: 400; white-space: nowrap; }
.lines { border-collapse: separate; border-spacing: 0; font-size: 8.5pt; font-variant-numeric: tabular-nums; }
.lines .number { width: 11mm; color: #555; white-space: nowrap; }
.lines .amount { width: 24mm; padding-right: 0; }
.lines .words { width: 48mm; }
.lines .amount + .amount { padding-left: 2mm; }
.lines :is(.heading, .above, .subtotal, .total) td { font-weight: 600; }
.lines :is(.heading:not(.text), .text:has(+ :not(.text))) { break-after: avoid; }
.lines tr:is(.subtotal, .total, :last-child) { break-before: avoid; }
.lines .subtotal:not(:first-child) :is(.parts, :not(.parts) + .amount:not(:empty)) { border-top: .75pt solid #111; }
.lines .total td { background: #e0eeec; border-top: .75pt solid #0a675e; }
.lines tr:nth-child(-n+2):not(:last-child) { break-after: avoid; }
/* What is wider than the paper would shrink every page. */
.wide { table-layout: fixed; font-size: 7.5pt; }
.wide .number { width: 7mm; }
.wide .amount { width: auto; }
.wide td { border: 0; }
.wide .text td { padding-bottom: 0; border-top: .25pt solid #ccc; }
`;
