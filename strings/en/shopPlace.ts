/**
 * Words prices and stock in a shop, putting each value in as given.
 */
export const shopPlace = {
  insteadOf: (price: string, was: string) => `${price} instead of ${was}`,
  buy: 'Buy',
  add: 'Add',
  added: 'Added',
  inStock: (count: number) => `${count} in stock`,
  // Zero is falsy and becomes "Sold out"; inStock and left would print the 0.
  onlyLeft: (count: number) => (count ? `Only ${count} left` : 'Sold out'),
  left: (count: number) => `${count} left`,
  none: 'Nothing here yet',
  noneBody: 'New things will be here as soon as they are for sale.',
};
