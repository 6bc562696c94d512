/*
 * Shows a referral program. An absent groupId becomes null, so ProgramPage receives null rather
 * than undefined.
 */
import { useLocalSearchParams } from 'expo-router';

import { ProgramPage } from '@/features/growth/share/referrals/ProgramPage';

export default function ReferralProgramRoute() {
  const { id, groupId = null } = useLocalSearchParams<{ id: string; groupId?: string }>();
  return <ProgramPage communityId={id} groupId={groupId} />;
}
