/*
 * Opens the mastermind applications page, optionally narrowed by groupId. The key remounts it when
 * groupId changes, appears or goes away.
 */
import { useLocalSearchParams } from 'expo-router';

import { MastermindApplicationsPage } from '@/features/community/groups/mastermind/MastermindApplicationsPage';

export default function MastermindApplicationsRoute() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId?: string }>();
  return <MastermindApplicationsPage key={groupId} communityId={id} groupId={groupId} />;
}
