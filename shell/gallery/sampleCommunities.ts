/*
 * Supplies fixed communities and one group for the gallery's sections to draw.
 */
import type { Group } from '@/contract/group';
import type { MyCommunity } from '@/core/communities/MyCommunity';

/**
 * `more` is spread last, so tadka's 'creator' replaces the default 'member'. The cast covers
 * fields that are not given here; they are undefined at run time.
 */
const community = (id: string, name: string, more: Partial<MyCommunity>) =>
  ({
    id,
    name,
    handle: id,
    role: 'member',
    teamRole: null,
    avatarKey: null,
    coverKey: null,
    ...more,
  }) as MyCommunity;

/**
 * Order and ids both count: sections take communities by position or name one by its id.
 */
export const sampleCommunities: MyCommunity[] = [
  community('riverside', 'Riverside Runners', { theme: 'green', niche: 'fitness' }),
  community('tadka', 'Tadka Table', { theme: 'orange', niche: 'cooking', role: 'creator' }),
  community('ledger', 'The Honest Ledger', { theme: 'gold', niche: 'trading_finance' }),
  community('ledger2', 'The Honest Ledger', { theme: 'purple', niche: 'business' }),
];

export const sampleGroups = [
  {
    id: 'g1',
    name: 'Sunday runs',
    membership: 'active',
    archivedAt: null,
    lastMessageAt: new Date().toISOString(),
    lastMessagePreview: 'See you at the bridge at six, bring a friend',
    unreadCount: 4,
  },
] as Group[];
