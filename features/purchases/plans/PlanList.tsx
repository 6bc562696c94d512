import { queryOptions, useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { Subscription } from '@/contract/subscriptions';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { planIsLive } from '@/core/format/plans';
import { rupees } from '@/core/format/rupees';
import { shortUntil } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { subscriptionsQuery } from '@/core/queries/me';
import { useCommunityLookup } from '@/features/market/orders/useCommunityLookup';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { GroupMark } from '@/kit/people/GroupMark';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { toHref } from '@/shell/toHref';

import { planHref } from '../purchaseHrefs';
import { PlanCard, PlanRow } from './PlanCard';
import { PLAN_SECTIONS, monthlyTotalPaise, sectionOfPlan, sortPlans } from './planRules';

const entitlementsQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'entitlements'),
    queryFn: async () => (await answerOf(api.GET('/v1/me/entitlements'))).entitlements,
  });

/** Paid groups that are open to me without a plan, also when I still pay for one. */
function OtherGroups({ plans }: { plans: readonly Subscription[] }) {
  const router = useRouter();
  const { subs, includedBuyer } = useStrings();
  const { data = [] } = useQuery(entitlementsQuery());
  const byPlan = new Set(plans.filter(planIsLive).map(({ group }) => group?.id));
  const others = data.filter(({ groupId, endsAt }) => endsAt === null || !byPlan.has(groupId));
  if (others.length === 0) return null;
  return (
    <View>
      <SectionLabel text={subs.included} />
      <Card kind="list" divided>
        {others.map(({ groupId, communityId, name, endsAt, whileInClass }) => {
          const noEnd = whileInClass ? includedBuyer.whileInClass : includedBuyer.forLife;
          return (
            <Row
              key={groupId}
              leading={<GroupMark name={name} size={40} />}
              title={name}
              meta={endsAt ? includedBuyer.until(shortUntil(endsAt)) : noEnd}
              chevron
              onPress={() => router.push(toHref(`/community/${communityId}/groups/${groupId}`))}
            />
          );
        })}
      </Card>
    </View>
  );
}

/** My plans and what they cost, as rows or, with `cards`, as a card each. */
export function PlanList({ cards = false }: { cards?: boolean }) {
  const router = useRouter();
  const { subs } = useStrings();
  const communityOf = useCommunityLookup();
  const query = useQuery(subscriptionsQuery());
  const plans = sortPlans(query.data ?? []);
  const totalPaise = monthlyTotalPaise(plans);
  const Entry = cards ? PlanCard : PlanRow;
  return (
    <View>
      {plans.length === 0 ? (
        <ListState
          query={query}
          empty={<EmptyState kitIcon="repeat" title={subs.noneTitle} body={subs.noneBody} />}
        />
      ) : null}
      {totalPaise > 0 ? (
        <Card style={styles.total}>
          <Text tone="meta" style={styles.grow}>
            {subs.total}
          </Text>
          <Text style={typeStyle('stat')}>{rupees(totalPaise)}</Text>
        </Card>
      ) : null}
      {PLAN_SECTIONS.map((section) => {
        const entries = plans
          .filter((plan) => sectionOfPlan(plan) === section)
          .map((plan) => (
            <Entry
              key={plan.id}
              plan={plan}
              community={communityOf(plan.communityId)}
              onOpen={() => router.push(planHref(plan.id))}
            />
          ));
        if (entries.length === 0) return null;
        return (
          <View key={section}>
            <SectionLabel text={subs.sections[section]} />
            {cards ? (
              <Stack>{entries}</Stack>
            ) : (
              <Card kind="list" divided>
                {entries}
              </Card>
            )}
          </View>
        );
      })}
      {query.data ? <OtherGroups plans={plans} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  total: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grow: { flex: 1 },
});
