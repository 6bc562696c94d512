export const moveRun = {
  csvTitle: 'Who has paid already?',
  csvPurpose:
    'Send a list with their phone numbers. Whoever joins with one of them is let in at once, without a request.',
  csvCounts: 'Send a list with their phone numbers, and you see how many of them have come.',
  csvTill:
    'Add a column “Paid till”, and your paid group is open to them until that day. Without it, paid groups ask everybody to pay.',
  csvTeam: 'Paid groups ask everybody to pay, unless the creator sends a list with the days.',
  noFile: 'No file yet',
  noFileMeta: 'A CSV file with phone and name',
  fileMeta: (count: number, time: string) => `${count === 1 ? '1 row' : `${count} rows`} · ${time}`,
  replace: 'Replace',
  choose: 'Choose',
  added: 'New on the list',
  updated: 'Updated',
  already: 'Already here',
  skipped: (count: number) => (count === 1 ? '1 row to check' : `${count} rows to check`),
  line: (line: number, reason: string) => `Line ${line}: ${reason}`,
  more: (count: number) => (count === 1 ? '1 more row' : `${count} more rows`),
  csvOptional: 'You can leave this out. Nobody has to be on a list to join.',
};
