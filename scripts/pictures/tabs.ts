/*
 * Lists the main tabs and the first steps of a newcomer. Some routes are opened for a certain
 * account on purpose, as `/` shows a creator and a newcomer their own home.
 */
import type { Pictures } from '../lib/picture';

export const pictures: Pictures = {
  feed: { route: '/feed', as: 'member' },
  community: { route: '/community', as: 'member' },
  me: { route: '/me', as: 'member' },
  alerts: { route: '/activity', as: 'member' },
  studio: { route: '/studio', as: 'creator' },
  'home of a creator': { route: '/', as: 'creator' },
  'home of a newcomer': { route: '/', as: 'newcomer' },
  'find communities': { route: '/discover', as: 'newcomer' },
  'start a community': { route: '/create-community', as: 'newcomer' },
};
