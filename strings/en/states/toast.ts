/**
 * Words the notice that follows adding something to the bag.
 */
export const toast = {
  addedToBag: (name: string) => `${name} is in your bag`,
};
