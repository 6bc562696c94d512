/*
 * Lists a community's check-ins for coaches. CheckinsInbox is rendered through CoachOnly's child
 * function, which provides the community name it needs.
 */
import { CheckinsInbox } from '@/features/programs/checkins/Inbox';
import { CoachOnly } from '@/features/programs/manage/CoachOnly';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function CheckinsScreen() {
  const { id } = useCommunityParams();
  return (
    <CoachOnly communityId={id}>
      {({ communityName }) => <CheckinsInbox communityId={id} communityName={communityName} />}
    </CoachOnly>
  );
}
