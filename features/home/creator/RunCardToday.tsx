import { View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useToday } from '@/core/communities/useToday';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { todoHref } from '@/features/studio/todoHref';
import { Button } from '@/kit/buttons/Button';
import { Line } from '@/kit/states/Skeleton';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { toHref } from '@/shell/toHref';

import { MetaWrap } from './MetaWrap';
import { RunCardBigBody } from './RunCardBigBody';
import { RunNextPhone } from './RunNextPhone';

/** A community that I run, with today's figures and what presses most. */
export function RunCardToday({ community }: { community: MyCommunity }) {
  const { today } = useStrings();
  const router = useWarmRouter();
  const { data, isError, isPaused, refetch } = useToday(community.id);
  const waiting = (
    [
      ['priority', data?.inbox.priorityOpen],
      ['held', data?.heldForReview],
      ['requests', data?.pendingJoinRequests],
    ] as const
  ).flatMap(([kind, count]) => {
    const { title, ...words } = today.next[kind];
    return count ? { ...words, kind, count, title: title(count), urgent: kind === 'priority' } : [];
  });
  // Without the figures nobody knows that all is done.
  const unknown =
    isError || isPaused ? (
      <>
        <View style={{ flex: 1 }}>
          <MetaWrap text={today.failed} />
        </View>
        <Button variant="mini" on="card" title={today.tryAgain} onPress={() => void refetch()} />
      </>
    ) : (
      <Line width={180} height={12} />
    );
  return (
    <InCommunityColour theme={community.theme}>
      <RunCardBigBody community={community} onOpen={() => router.push(`/(app)/community/${community.id}`)}>
        <RunNextPhone
          d={data}
          todo={waiting.reduce((sum, { count }) => sum + count, 0)}
          next={waiting[0]}
          instead={data ? undefined : unknown}
          onStep={({ kind }) => {
            const href = todoHref(kind, community.id);
            if (href) router.navigate(href);
          }}
          onEarned={() => router.push(toHref(`/(app)/community/${community.id}/earnings`))}
        />
      </RunCardBigBody>
    </InCommunityColour>
  );
}
