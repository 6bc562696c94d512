/*
 * Shows the same challenge day view as the group route, but never asks for the check-in to open.
 */
import { ChallengeDayView } from '@/features/challenges/day/ChallengeDayView';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ChallengeDay() {
  const { id, challengeId = '' } = useCommunityParams();
  return <ChallengeDayView key={challengeId} communityId={id} challengeId={challengeId} />;
}
