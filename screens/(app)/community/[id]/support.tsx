/*
 * Opens the support inbox, optionally on a ticket or lane. Both are plain props, so changing them
 * keeps it mounted.
 */
import { useLocalSearchParams } from 'expo-router';

import { SupportInbox } from '@/features/help/support/SupportInbox';

export default function SupportRoute() {
  const { id, ticketId, lane } = useLocalSearchParams<{ id: string; ticketId?: string; lane?: string }>();
  return <SupportInbox communityId={id} ticketId={ticketId} lane={lane} />;
}
