import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { PersonName } from '../lib/people';
import type { Pictures } from '../lib/picture';

const community = (handle: string) => demoId(`community ${handle}`);

/** Without a name, the person's first community; another one is pressed on home first. */
function place(section: string, as: PersonName, name?: RegExp): Pictures[string] {
  if (!name) return { route: `/hub/${section}`, as };
  const act = async (page: Page) => {
    await page.getByRole('button', { name }).first().click();
    await page.waitForURL(/\/community/);
    await page.goto(new URL(`/hub/${section}`, page.url()).href, { waitUntil: 'networkidle' });
  };
  return { route: '/', as, act };
}

const session = (handle: string, key: string): Pictures[string] => ({
  route: `/community/${community(handle)}/live/${demoId(`live ${handle} ${key}`)}`,
  as: 'member',
});

const BOTH = ['learn', 'shop', 'one', 'events', 'challenges', 'live', 'picks', 'recipes'];

export const pictures: Pictures = {
  ...Object.fromEntries(BOTH.map((section) => [`hub place ${section}`, place(section, 'member')])),
  ...Object.fromEntries(BOTH.map((section) => [`hub place ${section}, creator`, place(section, 'creator')])),
  'hub place alerts': place('alerts', 'member', /^Ledger$/),
  'hub place alerts, creator': place('alerts', 'creator'),
  'hub place tasks': place('tasks', 'member', /^Chalk & Talk Maths$/),
  'hub place live, on now': place('live', 'member', /^Ledger$/),
  'hub place empty': place('challenges', 'member', /^Ledger$/),
  'hub place empty, creator': place('itineraries', 'creator', /^Chalk & Talk Maths$/),
  'hub place work, creator': place('work', 'creator'),
  'hub place unknown': { route: '/hub/nonsense', as: 'member' },
  'hub place session to come': session('riverside', 'stretch'),
  'hub place session on now': session('ledger', 'week'),
  'hub place session ended': session('riverside', 'shoes'),
  'hub place pieces': { route: '/gallery?section=HubPieces', as: 'member' },
};
