/*
 * Shows the session booking screen inside OwnerPreview with the stack header hidden. The community
 * id goes to OwnerPreview; the booking screen gets no props.
 */
import { Stack } from 'expo-router';

import { BookSessionScreen } from '@/features/calls/book/BookSessionScreen';
import { OwnerPreview } from '@/features/payments/owner/OwnerPreview';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function BookSession() {
  const { id } = useCommunityParams();
  return (
    <OwnerPreview communityId={id} asked>
      <Stack.Screen options={{ headerShown: false }} />
      <BookSessionScreen />
    </OwnerPreview>
  );
}
