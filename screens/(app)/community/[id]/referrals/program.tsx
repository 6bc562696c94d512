import { useLocalSearchParams } from 'expo-router';

import { ProgramPage } from '@/features/growth/share/referrals/ProgramPage';

export default function ReferralProgramRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <ProgramPage communityId={id} />;
}
