export const includedBuyer = {
  title: 'Includes access to:',
  line: (groups: string) => `Includes access to: ${groups}`,
  sub: 'You’re added as soon as you pay. No extra charge.',
  forLife: 'For life',
  whileInClass: 'For as long as you’re in the class',
  days: (count: number) => (count === 1 ? '1 day' : `${count} days`),
  daysFromStart: (count: number, date: string) =>
    `${count === 1 ? '1 day' : `${count} days`}, counted from the start on ${date}`,
  youreIn: 'You’re in:',
  until: (date: string) => `Until ${date}`,
  open: 'Open',
  youreInNote: 'The groups came with your purchase. We’ll remind you 3 days before access ends.',
  endsOn: (date: string) => `Your access ends ${date}`,
  cameWith: (item: string) => `Came with ${item}`,
};
