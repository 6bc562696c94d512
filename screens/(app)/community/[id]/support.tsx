import { useLocalSearchParams } from 'expo-router';

import { SupportInbox } from '@/features/help/support/SupportInbox';

export default function SupportRoute() {
  const { id, ticketId } = useLocalSearchParams<{ id: string; ticketId?: string }>();
  return <SupportInbox communityId={id} ticketId={ticketId} />;
}
