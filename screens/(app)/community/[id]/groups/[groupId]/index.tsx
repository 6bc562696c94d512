import { useLocalSearchParams } from 'expo-router';

import { PlainGroupChat } from '@/features/chat/PlainGroupChat';

export default function GroupChatRoute() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId: string }>();
  return <PlainGroupChat communityId={id} groupId={groupId} />;
}
