import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';

import type { PublicCommunityHit } from '@/contract/search';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { findQuery } from '@/core/queries/search';
import { useTopics } from '@/features/discover/useTopics';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Logo } from '@/kit/marks/Logo';
import { SectionHead } from '@/kit/page/SectionHead';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { logoOf } from '@/shell/communities/communityLook';

import { RowsCard } from './RowsCard';
import { useTopicWord } from './useTopicWord';

const MOST = 5;

function Suggestion({ community }: { community: PublicCommunityHit }) {
  const words = useStrings().final1121Home;
  const topicWord = useTopicWord();
  const router = useWarmRouter();
  const { name, handle, creator, niche } = community;
  const open = () => router.push(`/(app)/discover/${handle}`);
  return (
    <Row
      leading={<Logo size={50} uri={logoOf(community)} name={name} of={community} />}
      title={name}
      meta={[creator.displayName, topicWord(niche)].filter(Boolean).join(' · ')}
      right={
        <Button
          variant="mini"
          icon="plus"
          title={words.join}
          accessibilityLabel={words.aJoin(name)}
          onPress={open}
        />
      }
      onPress={open}
    />
  );
}

/** Communities on the person's topics; where there are none, any. */
export function NewMemberSuggestions({ title }: { title: string }) {
  const words = useStrings().final1121Home;
  const topics: readonly string[] = useTopics();
  const query = useQuery(findQuery(''));
  const all = query.data?.results ?? [];
  const fitting = all.filter(({ niche }) => niche && topics.includes(niche));
  const shown = (fitting.length ? fitting : all).slice(0, MOST);
  const empty = (
    <Card>
      <Text tone="meta">{words.suggestedEmpty}</Text>
    </Card>
  );
  return (
    <View>
      <SectionHead title={title} count={shown.length} />
      {shown.length ? (
        <RowsCard>
          {shown.map((community) => (
            <Suggestion key={community.id} community={community} />
          ))}
        </RowsCard>
      ) : (
        <ListState tight query={query} empty={empty} />
      )}
    </View>
  );
}
