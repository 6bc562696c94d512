/*
 * Opens a challenge for editing; the key discards unsaved local state when another challenge id
 * arrives.
 */
import { EditChallenge } from '@/features/challenges/manage/EditChallenge';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function EditChallengeScreen() {
  const { id, challengeId = '' } = useCommunityParams();
  return <EditChallenge key={challengeId} communityId={id} challengeId={challengeId} />;
}
