/*
 * Shows one booking without a stack header, addressed by the community and booking ids in the
 * path.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { BookingPage } from '@/features/calls/booked/BookingPage';

export default function BookingRoute() {
  const { id, bookingId } = useLocalSearchParams<{ id: string; bookingId: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <BookingPage communityId={id} bookingId={bookingId} />
    </>
  );
}
