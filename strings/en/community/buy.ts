export const buy = {
  all: 'All',
  more: 'Also here',
  seeAll: 'See all',
  manage: 'Manage',
  inStock: (stock: number) => `${stock} in stock`,
  verbs: {
    add: 'Add',
    book: 'Book',
    join: 'Join',
    new: 'New',
    open: 'Open',
    order: 'Order',
    start: 'Start',
    view: 'View',
  },
  hiddenLine: { shop: 'Nothing on sale yet' },
  consult: {
    reportLine: (about: string, hours: number) => `Ready in ${hours} h${about ? ` · ${about}` : ''}`,
  },
  addMoreTitle: (name: string) => `Add more to ${name}`,
  addMoreLine: 'Members see a place once it has something in it.',
};
