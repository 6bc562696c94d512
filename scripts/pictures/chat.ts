import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const group = (community: string, key: string) =>
  `/community/${demoId(`community ${community}`)}/groups/${demoId(`group ${community} ${key}`)}`;

export const pictures: Pictures = {
  'group chat': { route: group('riverside', 'first-5k'), as: 'member' },
  'group chat of doubts': { route: group('chalk', 'doubts'), as: 'member' },
  'group chat of its creator': { route: group('riverside', 'first-5k'), as: 'creator' },
  'group chat of cooks': { route: group('tadka', 'today'), as: 'member' },
  'group chat of 5,000 messages': { route: group('riverside', 'tea'), as: 'member' },
  'group chat with a challenge': { route: group('riverside', 'crew'), as: 'member' },
  channel: { route: group('riverside', 'updates'), as: 'member' },
  'group chat after days away': { route: group('riverside', 'tea'), as: 'moderator' },
  'group chat about money': { route: group('ledger', 'questions'), as: 'creator2' },
  'new poll': { route: `${group('riverside', 'crew')}/poll`, as: 'creator' },
  'group topics': { route: `${group('riverside', 'tea')}/topics`, as: 'creator' },
};
