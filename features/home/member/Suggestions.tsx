import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';

import type { NicheKey } from '@/contract/niche';
import { useStrings } from '@/core/locale/useStrings';
import { findQuery } from '@/core/queries/search';
import { INTEREST_NICHES, useInterests } from '@/core/session/useInterests';
import { CommunityCards } from '@/features/discover/CommunityCards';
import { suggested } from '@/features/discover/suggested';
import { useTopics } from '@/features/discover/useTopics';
import { SectionHead } from '@/kit/page/SectionHead';

import { FindCommunitiesRow } from '../rows/FindCommunitiesRow';
import { TopicChips } from '../rows/TopicChips';

const MOST = 6;

/** For people who have not joined anything yet: places that they could like. */
export function Suggestions({ columns }: { columns: number }) {
  const { five } = useStrings().shell;
  const topics = useTopics();
  const { data } = useQuery(findQuery(''));
  // Whoever has just picked some isn't asked again; what is picked here stays in reach.
  const isKnown = useInterests(({ loaded }) => loaded);
  const [asks, setAsks] = useState<boolean>();
  if (isKnown && asks === undefined) setAsks(!topics.length);
  if (!data?.results.length) return null;
  const kinds = INTEREST_NICHES.filter((kind) => data.results.some(({ niche }) => niche === kind));
  const toggle = (kind: NicheKey) =>
    void useInterests
      .getState()
      .set(topics.includes(kind) ? topics.filter((topic) => topic !== kind) : [...topics, kind]);
  return (
    <View>
      <SectionHead title={five.suggested} />
      {asks ? (
        <View style={{ marginBottom: 16 }}>
          <TopicChips kinds={kinds} picked={topics} onToggle={toggle} />
        </View>
      ) : null}
      <CommunityCards communities={suggested(data.results, topics).slice(0, MOST)} columns={columns} />
      <FindCommunitiesRow start />
    </View>
  );
}
