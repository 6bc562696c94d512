/**
 * Wording for outfits sold as several pieces: look serves a single one, looks the list of them.
 * Both switch between singular and plural by the count.
 */
export const looks = {
  look: {
    pickSizes: 'Pick your sizes',
    pickSizesSub: 'Then everything goes into your bag.',
    soldOut: 'Sold out',
    addPicked: (count: number) => (count === 1 ? 'Add 1 piece to bag' : `Add ${count} pieces to bag`),
    sizesFromTo: (first: string, last: string) => `Sizes ${first} to ${last}`,
    choices: (count: number, option: string) => `${option}: ${count} choices`,
  },
  looks: {
    title: 'Looks',
    pieces: (count: number) => (count === 1 ? '1 piece' : `${count} pieces`),
    // With several pieces the price is introduced by "from", so pass the lowest one; a single
    // piece shows its price plainly.
    line: (count: number, price: string) =>
      count === 1 ? `1 piece · ${price}` : `${count} pieces · from ${price}`,
  },
};
