import type { GroupMessage } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';

import { DialogA04Block4 as AskToDelete } from '../dialogs/DialogA04';

interface DeleteStepProps {
  message: GroupMessage;
  onClose: () => void;
  onDelete: () => void;
}

/** Asks before a message is deleted for everyone, and says what goes with it. */
export function DeleteStep({ message, onClose, onDelete }: DeleteStepProps) {
  const { postActs, feed } = useStrings();
  const { author, parentId, commentCount } = message;
  const own = parentId ? postActs.deleteComment : undefined;
  const fewBody = commentCount ? postActs.deleteWithComment : postActs.deleteForGood;
  return (
    <AskToDelete
      dialogOpen
      dialogTitle={author.isMe ? own : postActs.deleteAsk}
      dialogBody={commentCount > 1 ? undefined : fewBody}
      dialogBodyPart={String(commentCount)}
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
