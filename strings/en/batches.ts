export const batches = {
  hubLine: (count: number) => (count === 1 ? '1 batch' : `${count} batches`),
  hubLineMine: (name: string) => `You’re in ${name}`,
  hubEmptyCreator: 'Start your first batch',
  dayShort: { MO: 'Mon', TU: 'Tue', WE: 'Wed', TH: 'Thu', FR: 'Fri', SA: 'Sat', SU: 'Sun' },
  everyDay: 'Every day',
};
