import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { publicCommunityQuery } from '@/auth/community/publicCommunity';
import type { Subscription } from '@/contract/subscriptions';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Logo } from '@/kit/marks/Logo';
import { Tag } from '@/kit/marks/Tag';
import { Hair } from '@/kit/rows/Hair';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { logoOf } from '@/shell/communities/communityLook';
import type { Strings } from '@/strings/Strings';

import { duePaise, nameOfPlan, nextPriceOf, priceTextOf, statusTextOf, tagOfPlan } from './planRules';

interface PlanProps {
  plan: Subscription;
  community: MyCommunity | null;
  onOpen: () => void;
}

/** Whoever has left the community still reads its name. */
function useNameOf({ plan, community }: Omit<PlanProps, 'onOpen'>) {
  const page = useQuery({ ...publicCommunityQuery(plan.communityId), enabled: !community }).data;
  return (community ?? page)?.name ?? '';
}

/** When it renews or ends, unless its time stands still. */
const standingOf = (plan: Subscription, subs: Strings['subs']) =>
  plan.standsStill ? subs.waits : statusTextOf(plan, subs);

const PlanLogo = ({ plan, community }: Omit<PlanProps, 'onOpen'>) => (
  <Logo
    uri={community && logoOf(community)}
    name={community?.name ?? nameOfPlan(plan)}
    of={community}
    size={40}
  />
);

export function PlanRow({ plan, community, onOpen }: PlanProps) {
  const { subs } = useStrings();
  const place = useNameOf({ plan, community });
  return (
    <Row
      role="link"
      leading={<PlanLogo plan={plan} community={community} />}
      title={subs.rowTitle(nameOfPlan(plan), rupees(duePaise(plan)))}
      meta={subs.rowMeta(place, standingOf(plan, subs))}
      wrap
      chevron
      onPress={onOpen}
    />
  );
}

/** One plan, where there is room for more than a row. */
export function PlanCard({ plan, community, onOpen }: PlanProps) {
  const { subs } = useStrings();
  const place = useNameOf({ plan, community });
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <PlanLogo plan={plan} community={community} />
        <View style={styles.grow}>
          <Text variant="h">{nameOfPlan(plan)}</Text>
          {place ? <Text variant="m">{place}</Text> : null}
        </View>
        <View style={styles.end}>
          <Text weight="bold">{priceTextOf(nextPriceOf(plan), subs)}</Text>
          <View>
            <Tag {...tagOfPlan(plan, subs)} />
          </View>
        </View>
      </View>
      <Hair />
      <View style={styles.line}>
        <Text variant="m" style={styles.grow}>
          {standingOf(plan, subs)}
        </Text>
        <Button
          variant="mini"
          title={subs.manage}
          aria-label={`${subs.manage}: ${nameOfPlan(plan)}`}
          onPress={onOpen}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grow: { flex: 1 },
  end: { alignItems: 'flex-end', gap: 4 },
});
