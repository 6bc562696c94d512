/*
 * Renders the challenges tool for the community named in the route.
 */
import { ChallengesTool } from '@/features/challenges/manage/ChallengesTool';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ChallengesScreen() {
  return <ChallengesTool communityId={useCommunityParams().id} />;
}
