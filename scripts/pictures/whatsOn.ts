/*
 * Pictures the finder for events, single events, the plan and the calls of one community.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const finder = '/discover?tab=whatson';

/**
 * `%3A` is an encoded colon, so the last part of the path reads `event:` followed by the id.
 */
const item = (name: string) => `/whats-on/event%3A${demoId(`event ${name}`)}`;

/**
 * Waits a fixed 1.2 seconds after the click, because it serves several screens and has no single
 * element to wait for.
 */
const press =
  (name: RegExp): Pictures[string]['act'] =>
  async (page) => {
    await page.getByRole('button', { name }).first().click();
    await page.waitForTimeout(1200);
  };

export const pictures: Pictures = {
  'whats on finder': { route: finder, as: 'member' },
  'whats on search': { route: `${finder}&q=run`, as: 'newcomer' },
  'whats on filters': { route: finder, as: 'member', act: press(/^(Filters|फ़िल्टर)/) },
  'whats on trip': { route: item('riverside monsoon-trek'), as: 'member' },
  'whats on paid join': { route: item('respawn finals'), as: 'newcomer', act: press(/and book|जुड़कर बुक/) },
  'whats on plan': { route: '/whats-on/plan', as: 'member' },
  'whats on calls': { route: `/whats-on/calls?communityId=${demoId('community ledger')}`, as: 'member' },
};
