export const switcher = {
  admin: 'You run this',
  newForYou: (count: number) => (count === 1 ? '1 new for you' : `${count} new for you`),
};
