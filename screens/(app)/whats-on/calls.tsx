import { useLocalSearchParams } from 'expo-router';

import { CallsPage } from '@/features/whatsOn/calls/CallsPage';

export default function WhatsOnCalls() {
  const { communityId = '', type } = useLocalSearchParams<{ communityId?: string; type?: string }>();
  return <CallsPage communityId={communityId} typeId={type} />;
}
