/** The names and lines of a niche's two shop places, where it sells one category in a place of its own. */
export const shopSplit = {
  parenting_kids: {
    first: 'Toys and kits',
    firstLine: 'Sent to your home',
    second: 'Printables',
    secondLine: 'Print them and begin',
  },
  lifestyle_fashion: {
    first: 'Shop',
    firstLine: 'Pieces to wear and keep',
    second: 'Presets',
    secondLine: 'The same colours for your photos',
  },
  travel: {
    first: 'Travel gear',
    firstLine: 'What goes in the bag',
    second: 'Guides',
    secondLine: 'Routes, stays and costs',
  },
  spiritual_astrology: {
    first: 'Shop',
    firstLine: 'Books, charts and gemstones',
    second: 'Puja items',
    secondLine: 'All that a ritual needs',
  },
};
