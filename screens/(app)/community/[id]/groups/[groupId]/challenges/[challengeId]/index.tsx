import { ChallengePage } from '@/features/challenges/day/ChallengePage';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ChallengeDayRoute() {
  const { id, challengeId = '', checkin } = useCommunityParams();
  return (
    <ChallengePage
      key={challengeId}
      communityId={id}
      challengeId={challengeId}
      openCheckin={checkin === '1'}
    />
  );
}
