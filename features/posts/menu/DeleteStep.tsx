import { useQuery } from '@tanstack/react-query';

import type { GroupMessage } from '@/contract/groupMessage';
import { fmt } from '@/core/format/fmt';
import { quoted } from '@/core/format/quoted';
import { useStrings } from '@/core/locale/useStrings';
import { textOf } from '@/core/posts/payloadFields';
import { giveawayQuery } from '@/core/queries/giveaways';

import { DialogA04Block4 as AskToDelete } from '../dialogs/DialogA04';

interface DeleteStepProps {
  communityId: string;
  message: GroupMessage;
  onClose: () => void;
  onDelete: () => void;
}

/**
 * Asks before a message is deleted for everyone, and says what goes with it. Somebody else's is read once more: in a busy
 * chat another one may have come up under the thumb.
 */
export function DeleteStep({ communityId, message, onClose, onDelete }: DeleteStepProps) {
  const { postActs, feed, convGroupFeedB } = useStrings();
  const { author, parentId, commentCount } = message;
  const own = parentId ? postActs.deleteComment : undefined;
  const said = !author.isMe && message.body?.trim() ? `${quoted(message.body)} ` : '';
  const rest =
    commentCount > 1
      ? fmt(convGroupFeedB.dialogA04.dialogBodyIts0Comments, commentCount)
      : commentCount
        ? postActs.deleteWithComment
        : postActs.deleteForGood;
  const body = said + rest;
  const giveaway = useQuery(giveawayQuery(communityId, textOf(message.payload?.giveawayId) ?? '')).data;
  const carriesGiveaway = giveaway?.status === 'open' && giveaway.messageId === message.id;
  return (
    <AskToDelete
      dialogOpen
      dialogTitle={author.isMe ? own : postActs.deleteAsk}
      dialogBody={carriesGiveaway ? `${body} ${postActs.deleteGiveaway}` : body}
      buttons={{ onDeletePost: parentId ? { title: feed.delete } : undefined }}
      onCloseDialog={onClose}
      onKeepIt={onClose}
      onDeletePost={() => {
        onClose();
        onDelete();
      }}
    />
  );
}
