import { useLocalSearchParams } from 'expo-router';

import { LookCompose } from '@/features/niche/look/LookCompose';

export default function LookComposeRoute() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId?: string }>();
  return <LookCompose key={id} communityId={id} groupId={groupId} />;
}
