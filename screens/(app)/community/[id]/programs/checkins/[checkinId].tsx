/*
 * Opens a coach's reply to one check-in. CoachOnly supplies the community name, and keying by
 * checkinId stops a draft reply moving to another check-in.
 */
import { CheckinReply } from '@/features/programs/checkins/Inbox';
import { CoachOnly } from '@/features/programs/manage/CoachOnly';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function CheckinReplyScreen() {
  const { id, checkinId = '' } = useCommunityParams();
  return (
    <CoachOnly communityId={id}>
      {({ communityName }) => (
        <CheckinReply key={checkinId} communityId={id} communityName={communityName} checkinId={checkinId} />
      )}
    </CoachOnly>
  );
}
