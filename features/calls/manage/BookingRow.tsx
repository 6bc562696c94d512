import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CallBooking } from '@/contract/bookings';
import { refundedWords } from '@/core/format/refunded';
import { rupees } from '@/core/format/rupees';
import { dateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Icon } from '@/kit/icons/Icon';
import { Avatar } from '@/kit/people/Avatar';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { isPhoneCall } from '../bookingRules';
import { Piece } from './Piece';

interface BookingRowProps {
  booking: CallBooking;
  live: boolean;
  first: boolean;
  last: boolean;
  onJoin: (booking: CallBooking) => void;
  /** Absent where its reader has nothing to see or to do. */
  onCancel?: (booking: CallBooking) => void;
}

export const BookingRow = memo(function BookingRow({
  booking,
  live,
  first,
  last,
  onJoin,
  onCancel,
}: BookingRowProps) {
  const strings = useStrings();
  const words = strings.events.booking;
  const { c } = useTheme();
  const { status, type, startsAt, pricePaise, meetingUrl } = booking;
  const inks = { pending: c.gold.ink, confirmed: c.mint.ink, cancelled: c.red.ink, completed: c.meta };
  const needsLink = status === 'confirmed' && !meetingUrl && !isPhoneCall(booking);
  // Before that nobody has paid.
  const isPaid = status === 'confirmed' || status === 'completed';
  const state = (isPaid && refundedWords(booking.refundedPaise, strings)) || words.status[status];
  return (
    <Piece first={first} last={last}>
      <Press
        {...instantPress}
        role="button"
        feel="wide"
        disabled={!onCancel}
        onPress={() => onCancel?.(booking)}
        style={({ pressed }) => [styles.row, pressed && { backgroundColor: c.inset }]}
      >
        <Avatar shape="disc" name={booking.with.name} uri={publicAssetUrl(booking.with.avatarKey)} />
        <View style={styles.words}>
          <Text weight="bold" numberOfLines={1}>
            {booking.with.name}
          </Text>
          <View style={styles.line}>
            <Text variant="m" numberOfLines={1} style={styles.shrinks}>
              {type.title}
            </Text>
            <Text variant="m" numberOfLines={1} style={styles.whole}>
              {`\u00A0· ${dateTime(startsAt)}`}
            </Text>
          </View>
        </View>
        <View style={styles.end}>
          {pricePaise > 0 && isPaid ? (
            <View style={styles.money}>
              <Icon name="arrow-down-left" size={14} color={c.mint.ink} />
              <Text weight="bold" style={[styles.amount, { color: c.mint.ink }]}>
                {rupees(pricePaise)}
              </Text>
            </View>
          ) : null}
          {live ? (
            <Button
              variant="mini"
              miniTone="p"
              icon="video"
              title={words.join}
              onPress={() => onJoin(booking)}
            />
          ) : (
            <Text variant="m" style={{ textAlign: 'right', color: needsLink ? c.gold.ink : inks[status] }}>
              {needsLink ? words.addLink : state}
            </Text>
          )}
        </View>
      </Press>
    </Piece>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: 14 },
  words: { flex: 1, minWidth: 0 },
  line: { flexDirection: 'row' },
  shrinks: { flexShrink: 1 },
  whole: { flexShrink: 0 },
  // A long refund takes two lines, not the room of the time.
  end: { maxWidth: '30%', alignItems: 'flex-end', gap: 2 },
  money: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  amount: { fontVariant: ['tabular-nums'] },
});
