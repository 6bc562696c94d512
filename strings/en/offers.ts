export const offers = {
  tile: 'From Book & buy',
};
