import { useInfiniteQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { CommunityMember, MemberFilter } from '@/contract/members';
import { platformTime } from '@/core/clock/platformTime';
import { byText } from '@/core/format/byText';
import { membersQuery } from '@/core/queries/members';

import { isNamed, passes } from './memberRules';
import { useTypedName } from './useTypedName';

type Pages = ReturnType<typeof useInfiniteQuery<{ members: CommunityMember[] }>>['data'];
const listOf = (data: Pages) => data?.pages.flatMap(({ members }) => members) ?? [];

/**
 * Shows at once who of the loaded members fits, while the platform looks through everybody: with a few of many
 * loaded, an empty list would not mean that there is nobody.
 */
export function useMembersList(communityId: string, filter: MemberFilter, typed: string) {
  const [now] = useState(() => platformTime());
  const { name, asked } = useTypedName(typed);

  const everybody = useInfiniteQuery(membersQuery(communityId));
  const team = useInfiniteQuery(membersQuery(communityId, undefined, 'team'));
  const isNarrow = filter !== 'all' || name !== '';
  const wanted = { ...(filter !== 'all' && { filter }), ...(asked && { q: asked }) };
  const narrow = useInfiniteQuery({
    ...membersQuery(communityId, undefined, undefined, wanted),
    enabled: isNarrow && asked === name,
  });

  const found = isNarrow && asked === name ? listOf(narrow.data) : [];
  const foundIds = new Set(found.map(({ membershipId }) => membershipId));
  const loaded = [...listOf(everybody.data), ...listOf(team.data), ...found];
  // Somebody who joins between two pages pushes another into both.
  const byId = new Map(loaded.map((member) => [member.membershipId, member]));
  const members = [...byId.values()]
    .filter((member) => passes(member, filter, now, foundIds) && (!name || isNamed(member, name)))
    .toSorted((a, b) => byText(b.joinedAt, a.joinedAt));
  const query = isNarrow ? narrow : everybody;
  return {
    members,
    isNarrow,
    /** What is read on at the list's end. */
    query,
    /** The platform has not said yet whether there is anybody else. */
    isLooking: query.isFetching || (isNarrow && asked !== name),
    memberOf: (membershipId: string) => byId.get(membershipId),
  };
}
