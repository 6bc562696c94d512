/*
 * Shows two sections of the gallery to a member, one of them after a star sign has been chosen.
 */
import type { Pictures } from '../lib/picture';

export const pictures: Pictures = {
  'niche cards': { route: '/gallery?section=NicheCards', as: 'member' },
  'niche cards horoscope': {
    route: '/gallery?section=HubCards&family=posts',
    // Picks the sign on each card that offers it; all() does not wait for cards to appear.
    act: async (page) => {
      for (const leo of await page.getByRole('radio', { name: /^(Leo|सिंह)$/ }).all()) await leo.click();
    },
  },
};
