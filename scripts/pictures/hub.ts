import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { PersonName } from '../lib/people';
import type { Pictures } from '../lib/picture';

const community = (handle: string) => demoId(`community ${handle}`);

/** The hub shows the community that was chosen last. */
const place = (section: string, as: PersonName, handle = 'riverside'): Pictures[string] => ({
  route: `/hub/${section}`,
  as,
  act: async (page: Page) => {
    await page.evaluate((id) => localStorage.setItem('zelmora.current-community', id), community(handle));
    await page.reload({ waitUntil: 'networkidle' });
  },
});

const session = (handle: string, key: string): Pictures[string] => ({
  route: `/community/${community(handle)}/live/${demoId(`live ${handle} ${key}`)}`,
  as: 'member',
});

const BOTH = ['learn', 'shop', 'one', 'events', 'challenges', 'live', 'picks', 'recipes'];

export const pictures: Pictures = {
  ...Object.fromEntries(BOTH.map((section) => [`place ${section}`, place(section, 'member')])),
  ...Object.fromEntries(BOTH.map((section) => [`place ${section}, creator`, place(section, 'creator')])),
  'place alerts': place('alerts', 'member', 'ledger'),
  'place alerts, creator': place('alerts', 'creator'),
  'place tasks': place('tasks', 'member', 'chalk'),
  'place live, on now': place('live', 'member', 'ledger'),
  'place empty': place('challenges', 'member', 'ledger'),
  'place empty, creator': place('itineraries', 'creator', 'chalk'),
  'place work, creator': place('work', 'creator'),
  'place unknown': { route: '/hub/nonsense', as: 'member' },
  'place session to come': session('riverside', 'stretch'),
  'place session on now': session('ledger', 'week'),
  'place session ended': session('riverside', 'shoes'),
  'place pieces': { route: '/gallery?section=HubPieces', as: 'member' },
};
