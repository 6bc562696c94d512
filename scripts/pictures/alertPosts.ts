/*
 * Lists pictures of alert posts: the lists, single posts, the forms for new ones and a chat that
 * holds them. Both communities' routes are built once at the top, and the helpers add a post's
 * path and the person. The same route often appears twice with different people, so that what a
 * reader sees can be compared with what the team sees.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const riverside = `/community/${demoId('community riverside')}`;
const ledger = `/community/${demoId('community ledger')}`;
/**
 * Takes a finished community route, not a handle: `at(riverside, 'deal vest')` ends in the id made
 * from `post deal vest`.
 */
const at = (community: string, key: string) => `${community}/alerts/${demoId(`post ${key}`)}`;
const member = (route: string) => ({ route, as: 'member' }) as const;
const creator = (route: string) => ({ route, as: 'creator' }) as const;

export const pictures: Pictures = {
  'alert posts, deals': member(`${riverside}/alerts`),
  'alert posts, market notes': member(`${ledger}/alerts`),
  'alert posts, as their team sees them': creator(`${riverside}/alerts`),
  'alert post, a job': member(at(riverside, 'job coach')),
  'alert post, a deal': member(at(riverside, 'deal headlamp')),
  'alert post, a deal for its team': creator(at(riverside, 'deal vest')),
  'alert post, a market note': member(at(ledger, 'note index')),
  'alert post, a market note for its team': { route: at(ledger, 'note index'), as: 'creator2' },
  'alert post, a new job': creator(`${riverside}/alerts/new?kind=job_alert`),
  'alert post, a new deal': creator(`${riverside}/alerts/new?kind=deal`),
  'alert post, a new market note': { route: `${ledger}/alerts/new?kind=market_note`, as: 'creator2' },
  'alert posts, in a chat': {
    route: `${riverside}/groups/${demoId('group riverside stall')}`,
    as: 'member',
    // The textbox shows that the chat is ready. Wheel events go to whatever lies under the
    // pointer, so it is moved over the page first. Thirty turns of 900 ask for 27,000 pixels
    // upwards, and the pause lets scrolling and loading settle, as `wheel` does not wait for them.
    act: async (page) => {
      await page.getByRole('textbox').waitFor();
      await page.mouse.move(200, 400);
      for (let turn = 0; turn < 30; turn++) await page.mouse.wheel(0, -900);
      await page.waitForTimeout(1500);
    },
  },
  'alert designs': { route: '/gallery?section=AlertDesigns' },
};
