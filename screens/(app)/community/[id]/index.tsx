import { Stack, useLocalSearchParams } from 'expo-router';

import { CommunityDoor } from '@/features/community/CommunityDoor';
import { sectionOfLink } from '@/shell/communities/communityHref';

export default function CommunityPageRoute() {
  const { id, ...link } = useLocalSearchParams<{ id: string; show?: string; chip?: string; tab?: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <CommunityDoor id={id} section={sectionOfLink(link)} />
    </>
  );
}
