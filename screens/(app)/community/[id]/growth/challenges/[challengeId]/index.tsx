import { ChallengePage } from '@/features/challenges/day/ChallengePage';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ChallengeDay() {
  const { id, challengeId = '' } = useCommunityParams();
  return <ChallengePage key={challengeId} communityId={id} challengeId={challengeId} />;
}
