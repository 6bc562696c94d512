import type { Pictures } from '../lib/picture';

export const pictures: Pictures = {
  start: { route: '/' },
  home: { route: '/', as: 'member' },
};
