export const quotedCell = (text: string) => `"${text.replaceAll('"', '""')}"`;

/** One cell of a CSV file: an amount, a date or a status. */
export function csvCell(value: string | number | null | undefined) {
  const text = String(value ?? '');
  return /[",\n]/.test(text) ? quotedCell(text) : text;
}

/** A cell with what people typed: without the apostrophe a spreadsheet would run "=1+1" as a formula. */
export const typedCell = (text: string | null | undefined) =>
  csvCell(text && /^[=+\-@\t]/.test(text) ? `'${text}` : text);

/** Cells that are written already, as a file. */
export const csvText = (rows: readonly (readonly string[])[]) =>
  rows.map((cells) => cells.join(',')).join('\n');

/** A file for spreadsheets: without its first mark, one on Windows reads Hindi as signs. */
export const csvFile = (rows: readonly (readonly string[])[]) => `\uFEFF${csvText(rows)}`;

/** The rows of a file, each a list of its cells. A blank line is a row with one empty cell. */
export function readCsvRows(text: string, separator = ','): string[][] {
  const rows: string[][] = [];
  let row: string[] = [];
  let cell = '';
  let quoted = false;
  const endCell = () => {
    row.push(cell);
    cell = '';
  };
  const endRow = () => {
    endCell();
    rows.push(row);
    row = [];
  };
  for (let at = text.startsWith('\uFEFF') ? 1 : 0; at < text.length; at += 1) {
    const sign = text[at]!;
    if (quoted) {
      if (sign !== '"') cell += sign;
      else if (text[at + 1] === '"') {
        cell += sign;
        at += 1;
      } else quoted = false;
    } else if (sign === '"' && !cell) quoted = true;
    else if (sign === separator) endCell();
    else if (sign === '\n' || sign === '\r') {
      if (sign === '\r' && text[at + 1] === '\n') at += 1;
      endRow();
    } else cell += sign;
  }
  if (cell || row.length > 0) endRow();
  return rows;
}
