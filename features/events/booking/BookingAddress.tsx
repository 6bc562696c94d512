import { View } from 'react-native';

import { KitAddressBlock } from '../facts/KitAddressBlock';
import type { ShownEvent } from '../page/ShownEvent';

/** Where the kit of the ticket goes that is booked, or paid, now. */
export function BookingAddress({ event, look, booking }: Pick<ShownEvent, 'event' | 'look' | 'booking'>) {
  if (!booking.kitNeeded) return null;
  return (
    <View style={{ pointerEvents: booking.busy ? 'none' : 'auto' }}>
      <KitAddressBlock
        value={booking.address}
        onChange={booking.setAddress}
        host={look.host}
        kitNote={event.kitNote}
        missing={booking.addressMissing}
      />
    </View>
  );
}
