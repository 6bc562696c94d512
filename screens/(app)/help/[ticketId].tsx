import { useLocalSearchParams } from 'expo-router';

import { TicketView } from '@/features/help/thread/TicketView';

export default function TicketRoute() {
  const { ticketId } = useLocalSearchParams<{ ticketId: string }>();
  return <TicketView ticketId={ticketId} />;
}
