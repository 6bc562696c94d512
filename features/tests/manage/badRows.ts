import { csvCell, csvText, quotedCell, readCsvRows } from '@/contract/agreed/csv';

/** A line that ends in a carriage return alone ends for `readCsvRows`, too. */
const cellOf = (text: string) => (text.includes('\r') ? quotedCell(text) : csvCell(text));

/** The head of a file and those of its rows, counted from 1, as they stood: they are read in again. */
export function badRowsCsv(csv: string, rows: readonly number[]) {
  const kept = readCsvRows(csv).filter((_, at) => at === 0 || rows.includes(at + 1));
  return `${csvText(kept.map((cells) => cells.map(cellOf)))}\n`;
}

export const badRowsName = (name: string) => `${name.replace(/\.[^.]*$/, '') || 'questions'}-bad-rows.csv`;
