/*
 * Shows a community's members. The key joins both ids, so changing either community or membership
 * remounts the list.
 */
import { useLocalSearchParams } from 'expo-router';

import { Members } from '@/features/members/Members';

export default function MembersRoute() {
  const { id, membershipId } = useLocalSearchParams<{ id: string; membershipId?: string }>();
  return <Members key={`${id} ${membershipId}`} communityId={id} membershipId={membershipId} />;
}
