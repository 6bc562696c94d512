/*
 * Lists pictures of the sections of a hub. Short hub routes carry no community, while longer ones
 * name it, which lets an entry show an empty section or another community's session. Sections that
 * both sides are shown are generated from a list, and the rest are written out.
 */
import { demoId } from '@/service/frame/ids';

import type { PersonName } from '../lib/people';
import type { Pictures } from '../lib/picture';

const community = (handle: string) => demoId(`community ${handle}`);

/** Of the person's first community, Riverside Runners. */
const place = (section: string, as: PersonName) => ({ route: `/hub/${section}`, as });

const page = (handle: string, path: string, as: PersonName) => ({
  route: `/community/${community(handle)}/${path}`,
  as,
});

/**
 * The handle goes into both the community and the session phrase, so the two can't drift apart.
 */
const session = (handle: string, key: string) =>
  page(handle, `live/${demoId(`live ${handle} ${key}`)}`, 'member');

/**
 * Eight sections give sixteen pictures. For example, shop becomes 'hub place shop' for the member
 * and 'hub place shop, creator' for the creator. A new name here adds two entries.
 */
const BOTH = ['learn', 'shop', 'one', 'events', 'challenges', 'live', 'picks', 'recipes'];

export const pictures: Pictures = {
  ...Object.fromEntries(BOTH.map((section) => [`hub place ${section}`, place(section, 'member')])),
  ...Object.fromEntries(BOTH.map((section) => [`hub place ${section}, creator`, place(section, 'creator')])),
  'hub place alerts': page('ledger', 'alerts', 'member'),
  'hub place alerts, creator': place('alerts', 'creator'),
  'hub place tasks': place('tasks', 'member'),
  'hub place empty': page('chalk', 'itineraries', 'member'),
  'hub place empty, creator': page('chalk', 'itineraries', 'creator'),
  'hub place work, creator': place('work', 'creator'),
  'hub place unknown': { route: '/hub/nonsense', as: 'member' },
  'hub place session to come': session('riverside', 'stretch'),
  'hub place session on now': session('ledger', 'week'),
  'hub place session ended': session('riverside', 'shoes'),
  'hub place pieces': { route: '/gallery?section=HubPieces', as: 'member' },
};
