/*
 * Shows one ticket with the stack header hidden and a back action from the shell. Keying by ticket
 * id remounts the view when the ticket changes.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { TicketView } from '@/features/events/ticket/TicketView';
import { usePaneBack } from '@/shell/usePaneBack';

export default function TicketScreen() {
  const { id, ticketId } = useLocalSearchParams<{ id: string; ticketId: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <TicketView key={ticketId} communityId={id} ticketId={ticketId} onBack={usePaneBack()} />
    </>
  );
}
