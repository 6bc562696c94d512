import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Subscription } from '@/contract/subscriptions';
import { useIsOutsider } from '@/core/communities/useMyCommunities';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { useCommunityLookup } from '@/features/market/orders/useCommunityLookup';
import { useGroupEnd } from '@/features/payments/useGroupEnd';
import { useRefusalText } from '@/features/payments/useRefusalText';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Tag, type TagTone } from '@/kit/marks/Tag';
import { Kicker } from '@/kit/page/Kicker';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { GroupMark } from '@/kit/people/GroupMark';
import { Row } from '@/kit/rows/Row';
import { BoldRuns } from '@/kit/text/BoldRuns';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useNow } from '@/kit/useNow';
import { toHref } from '@/shell/toHref';

import {
  accessEndOf,
  nameOfPlan,
  planHasFailed,
  priceTextOf,
  sectionOfPlan,
  stateOfPlan,
  tagOfPlan,
} from './planRules';

const DAY_MS = 86_400_000;
const PERIOD_DAYS = { month: 30, quarter: 91, year: 365 };

interface HeadProps {
  kick: string;
  tag: string;
  tone: TagTone;
  title: string;
  body: string;
  children?: ReactNode;
}

const Head = ({ kick, tag, tone, title, body, children }: HeadProps) => (
  <Card style={styles.head}>
    <View style={styles.line}>
      <View style={styles.grow}>
        <Kicker text={kick} />
      </View>
      <Tag label={tag} tone={tone} />
    </View>
    <Text role="heading" style={typeStyle('title')}>
      {title}
    </Text>
    <Text variant="m">{body}</Text>
    {children}
  </Card>
);

const BarLine = ({
  value,
  scarce,
  left,
  right,
}: {
  value: number;
  scarce: boolean;
  left: string;
  right?: string;
}) => (
  <View style={styles.bar}>
    <ProgressBar value={value} tone={scarce ? 'scarce' : 'accent'} accessibilityLabel={left} />
    <View style={styles.line}>
      <Text variant="m" style={styles.grow}>
        {left}
      </Text>
      {right ? <Text variant="m">{right}</Text> : null}
    </View>
  </View>
);

const BoldNote = ({ bold, text }: { bold?: string; text: string }) => (
  <Note
    kitIcon="info"
    text={
      bold ? (
        <Text variant="m" tone="muted">
          <BoldRuns boldEven flat parts={[bold, ` ${text}`]} />
        </Text>
      ) : (
        text
      )
    }
  />
);

function RejoinNote({ plan }: { plan: Subscription }) {
  const { state } = useStrings().community.subs;
  return <BoldNote text={state.rejoinAfter(shortDate(plan.currentPeriodEnd))} />;
}

interface GroupsProps {
  plan: Subscription;
  /** What kind of group it is. */
  meta?: string;
  /** Why the group does not open. */
  locked?: string;
  onOpen?: () => void;
}

function Groups({ plan: { group }, meta, locked, onOpen }: GroupsProps) {
  const { state } = useStrings().community.subs;
  if (!group?.name) return null;
  const open = locked ? undefined : onOpen;
  return (
    <View>
      <SectionLabel text={state.yourGroups} />
      <Card kind="list">
        <Row
          leading={<GroupMark name={group.name} size={40} {...(locked && { tone: 'gold', icon: 'lock' })} />}
          title={group.name}
          meta={locked ?? meta}
          chevron={open !== undefined}
          onPress={open}
        />
      </Card>
    </View>
  );
}

/** Where a plan stands, how much of its time is left, and what it opens. */
export function PlanStateCards({ plan }: { plan: Subscription }) {
  const router = useRouter();
  const { subs, community: words, groupChat, home } = useStrings();
  const now = useNow();
  const { communityId, group, product, pendingChange, discount, pausedUntil, standsStill: waits } = plan;
  const community = useCommunityLookup()(communityId);
  const groups = useQuery({ ...groupsQuery(communityId), enabled: Boolean(group && community) });
  const groupEnd = useGroupEnd(communityId, group?.id);
  const state = stateOfPlan(plan);
  const { label, tone } = tagOfPlan(plan, subs);
  const daysLeft = Math.ceil((Date.parse(accessEndOf(plan)) - now) / DAY_MS);
  const hasTime = daysLeft > 0 && state !== 'ended' && state !== 'pending';
  const own = groups.data?.find(({ id }) => id === group?.id);
  const isFree = plan.refusal?.code === 'purchase.free_now';
  // A plan may run on after its buyer has left the community, or its group, or was taken out.
  const isOut = useIsOutsider(communityId);
  const isAway = isOut || (group && groups.data && own?.membership !== 'active');
  const isOpen =
    !isOut &&
    (hasTime || ['plain', 'switch', 'store'].includes(state) || own?.membership === 'active' || isFree);
  const refused = useRefusalText()(plan.refusal);
  // After a failed payment people stay in for some days, and no longer.
  const sinceFailed = hasTime && !isOut ? 'grace' : 'failed';
  const shown = state === 'failed' || state === 'grace' ? sinceFailed : state;
  // Nobody is told to pay again for what cannot be paid.
  const isUnpayable = (shown === 'failed' || shown === 'grace') && refused;
  const isInAnyway = plan.refusal?.code === 'subscription.already_active';
  const staysIn = state === 'ending' && !isAway && own?.outlastsPlan;
  const said =
    isUnpayable ||
    (waits && subs.waits) ||
    (staysIn && subs.staysIn) ||
    (state === 'ending' && isAway ? subs.endsOutside : subs.says[shown]);
  const renews = sectionOfPlan(plan) === 'renewing' && !planHasFailed(plan);
  const kind = isFree
    ? own && home.members(own.memberCount)
    : words.subs.state.paidGroup(own?.memberCount ?? 0);
  return (
    <View>
      <Stack>
        <Head kick={priceTextOf(product, subs)} tag={label} tone={tone} title={nameOfPlan(plan)} body={said}>
          {hasTime && !isInAnyway ? (
            <BarLine
              value={Math.min(1, daysLeft / (PERIOD_DAYS[product.interval] ?? PERIOD_DAYS.month))}
              scarce={!renews && daysLeft <= 7}
              left={subs.daysLeft(daysLeft)}
              right={waits ? undefined : (renews ? subs.renews : subs.ends)(shortDate(accessEndOf(plan)))}
            />
          ) : null}
        </Head>
        {refused && refused !== said ? <BoldNote text={refused} /> : null}
        {groupEnd && state !== 'ended' ? <BoldNote text={groupEnd} /> : null}
        {own?.archivedAt && !refused && state !== 'ended' ? <BoldNote text={groupChat.archivedNote} /> : null}
        {state === 'ending' &&
        plan.route !== 'store' &&
        !waits &&
        !isAway &&
        !staysIn &&
        !groupEnd &&
        !own?.archivedAt ? (
          <RejoinNote plan={plan} />
        ) : null}
        {state === 'switch' && !waits && pendingChange ? (
          <BoldNote
            bold={subs.switchFrom(shortDate(pendingChange.startsAt))}
            text={priceTextOf(pendingChange, subs)}
          />
        ) : null}
        {state === 'paused' && !waits && pausedUntil ? (
          <BoldNote text={subs.resumesOn(shortDate(pausedUntil))} />
        ) : null}
        {discount && renews ? (
          <BoldNote text={subs.discounted(discount.percent, discount.cyclesLeft)} />
        ) : null}
      </Stack>
      <Groups
        plan={plan}
        meta={kind}
        locked={isOpen ? undefined : subs.locked}
        onOpen={() => router.push(toHref(`/community/${communityId}/groups/${group?.id}`))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grow: { flex: 1 },
  bar: { gap: 8, marginTop: 8 },
});
