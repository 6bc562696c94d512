import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { View } from 'react-native';

import type { PublicCommunityHit } from '@/contract/search';
import { useStrings } from '@/core/locale/useStrings';
import { findQuery } from '@/core/queries/search';
import { useInterests } from '@/core/session/useInterests';
import { CommunityHeroCard } from '@/kit/CommunityHeroCard';
import { SectionLabel } from '@/kit/SectionLabel';
import { coverOf, logoOf } from '@/shell/communities/communityLook';

import { Columns } from './Columns';

const MOST = 6;

/** Communities on the person's topics first, then the others, the largest of each first. */
export const suggestedFor = (found: readonly PublicCommunityHit[], topics: readonly string[]) =>
  found
    .toSorted((a, b) => {
      const [aFits, bFits] = [a, b].map(({ niche }) => Number(niche !== null && topics.includes(niche)));
      return bFits! - aFits! || b.memberCount - a.memberCount;
    })
    .slice(0, MOST);

/** For people who have not joined anything yet: places that they could like. */
export function Suggestions({ columns }: { columns: number }) {
  const { home, five } = useStrings().shell;
  const router = useRouter();
  const topics = useInterests(({ picked }) => picked);
  useEffect(() => void useInterests.getState().load(), []);
  const { data } = useQuery(findQuery(''));
  const suggested = suggestedFor(data?.results ?? [], topics);
  if (!suggested.length) return null;
  const blocks = suggested.map((community) => ({
    weight: 1,
    element: (
      <CommunityHeroCard
        key={community.id}
        compact
        community={community}
        coverUri={coverOf(community)}
        logoUri={logoOf(community)}
        meta={`${community.creator.displayName} · ${home.members(community.memberCount)}`}
        onPress={() => router.push(`/(app)/discover/${community.handle}`)}
      />
    ),
  }));
  return (
    <View>
      <SectionLabel text={five.suggested} />
      <Columns count={columns} blocks={blocks} />
    </View>
  );
}
