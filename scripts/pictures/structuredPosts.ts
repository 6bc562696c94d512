/*
 * Pictures the forms for structured posts and the pages and cards that such posts become. Forms
 * open in one group of one community, while finished posts come from other communities, so
 * `inCommunity` takes the handle.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const inCommunity = (handle: string, path: string) => `/community/${demoId(`community ${handle}`)}/${path}`;
const crew = demoId('group riverside crew');
const form = (kind: string) => inCommunity('riverside', `growth/compose/${kind}?groupId=${crew}`);

/**
 * Makes one entry for each kind in the list: `recipe` becomes 'structured form recipe' with the
 * route for that form. A new kind needs only its word here.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(
    ['recipe', 'itinerary', 'activity', 'review', 'fix'].map((kind) => [
      `structured form ${kind}`,
      { route: form(kind), as: 'creator' },
    ]),
  ),
  'structured form photo': { route: form('photo'), as: 'member' },
  'structured recipe page': {
    route: inCommunity(
      'tadka',
      `recipe/${demoId('post tadka dal')}?groupId=${demoId('group tadka recipes')}`,
    ),
    as: 'manager',
  },
  'structured activity page': {
    route: inCommunity(
      'nanhe',
      `activity/${demoId('post nanhe boat')}?groupId=${demoId('group nanhe activities')}`,
    ),
    as: 'moderator',
  },
  'structured itinerary page': {
    route: inCommunity('riverside', 'itineraries'),
    as: 'member',
    // Opens the itinerary by clicking its title in the list, so the title must match the demo
    // data.
    act: (page) => page.getByText('Three forts in three mornings').last().click(),
  },
  'structured cards in a channel': {
    route: inCommunity('nanhe', `groups/${demoId('group nanhe activities')}`),
    as: 'moderator',
  },
  'structured cards in a chat': {
    route: inCommunity('tadka', `groups/${demoId('group tadka today')}`),
    as: 'manager',
  },
};
