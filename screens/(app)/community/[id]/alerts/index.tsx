/*
 * Lists a community's alerts without a stack header, optionally starting on the kind given in the
 * query.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { isAlertKind } from '@/core/posts/alertViewOf';
import { CommunityAlerts } from '@/features/hub/places/HubAlertsPage';
import { OfMyCommunity } from '@/features/hub/places/OfMyCommunity';

export default function CommunityAlertsRoute() {
  // The empty default gives isAlertKind a string even when the URL has no kind; a value it rejects
  // becomes undefined, leaving no initial kind.
  const { id, kind = '' } = useLocalSearchParams<{ id: string; kind?: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <OfMyCommunity communityId={id}>
        {(community) => <CommunityAlerts {...community} initialKind={isAlertKind(kind) ? kind : undefined} />}
      </OfMyCommunity>
    </>
  );
}
