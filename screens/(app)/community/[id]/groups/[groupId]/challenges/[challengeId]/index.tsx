/*
 * Shows a challenge's day view, remounted per challenge. Only a checkin param of exactly '1' asks
 * for the check-in to open.
 */
import { ChallengeDayView } from '@/features/challenges/day/ChallengeDayView';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ChallengeDayRoute() {
  const { id, challengeId = '', checkin } = useCommunityParams();
  return (
    <ChallengeDayView
      key={challengeId}
      communityId={id}
      challengeId={challengeId}
      openCheckin={checkin === '1'}
    />
  );
}
