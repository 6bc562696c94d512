/*
 * Draws the card that tells how a call booking stands: the state in words, anything the page adds,
 * and below a line the call with its person, type and start. The wording of the state comes from
 * the caller; the card does not derive it from the booking.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { CallBooking } from '@/contract/bookings';
import { firstWords } from '@/core/format/firstWords';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Hair } from '@/kit/rows/Hair';
import { Text } from '@/kit/text/Text';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { FactRow } from '../facts/FactRow';
import { whenWords } from './callWords';

interface CallStateCardProps {
  booking: CallBooking;
  title: string;
  meta?: string;
  /**
   * Stands between the words on the state and the call, as the progress bar of a held booking
   * does.
   */
  children?: ReactNode;
}

/** How a booking stands, over which call it is. */
export function CallStateCard({ booking, title, meta, children }: CallStateCardProps) {
  const strings = useStrings();
  const { one } = strings.community;
  // The row below shortens the name, and falls back to the whole of it if nothing comes out of
  // that.
  const { name, avatarKey } = booking.with;
  return (
    <Card>
      <View style={{ gap: 4 }}>
        <Text role="heading" variant="heading">
          {title}
        </Text>
        {meta ? <Text variant="m">{meta}</Text> : null}
      </View>
      {children}
      <Hair />
      <FactRow
        icon="phone"
        leading={<PersonPhoto name={name} uri={publicAssetUrl(avatarKey)} />}
        title={booking.type.title}
        meta={one.callWith(firstWords(name) || name, whenWords(booking.startsAt, strings))}
      />
    </Card>
  );
}
