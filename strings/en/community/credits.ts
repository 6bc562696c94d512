export const credits = {
  unit: 'credits',
  mostPicked: 'Most picked',
  plusFree: (count: number) => `+${count} free`,
  refunded: 'Refunded',
  bought: 'Bought',
  earned: 'Earned',
  spent: 'Spent',
  consult: (minutes: number) => `Consult, ${minutes} min`,
  priority: 'Priority message',
};
