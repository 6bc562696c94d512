/*
 * Shows market picks without a stack header, passing the group id only if the link has one.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { PicksInGroup } from '@/features/market/picks/PicksInGroup';

export default function PicksRoute() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId?: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <PicksInGroup communityId={id} groupId={groupId} />
    </>
  );
}
