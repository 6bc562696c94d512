import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';

import { useMessageMember } from './useMessageMember';

interface MessageMemberProps {
  communityId: string;
  membershipId: string;
}

/** A small way to the chat with a member, for those of the team who answer chats. */
export function MessageMember({ communityId, membershipId }: MessageMemberProps) {
  const { message: title } = useStrings().community.groupPage;
  const mayWrite = useMay(communityId)('inbox.manage');
  const message = useMessageMember(communityId);
  if (!mayWrite) return null;
  return (
    <Button
      variant="mini"
      title={title}
      loading={message.isPending}
      onPress={() =>
        message.mutate(membershipId, { onError: (error) => showToast(error, { tone: 'failed' }) })
      }
    />
  );
}
