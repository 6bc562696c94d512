import { hubMastermind } from '../hubMastermind';

import { dueWords } from '../dueWords';

export const buy = {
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
    reportLine: (about: string, hours: number) => `Ready in ${dueWords(hours)}${about ? ` · ${about}` : ''}`,
  },
  seeAllN: (count: number) => `See all ${count}`,
  dayWord: (days: number): string => (days === 1 ? 'day' : 'days'),
  notAdvice: 'For learning only. Nothing here is advice to buy or sell.',
  addHints: {
    learn: 'Teach a course',
    shop: 'Sell goods or files',
    one: 'Offer time with you',
    events: 'Set a date, fill the seats',
    batches: 'Teach a class together',
    tasks: 'Set work and review it',
    live: 'Go on camera',
    picks: 'Share what you use',
    challenges: 'A little every day',
    made_to_order: 'Take custom orders',
    mastermind: hubMastermind.creatorEmpty,
  },
  addMoreTitle: (name: string) => `Add more to ${name}`,
  addMoreLine: 'Members see a place once it has something in it.',
};
