/*
 * Shows the hidden members of the community in the path.
 */
import { useLocalSearchParams } from 'expo-router';

import { HiddenMembers } from '@/features/team/hidden/HiddenMembers';

export default function HiddenMembersRoute() {
  return <HiddenMembers communityId={useLocalSearchParams<{ id: string }>().id} />;
}
