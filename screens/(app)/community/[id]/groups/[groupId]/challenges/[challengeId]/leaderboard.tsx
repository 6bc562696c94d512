/*
 * Renders one challenge's leaderboard, keyed by challenge id so that local state is not shared
 * between challenges.
 */
import { ChallengeLeaderboard } from '@/features/challenges/day/ChallengeLeaderboard';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ChallengeLeaderboardScreen() {
  const { id, challengeId = '' } = useCommunityParams();
  return <ChallengeLeaderboard key={challengeId} communityId={id} challengeId={challengeId} />;
}
