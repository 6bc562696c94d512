/**
 * Words the list for switching between communities, split into those one runs and those one
 * joined.
 */
export const switchCommunity = {
  title: 'Your communities',
  open: (name: string) => `${name}, switch community`,
  here: 'You’re here',
  unread: (count: number) => `${count} unread`,
  search: 'Search your communities',
  running: 'You run',
  joined: 'You’re in',
  noMatch: (typed: string) => `None of your communities matches “${typed}”.`,
  soldOut: 'Sold out',
  // Zero is not treated specially; soldOut is the separate text for that.
  onlyLeft: (stock: number) => `Only ${stock} left`,
  left: (stock: number) => `${stock} left`,
};
