import { csvCell, csvText, readCsvRows } from '@/contract/agreed/csv';

/** The head of a file and those of its rows, counted from 1, as they stood: they are read in again. */
export function badRowsCsv(csv: string, rows: readonly number[]) {
  const kept = readCsvRows(csv).filter((_, at) => at === 0 || rows.includes(at + 1));
  return `${csvText(kept.map((cells) => cells.map(csvCell)))}\n`;
}

export const badRowsName = (name: string) => `${name.replace(/\.[^.]*$/, '') || 'questions'}-bad-rows.csv`;
