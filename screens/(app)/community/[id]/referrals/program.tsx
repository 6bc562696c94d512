import { useLocalSearchParams } from 'expo-router';

import { ProgramPage } from '@/features/growth/share/referrals/ProgramPage';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function ReferralProgramRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <TeamPage communityId={id}>
      <ProgramPage communityId={id} />
    </TeamPage>
  );
}
