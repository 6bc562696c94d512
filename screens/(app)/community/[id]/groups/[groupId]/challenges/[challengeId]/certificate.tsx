import { ChallengeCertificate } from '@/features/challenges/day/ChallengeCertificate';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ChallengeCertificateScreen() {
  const { id, challengeId = '' } = useCommunityParams();
  return <ChallengeCertificate key={challengeId} communityId={id} challengeId={challengeId} />;
}
