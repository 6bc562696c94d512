import { useInfiniteQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { AlertKind } from '@/contract/alertPosts';
import { useStrings } from '@/core/locale/useStrings';
import { alertsQuery } from '@/core/queries/alertPosts';

import { useAlertKinds, useCanPostAlerts } from './alertKinds';

/** The button for a new alert. A list that has none yet offers the first in its empty state instead. */
export function useAlertCreate(communityId: string, kind?: AlertKind) {
  const router = useRouter();
  const words = useStrings().alertPosts;
  const mayPost = useCanPostAlerts(communityId);
  const { one } = useAlertKinds(communityId);
  const counts = useInfiniteQuery(alertsQuery(communityId, 'open')).data?.pages[0]?.counts;
  if (!mayPost || !counts || counts.open + counts.closed === 0) return null;
  const params = { id: communityId, ...(kind && { kind }) };
  return {
    title: one ? words.newTitleBy[one] : words.newAlert,
    onPress: () => router.push({ pathname: '/(app)/community/[id]/alerts/new', params }),
  };
}
