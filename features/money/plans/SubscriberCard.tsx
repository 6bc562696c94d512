/*
 * Turns one subscription into a card with a photo, lines of text and a status tag. The lines come
 * from subscriberLines and the tag's colour from subscriberTone, two plain functions that can be
 * called without rendering. The strings are passed into the first, so it needs no hook.
 */
import { StyleSheet, View } from 'react-native';

import type { CommunitySubscription } from '@/contract/teamSubscriptions';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Tag } from '@/kit/marks/Tag';
import { Screen } from '@/kit/page/Screen';
import { Avatar } from '@/kit/people/Avatar';
import { Text } from '@/kit/text/Text';
import { PaneBar } from '@/kit/top/PaneBar';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import type { Strings } from '@/strings/Strings';

import { memberName } from './subscribers';

/** Everything known about a member's plan, a line each. */
export function subscriberLines(sub: CommunitySubscription, { subs }: Pick<Strings, 'subs'>) {
  const { member, group, product, currentPeriodStart, currentPeriodEnd, trialEndsAt, pausedUntil } = sub;
  const end = shortDate(currentPeriodEnd);
  // A product without an interval shows its bare price; 19,900 paise with 'month' reads
  // "₹199/month".
  const interval = product.interval ? `/${product.interval}` : '';
  // The order here is the order on the card. A part that does not apply comes out falsy and is
  // dropped by the filter at the end. The alias gets a line when there is a display name too, and
  // an imported subscription reads as ending even if nobody cancelled it.
  return [
    member.displayName && member.alias,
    `${group?.name ?? product.name} · ${rupees(product.pricePaise)}${interval}`,
    (sub.cancelAtPeriodEnd || sub.imported ? subs.ends : subs.renews)(end),
    `${shortDate(currentPeriodStart)} → ${end}`,
    trialEndsAt && `${subs.status.trialing} · ${shortDate(trialEndsAt)}`,
    pausedUntil && subs.pausedUntil(shortDate(pausedUntil)),
    sub.discount && subs.discount(sub.discount.percent, sub.discount.cyclesLeft),
    sub.route === 'store' && subs.manageStore,
  ].filter((line) => !!line) as string[];
}

/**
 * Takes any string: a status not named here, such as 'grace' or 'paused', falls through to 'soft'.
 */
export const subscriberTone = (status: string) =>
  status === 'active' || status === 'trialing'
    ? 'mint'
    : status === 'past_due' || status === 'expired'
      ? 'danger'
      : 'soft';

interface SubscriberCardProps {
  sub: CommunitySubscription;
  onBack: () => void;
}

/** One member's plan. */
export function SubscriberCard({ sub, onBack }: SubscriberCardProps) {
  const strings = useStrings();
  const name = memberName(sub);
  // Widened to a partial record, so that a status without a word may be looked up; the tag then
  // shows the raw status.
  const statuses: Partial<Record<string, string>> = strings.subs.status;
  return (
    <Screen blooms={false} style={{ paddingTop: 12 }} bar={<PaneBar title={name} onBack={onBack} />}>
      <Card>
        <View style={styles.row}>
          <Avatar name={name} uri={publicAssetUrl(sub.member.avatarKey)} size={48} shape="disc" />
          <View style={styles.lines}>
            {subscriberLines(sub, strings).map((line) => (
              <Text key={line} variant="m" tone="muted">
                {line}
              </Text>
            ))}
          </View>
          <Tag label={statuses[sub.status] ?? sub.status} tone={subscriberTone(sub.status)} />
        </View>
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  lines: { flex: 1, minWidth: 0, gap: 2 },
});
