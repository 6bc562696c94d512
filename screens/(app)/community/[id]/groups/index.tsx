/*
 * Lists a community's groups with the stack header turned off, so the native title bar is not
 * drawn.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { CommunityGroups } from '@/features/community/groups/CommunityGroups';

export default function CommunityGroupsRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <CommunityGroups communityId={id} />
    </>
  );
}
