export const mto = {
  fileIn: (days: number) => (days === 1 ? 'File in 1 day' : `File in ${days} days`),
  shipsIn: (days: number) => (days === 1 ? 'Posted in 1 day' : `Posted in ${days} days`),
  changesFree: (count: number) => (count === 1 ? '1 free change' : `${count} free changes`),
  notTaking: (first: string) => `${first || 'The creator'} takes no orders right now`,
  pausedMeta: 'On a break',
  carryOn: 'Work that was ordered goes on.',
  monthFull: (month: string) => `${month} is full`,
  slotsOf: (taken: number, all: number) => `${taken} of ${all}`,
  fullWhy: (first: string, all: number, month: string) =>
    `${first || 'The creator'} takes ${all === 1 ? '1 order' : `${all} orders`} a month. You can order again in ${month}.`,
};
