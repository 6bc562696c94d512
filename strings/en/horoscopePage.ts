export const horoscopePage = {
  period: 'Period',
  periods: { day: 'Today', week: 'This week', month: 'This month' },
  allSigns: 'All signs',
  makeMine: (sign: string) => `Make ${sign} my sign`,
  nowMine: (sign: string) => `${sign} is your sign now`,
  areas: { career: 'Career', money: 'Money', love: 'Love', health: 'Health' },
  levels: ['Hard', 'Slow', 'Steady', 'Good', 'Very good'],
};
