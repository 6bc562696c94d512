import type { CardPosts } from './CardPosts';

export const offerPosts: CardPosts = {
  stall: [
    { by: 'meera', at: '200d 09:00', text: 'Welcome to the stall: all that the club offers, in one place.' },
  ],
  board: [{ by: 'meera', at: '200d 09:05', text: 'Notices and links that are worth keeping.' }],
};
