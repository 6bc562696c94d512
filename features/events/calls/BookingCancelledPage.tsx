/*
 * Shows that a call was cancelled and offers to book one of the same type again. The next free
 * times load on their own below the card, and a pressed time and the button for all times both end
 * in onBookAgain, with a start or without one.
 */
import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';

import type { CallBooking } from '@/contract/bookings';
import { useErrorText } from '@/core/api/useErrorText';
import { inIndia } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Slots } from '@/kit/choices/Slots';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { SectionFailed } from '@/kit/states/SectionFailed';
import { SkeletonChips } from '@/kit/states/SkeletonChips';
import { Text } from '@/kit/text/Text';
import { gap } from '@/kit/theme/sizes';

import { CallStateCard } from './CallStateCard';
import { slotChip } from './callWords';
import { nextFreeSlotsQuery } from './nextFreeSlots';

interface BookingCancelledPageProps {
  booking: CallBooking;
  /** With the start that was pressed, or without one for all times. */
  onBookAgain: (startsAt?: string) => void;
}

/**
 * The error is looked at before the data, so a failed refetch also replaces times that had loaded.
 * An empty answer gets a sentence instead of an empty grid.
 */
function FreeSlots({ booking, onBookAgain }: BookingCancelledPageProps) {
  const { common, community } = useStrings();
  const errorText = useErrorText();
  const { data, error, refetch } = useQuery(nextFreeSlotsQuery(booking));
  if (error)
    return <SectionFailed title={errorText(error)} retry={common.retry} onRetry={() => void refetch()} />;
  if (!data) return <SkeletonChips />;
  if (data.length === 0) return <Text variant="m">{community.one.cancelled.none}</Text>;
  // The key of each chip is its ISO start, the form that onBookAgain takes. No slot is ever marked
  // as chosen here, as a press leads on at once.
  return <Slots tall cols={3} slots={data.map(slotChip)} value={null} onChange={onBookAgain} />;
}

/**
 * Only FreeSlots waits or fails: the card and the button for all times are there from the start,
 * so booking again does not hang on that read.
 */
export function BookingCancelledPage({ booking, onBookAgain }: BookingCancelledPageProps) {
  const strings = useStrings();
  const { cancelled } = strings.community.one;
  return (
    <View style={{ gap: gap.block }}>
      <CallStateCard booking={booking} title={cancelled.title} />
      <SectionLabel text={inIndia(cancelled.again, strings)} parentGap={gap.block} />
      <FreeSlots booking={booking} onBookAgain={onBookAgain} />
      <Button variant="secondary" title={cancelled.all} onPress={() => onBookAgain()} />
    </View>
  );
}
