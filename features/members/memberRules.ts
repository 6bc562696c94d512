/*
 * Holds the rules for members that need no screen: which filter a member fits, what an action
 * turns them into, and how a bulk removal is told in words. The functions that judge or change a
 * member return a value and leave their input as it was. editMember is the one that writes, and it
 * takes the change as a function, so acted can be handed to it.
 */
import type { InfiniteData, QueryClient } from '@tanstack/react-query';

import type {
  BulkRemoval,
  CommunityMember,
  MemberAction,
  MemberFilter,
  MembersPage,
} from '@/contract/members';
import { isPaged } from '@/core/cache/cachedLists';
import { editAnswer } from '@/core/cache/listEdits';
import type { KeyOf } from '@/core/cache/typedKey';
import { holdsWords } from '@/contract/agreed/holdsWords';
import { platformTime } from '@/core/clock/platformTime';
import { membersKey } from '@/core/queries/members';
import type { p17Members } from '@/strings/en/p17Members';

const DAY = 86_400_000;

/**
 * The satisfies clause checks each entry against MemberFilter yet keeps the literal tuple type. It
 * does not notice a filter that is absent from the list.
 */
export const FILTERS = [
  'all',
  'paying',
  'fresh',
  'quiet',
  'expiring',
  'muted',
  'banned',
  'held',
] as const satisfies readonly MemberFilter[];

/** Only the platform knows who has gone quiet, and whose paid access ends: `found` are those it names. */
export function passes(
  member: CommunityMember,
  filter: MemberFilter,
  now: number,
  found: ReadonlySet<string>,
) {
  switch (filter) {
    case 'muted':
      return member.status === 'muted';
    // Removed members stand here too, so this list is wider than its name.
    case 'banned':
      return member.status === 'banned' || member.status === 'removed';
    // Overlaps with 'muted' and 'banned': a muted member passes both 'muted' and 'held'.
    case 'held':
      return member.status !== 'active';
    case 'paying':
      return member.paying;
    // The edge counts as fresh: joined exactly 30 days ago passes, 30.01 days ago does not. A date
    // that cannot be parsed gives NaN, and the comparison is then false.
    case 'fresh':
      return Date.parse(member.joinedAt) >= now - 30 * DAY;
    case 'quiet':
    case 'expiring':
      return found.has(member.membershipId);
    default:
      return true;
  }
}

export const isNamed = ({ displayName, alias }: CommunityMember, part: string) =>
  holdsWords([displayName, alias], part);

/** What an action makes of a member, before the platform has answered. */
export function acted(
  member: CommunityMember,
  action: MemberAction['action'],
  now = platformTime(),
): CommunityMember {
  switch (action) {
    case 'mute':
      return { ...member, status: 'muted', mutedUntil: new Date(now + DAY).toISOString() };
    case 'unmute':
      return { ...member, status: 'active', mutedUntil: null };
    case 'remove':
      return { ...member, status: 'removed' };
    case 'ban':
      return { ...member, status: 'banned' };
    case 'unban':
      return { ...member, status: 'active' };
    // An action that changes no status, such as 'warn', hands back the same object.
    default:
      return member;
  }
}

/** Changes a member in every list of the community that is at hand. */
export function editMember(
  client: QueryClient,
  communityId: string,
  membershipId: string,
  change: (member: CommunityMember) => CommunityMember,
) {
  // The key matches as a prefix, so one call reaches the lists of every filter and search cached
  // under this community. A member is changed in place and not taken out of a list whose filter no
  // longer fits.
  for (const { queryKey, state } of client.getQueryCache().findAll({ queryKey: membersKey(communityId) })) {
    // Entries under the same prefix that hold no pages, for instance those without data yet, would
    // break the mapping below.
    if (!isPaged(state.data)) continue;
    editAnswer(client, queryKey as KeyOf<InfiniteData<MembersPage>>, (data) => ({
      ...data,
      pages: data.pages.map((page) => ({
        ...page,
        members: page.members.map((one) => (one.membershipId === membershipId ? change(one) : one)),
      })),
    }));
  }
}

/** "Removed 3 members. Skipped 3: the owner, 2 already gone." */
export function removalLine({ removed, skipped }: BulkRemoval, words: typeof p17Members.select) {
  const done = words.removed(removed.length);
  if (skipped.length === 0) return done;
  // The reasons come in this fixed order, whatever order the platform sent, and those with a count
  // of zero drop out. One owner and two 'not_present' give the counts 1, 2 and 0, so two phrases
  // are joined.
  const why = (['owner', 'not_present', 'not_found'] as const).flatMap((reason) => {
    const count = skipped.filter((each) => each.reason === reason).length;
    return count ? [words.why[reason](count)] : [];
  });
  return `${done} ${words.skipped(skipped.length, why.join(', '))}`;
}
