/*
 * Lists pictures of a community's page for different people, opened at different tabs and sections
 * through the query. Most wait with `filled` before the picture; the others press a button to open
 * something on top, or just show the gallery.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const pageOf = (handle: string) => `/community/${demoId(`community ${handle}`)}`;
const route = pageOf('riverside');
/**
 * The element with this id stands for the page having been filled; without the wait a picture
 * could catch it half loaded.
 */
const filled = (page: Page) => page.locator('#section-more').waitFor();
/**
 * Returns an `act` that presses the named buttons in the given order. Each press is awaited, so a
 * later name may belong to a button that an earlier press brings up.
 */
const presses =
  (...names: RegExp[]) =>
  async (page: Page) => {
    for (const name of names) await page.getByRole('button', { name }).first().click();
  };

export const pictures: Pictures = {
  'community page': { route, as: 'member', act: filled },
  'community page of its creator': { route, as: 'creator', act: filled },
  'community page at its reels': { route: `${route}?tab=reels`, as: 'member', act: filled },
  'community page in its tab': { route: '/community', as: 'member', act: filled },
  'community page at its shop': { route: `${route}?show=shop`, as: 'member', act: filled },
  'community page at its end': { route: `${pageOf('promptly')}?show=add`, as: 'creator2', act: filled },
  'community page with a widget': { route: pageOf('promptly'), as: 'moderator', act: filled },
  'community page, switching': { route, as: 'member', act: presses(/switch community|कम्युनिटी बदलें/) },
  'community page, inviting': {
    route: `${route}/groups/${demoId('group riverside updates')}/about`,
    as: 'member',
    act: presses(/^(Invite|बुलाएँ)$/),
  },
  'community page, pieces': { route: '/gallery?section=CommunityPieces', as: 'member' },
};
