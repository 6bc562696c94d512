import { useState } from 'react';

import type { DmMessage } from '@/contract/directMessage';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { copyText } from '@/device/links/clipboard';
import { type DeleteChoice, DeleteMessageSheet } from '@/features/chat/own/DeleteMessageSheet';
import { DeleteReplyDialog } from '@/features/chat/own/DeleteReplyDialog';
import { OwnMessageSheet } from '@/features/chat/own/OwnMessageSheet';
import { showToast } from '@/kit/dialogs/showToast';

export interface Removal {
  messageId: string;
  mode: DeleteChoice;
}

interface DmMessageSheetsProps {
  /** The message that was held. One of the other side can only be hidden. */
  asked: DmMessage | null;
  /** Who else sees it. */
  name: string;
  /** My messages answer the other side, as a creator's do. */
  answers?: boolean;
  /** Makes the call and changes the cache. */
  remove: (removal: Removal) => Promise<unknown>;
  onClose: () => void;
}

/** What can be done with a message of a direct chat: copy it, hide it, delete it for both. */
export function DmMessageSheets({ asked, name, answers = false, remove, onClose }: DmMessageSheetsProps) {
  const { dm, chat } = useStrings();
  const say = useErrorText();
  const [choice, setChoice] = useState<DeleteChoice | null>(null);
  // A sheet keeps its words while it leaves.
  const [shown, setShown] = useState(asked);
  if (asked && asked !== shown) setShown(asked);
  const removal = useMutation({ mutationFn: remove });
  if (!shown) return null;

  const close = () => {
    setChoice(null);
    removal.reset();
    onClose();
  };
  const copy = async () => {
    close();
    if (await copyText(shown.body ?? '')) showToast(dm.copied);
    else showToast(dm.notCopied, { tone: 'failed' });
  };
  const isDeleting = choice !== null || !shown.fromMe;
  const isReply = answers && choice === 'everyone';
  const error = removal.error && say(removal.error);
  const confirm = (mode: DeleteChoice) => removal.mutate({ messageId: shown.id, mode }, { onSuccess: close });
  return (
    <>
      <OwnMessageSheet
        open={asked !== null && !isDeleting}
        name={name}
        canCopy={Boolean(shown.body)}
        onClose={close}
        onCopy={() => void copy()}
        onDeleteForMe={() => setChoice('me')}
        onDelete={() => setChoice('everyone')}
      />
      <DeleteMessageSheet
        open={asked !== null && isDeleting && !isReply}
        initial={choice ?? undefined}
        everyone={Boolean(shown.fromMe)}
        paid={shown.kind === 'priority' && shown.repliedAt !== null}
        forMeMeta={chat.del.forMeMetaDm(name)}
        pending={removal.isPending}
        error={error}
        onClose={close}
        onConfirm={confirm}
      />
      {asked && isReply ? (
        <DeleteReplyDialog
          name={name}
          pending={removal.isPending}
          error={error}
          onClose={close}
          onConfirm={() => confirm('everyone')}
        />
      ) : null}
    </>
  );
}
