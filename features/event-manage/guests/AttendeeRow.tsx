/*
 * Draws one guest as a card cell: picture, name, subtitle and check-in state, with up to three
 * actions. It holds no state; each action hands the attendee back to the parent, which decides
 * what happens. The guest's status decides which actions exist, and the parent withholds the
 * others by leaving out `need` or `onRefund`.
 */
import { StyleSheet, View } from 'react-native';

import type { EventAttendee } from '@/contract/event';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { CardCell } from '@/kit/cards/CardCell';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Tag } from '@/kit/marks/Tag';
import { Avatar } from '@/kit/people/Avatar';
import { Press } from '@/kit/press/Press';
import { Hair } from '@/kit/rows/Hair';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { guestName } from './attendeeLine';

interface AttendeeRowProps {
  attendee: EventAttendee;
  subtitle: string;
  first: boolean;
  last: boolean;
  /** Checks a guest in, or takes that back. */
  onPress: (attendee: EventAttendee) => void;
  /** What else the host asks about this guest: an address, a number. */
  need?: { title: string; onPress: (attendee: EventAttendee) => void } | null;
  /** Left out for those who may not refund, and for their own ticket. */
  onRefund?: (attendee: EventAttendee) => void;
}

export function AttendeeRow({ attendee, subtitle, first, last, need, onPress, onRefund }: AttendeeRowProps) {
  const { c } = useTheme();
  const { events, eventTools } = useStrings();
  const { status, checkedInAt, avatarKey } = attendee;
  const name = guestName(attendee);
  // Only a confirmed guest can be pressed to check in or out. With another status the row is a
  // plain group without `onPress`, and shows a status tag where the check-in word would stand.
  const isGuest = status === 'confirmed';
  // One closure serves both the long press and the "more" button, so the two can't differ. It is
  // undefined for someone on the waitlist even if the parent passes `onRefund`, and then the
  // button isn't drawn either.
  const refund = onRefund && status !== 'waitlisted' ? () => onRefund(attendee) : undefined;
  return (
    <CardCell first={first} last={last}>
      {first ? null : <Hair inset={60} />}
      <Row
        wrap
        role={isGuest ? 'button' : 'group'}
        leading={<Avatar shape="disc" size={38} name={name} uri={publicAssetUrl(avatarKey)} />}
        title={name}
        meta={subtitle}
        onPress={isGuest ? () => onPress(attendee) : undefined}
        onLongPress={refund}
        style={styles.row}
        right={
          <>
            <View style={styles.state}>
              {checkedInAt ? <KitIcon name="check" size={14} color={c.mint.ink} /> : null}
              {isGuest ? (
                <Text variant="caption" style={{ color: checkedInAt ? c.mint.ink : c.meta }}>
                  {checkedInAt ? events.manage.checkedInWord : events.manage.notYet}
                </Text>
              ) : (
                <Tag tone="line" label={events.ticket.status[status]} />
              )}
            </View>
            {refund ? (
              <Press
                role="button"
                aria-label={eventTools.people.refundOf(name)}
                hitSlop={6}
                onPress={refund}
                style={styles.more}
              >
                <KitIcon name="more" size="s" color={c.ink2} />
              </Press>
            ) : null}
          </>
        }
      />
      {need ? (
        <View style={styles.need}>
          <Button
            variant="mini"
            title={need.title}
            aria-label={`${need.title}: ${name}`}
            onPress={() => need.onPress(attendee)}
          />
        </View>
      ) : null}
    </CardCell>
  );
}

/**
 * The left padding of `need` equals the `Hair` inset of 60, so change them together. `state`
 * ignores touches, which leaves a tap on the check-in word to the row. `more` is 32 by 36, and its
 * hit slop of 6 on each side makes that 44 by 48 to the finger.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 10 },
  need: { flexDirection: 'row', paddingLeft: 60, paddingBottom: 10 },
  state: { flexDirection: 'row', alignItems: 'center', gap: 4, marginHorizontal: -4, pointerEvents: 'none' },
  more: { width: 32, height: 36, marginHorizontal: -4, alignItems: 'center', justifyContent: 'center' },
});
