/*
 * Starts a new challenge in a community, forwarding the link's optional 'at' value.
 */
import { NewChallengeForm } from '@/features/challenges/manage/NewChallengeForm';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function NewChallenge() {
  const { id, at } = useCommunityParams();
  return <NewChallengeForm communityId={id} at={at} />;
}
