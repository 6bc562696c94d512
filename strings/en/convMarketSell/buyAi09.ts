/**
 * Introduces something built for one buyer, with its maker as {0}.
 */
export const buyAi09 = {
  titleBuiltForYou: 'Built for you',
  subBookBuy: 'Book & buy · {0}',
  purpose0BuildsIt: '{0} builds it for you, around the way you work.',
  sectionHowItWorks: 'How it works',
};
