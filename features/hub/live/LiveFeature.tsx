/*
 * Draws the large card of one live session, both in a list and on the session's own page. The
 * words for the time, the reminder and the share action come from hooks, and the card decides
 * which of them to show. A live session gets a badge and no planned time. At the foot there is at
 * most one button, where a reminder goes before the way in.
 */
import { StyleSheet, View } from 'react-native';

import type { LiveSession } from '@/contract/live';
import { useStrings } from '@/core/locale/useStrings';
import { useShareItem } from '@/features/share/useShareItem';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { LiveBadge } from '@/kit/marks/LiveBadge';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { NicheCover } from '@/shell/covers/NicheCover';

import { liveWhen, useStartsIn } from './liveWords';
import { useLiveReminder } from './useLiveReminder';

interface LiveFeatureProps {
  s: LiveSession;
  communityId: string;
  /**
   * The caller's clock in milliseconds, so the card and the page around it can measure from the
   * same moment.
   */
  now: number;
  cover?: boolean;
  /** Left out on the session's own page. */
  onOpen?: () => void;
}

/** One session, large: when it is, who holds it, and the way in. */
export function LiveFeature({ s, communityId, now, cover = false, onOpen }: LiveFeatureProps) {
  const {
    hubLive,
    community: { live },
    notifyMe,
  } = useStrings();
  const startsIn = useStartsIn()(s, now);
  // May be empty; then the button opens the session, provided `onOpen` was given. With neither,
  // the whole action row is left out.
  const reminder = useLiveReminder(s);
  // May be missing too. Even when it is there, a session that belongs to a group or is part of
  // something else gets no share button.
  const share = useShareItem(communityId);
  const isLive = s.status === 'live';
  // Parts that do not apply are falsy and drop out before the join: a planned session can read as
  // time · host, a live one as its host alone, with no dot left hanging.
  const line = [
    !isLive && s.scheduledAt && liveWhen(s.scheduledAt),
    s.hostName && hubLive.hostedBy(s.hostName),
  ];
  return (
    <Card kind="bare">
      {cover ? (
        <View style={styles.cover}>
          <NicheCover communityId={communityId} />
        </View>
      ) : null}
      <View style={styles.body}>
        <View style={styles.top}>
          <View>
            {isLive ? <LiveBadge label={startsIn} /> : <Tag label={startsIn} tone="soft" icon="clock" />}
          </View>
          {share && !s.groupId && !s.partOf ? (
            <TopButton
              inset
              kitIcon="shareArrow"
              label={hubLive.share}
              onPress={() => void share({ slug: 'live', id: s.id, title: s.title })}
            />
          ) : null}
        </View>
        <Text role="heading" variant="heading">
          {s.title}
        </Text>
        <Text variant="m">{line.filter(Boolean).join(' · ')}</Text>
        {reminder || onOpen ? (
          <View style={styles.action}>
            {reminder ? (
              <Button
                variant={reminder.on ? 'secondary' : 'primary'}
                kitIcon={reminder.on ? 'check' : 'bell'}
                title={reminder.on ? live.reminderOn : notifyMe.remindMe}
                onPress={reminder.toggle}
              />
            ) : (
              <Button
                variant={isLive ? 'primary' : 'secondary'}
                title={isLive ? hubLive.watch : live.openMini}
                onPress={onOpen}
              />
            )}
          </View>
        ) : null}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  cover: { height: 120 },
  body: { padding: 16, gap: 4 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 40 },
  action: { marginTop: 12 },
});
