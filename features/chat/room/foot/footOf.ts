import type { Group } from '@/contract/group';
import { canPostIn, readsOnly } from '@/features/posts/postingRules';
import type { NicheKey } from '@/kit/theme/niches';

export type Foot =
  | 'archived'
  | 'muted'
  | 'composer'
  /** Ways of saying that only others post here. */
  | 'pane'
  | 'photos'
  | 'ask'
  | 'locked'
  | 'channel'
  | 'plain';

interface Options {
  group: Group | undefined;
  isStaff: boolean;
  inPane: boolean;
  mutedUntil: string | null;
  niche?: NicheKey | null;
  /** Where members talk or show photos instead. */
  talkGroup?: { id: string };
}

/** What members want to do after reading a channel: show their own, or ask. */
const NEXT: Partial<Record<NicheKey, 'photos' | 'ask'>> = {
  cooking: 'photos',
  travel: 'photos',
  lifestyle_fashion: 'photos',
  beauty: 'photos',
  arts_crafts: 'photos',
  spiritual_astrology: 'ask',
  health_nutrition: 'ask',
  trading_finance: 'ask',
};

export const sharesPhotos = (niche?: NicheKey | null) => Boolean(niche) && NEXT[niche!] === 'photos';

/** What stands below a chat; nothing for people who do not belong to the group. */
export function footOf({ group, isStaff, inPane, mutedUntil, niche, talkGroup }: Options): Foot | null {
  if (group?.archivedAt) return 'archived';
  if (canPostIn(group, isStaff)) return mutedUntil && !isStaff ? 'muted' : 'composer';
  if (!readsOnly(group, isStaff)) return null;
  if (inPane) return 'pane';
  const next = niche && NEXT[niche];
  if (next === 'photos' && talkGroup) return 'photos';
  if (next === 'ask') return 'ask';
  if (group?.type === 'premium') return 'locked';
  return group?.type === 'broadcast' && !talkGroup ? 'channel' : 'plain';
}

/** The first other group where this person may write. */
export const talkGroupOf = (groups: readonly Group[] | undefined, groupId: string) =>
  groups?.find((group) => group.id !== groupId && group.membership === 'active' && canPostIn(group, false));
