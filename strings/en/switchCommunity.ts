export const switchCommunity = {
  soldOut: 'Sold out',
  onlyLeft: (stock: number) => `Only ${stock} left`,
  left: (stock: number) => `${stock} left`,
};
