/** Reading questions from a file. */
export const sellForm = {
  checkedTitle: (good: number, of: number) => `${good} of ${of} can be added`,
  importedTitle: (added: number, of: number) => `${added} of ${of} added`,
  importedSub: (bad: number, file: string) =>
    [bad > 0 && (bad === 1 ? '1 row was left out' : `${bad} rows were left out`), file]
      .filter(Boolean)
      .join(' · '),
  rowN: (row: number) => `Row ${row}`,
  badRows: 'Save these rows',
  add: (count: number) => (count === 1 ? 'Add 1 question' : `Add ${count} questions`),
  done: 'Done',
};
