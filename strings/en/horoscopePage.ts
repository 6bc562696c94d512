import { ratings } from './lightKinds/ratings';

export const horoscopePage = {
  ...ratings,
  period: 'Period',
  periods: { day: 'Today', week: 'This week', month: 'This month' },
  allSigns: 'All signs',
  makeMine: (sign: string) => `Make ${sign} my sign`,
  nowMine: (sign: string) => `${sign} is your sign now`,
};
