/*
 * Shows the referrals page for the community whose id is in the route.
 */
import { useLocalSearchParams } from 'expo-router';

import { ReferralsPage } from '@/features/growth/share/referrals/ReferralsPage';

export default function ReferralsRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <ReferralsPage communityId={id} />;
}
