/*
 * Shows the quiet members of the community in the path.
 */
import { useLocalSearchParams } from 'expo-router';

import { QuietMembers } from '@/features/inbox/tools/quiet/QuietMembers';

export default function QuietMembersRoute() {
  return <QuietMembers communityId={useLocalSearchParams<{ id: string }>().id} />;
}
