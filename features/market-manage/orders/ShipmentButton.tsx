/*
 * Shows one of three things for an order's shipment: a note with the pick-up day, nothing at all,
 * or a button that books a courier. The order itself decides first, and the community's courier
 * connection matters only while no shipment exists.
 */
import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';

import { indiaDate } from '@/contract/agreed/indiaDates';
import { errorText } from '@/core/api/errorText';
import { platformTime } from '@/core/clock/platformTime';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { shiprocketQuery } from '@/core/queries/shiprocket';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';

import { type OrderProps, useOrderCall } from './useOrderCall';

/** For a parcel that is still here: books a courier where the community has an account, then says when it comes. */
export function ShipmentButton(props: OrderProps) {
  const { shipment } = props.order;
  const strings = useStrings();
  const { market, community } = strings;
  const connection = useQuery(shiprocketQuery(props.communityId));
  // Booking errors are not toasted; they appear as a red note under the button.
  const call = useOrderCall(props, { inPlace: true });
  if (shipment?.pickupOn) {
    const { pickupOn, pickupWasOn } = community.sell.order;
    // Only an earlier day is in the past: a pick-up planned for today, by the Indian date, still
    // reads as coming.
    const words = shipment.pickupOn < indiaDate(platformTime()) ? pickupWasOn : pickupOn;
    return <Note kitIcon="truck" text={words(shortDate(shipment.pickupOn))} />;
  }
  // A shipment without a pick-up day must not be booked twice. While the connection is still
  // loading its data is undefined, so the button stays away then too.
  if (shipment || connection.data?.status !== 'connected') return null;
  return (
    <View style={{ gap: 8 }}>
      <Button
        variant="secondary"
        kitIcon="truck"
        title={market.createShipment}
        loading={call.isPending}
        onPress={() => call.mutate({ kind: 'shipment' })}
      />
      <Note kitIcon="info" text={market.createShipmentNote} />
      {call.error ? <Note tone="red" kitIcon="alert" text={errorText(call.error, strings)} /> : null}
    </View>
  );
}
