/*
 * Opens the mastermind application form. Keying by groupId keeps half-typed local state from
 * carrying over to another group.
 */
import { useLocalSearchParams } from 'expo-router';

import { MastermindApplyForm } from '@/features/community/groups/mastermind/MastermindApplyForm';

export default function MastermindApplyRoute() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId?: string }>();
  return <MastermindApplyForm key={groupId} communityId={id} groupId={groupId} />;
}
