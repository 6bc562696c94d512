/*
 * Lists the opening screens, without an account and as a member.
 */
import type { Pictures } from '../lib/picture';

export const pictures: Pictures = {
  start: { route: '/' },
  'start, invited': { route: '/@riverside' },
  home: { route: '/', as: 'member' },
};
