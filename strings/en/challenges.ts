/** The challenges that a creator runs. */
export const challenges = {
  title: 'Challenges',
  purpose: 'Something that a group does every day for a while.',
  add: 'New challenge',
  none: 'No challenges yet',
  noneBody: 'Pick a group, a start and a number of days.',
  draft: 'Draft',
  running: 'Live',
  soon: 'Upcoming',
  draftMeta: (date: string, days: number) => `Starts ${date} · ${days === 1 ? '1 day' : `${days} days`}`,
  runningMeta: (today: number, days: number, people: number, group: string) =>
    `Day ${today} of ${days} · ${people} taking part · ${group}`,
  soonMeta: (date: string, people: number, group: string) => `Starts ${date} · ${people} so far · ${group}`,
  checkinsN: (count: number) => (count === 1 ? '1 check-in today' : `${count} check-ins today`),
  end: 'End it',
};
