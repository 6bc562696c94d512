export const challenge = {
  notStarted: (date: string) => `Starts ${date}`,
  ended: 'Ended',
  progress: (today: number, days: number, people: number) =>
    `Day ${today} of ${days} · ${people} taking part`,
  streak: (days: number) => `${days} in a row`,
  status: { upcoming: 'Upcoming', draft: 'Draft', published: 'Live', ended: 'Ended' },
  certNoneBody: (name: string | null | undefined) =>
    `Tick off every day${name ? ` of ${name}` : ''} and your certificate shows here, ready to share.`,
};
