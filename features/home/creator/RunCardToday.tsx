import { View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { useManageNeeds } from '@/features/studio/home/useManageNeeds';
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
  const { needs, insights, isKnown, hasFailed, readAgain } = useManageNeeds(
    community.id,
    community.creatorVerified,
  );
  const [next] = needs.map((need) => ({
    ...need,
    act: `${need.verb}: ${need.title}`,
    short: need.verb,
    urgent: need.kind === 'priority',
  }));
  // Without the figures nobody knows that all is done.
  const unknown = hasFailed ? (
    <>
      <View style={{ flex: 1 }}>
        <MetaWrap text={today.failed} />
      </View>
      <Button variant="mini" on="card" title={today.tryAgain} onPress={readAgain} />
    </>
  ) : (
    <Line width={180} height={12} />
  );
  return (
    <InCommunityColour theme={community.theme}>
      <RunCardBigBody community={community} onOpen={() => router.push(`/(app)/community/${community.id}`)}>
        <RunNextPhone
          d={insights.data}
          todo={next || isKnown ? needs.length : null}
          next={next}
          instead={next || isKnown ? undefined : unknown}
          onStep={({ href }) => href && router.navigate(href)}
          onEarned={() => router.push(toHref(`/(app)/community/${community.id}/earnings`))}
        />
      </RunCardBigBody>
    </InCommunityColour>
  );
}
