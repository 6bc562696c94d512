import { useEffect } from 'react';

import { sameAccount } from '@/core/cache/sessionOwner';
import type { ReplyTarget } from '@/features/posts/writing/ComposerSubmit';
import { groupDraftKey, readDraft, storedDraft, writeDraft } from '@/features/posts/writing/textDrafts';

import { filesOf } from '../attach/heldFiles';
import { changeWork, useReplyTo, workOf } from '../outgoing/messageInWork';

const keyOf = (groupId: string) => `answers.${groupId}`;

function choose(groupId: string, replyTo: ReplyTarget | null) {
  changeWork(groupDraftKey(groupId), { replyTo });
  writeDraft(keyOf(groupId), replyTo ? JSON.stringify(replyTo) : '');
}

function isBegun(composer: string) {
  const { done, pending } = filesOf(composer);
  return readDraft(composer) !== '' || done.length + pending.length > 0;
}

/**
 * The message that is answered. An answer that waits in its composer, also after a restart, still belongs to it; so
 * does one that comes back there when its chat was left and opened anew.
 */
export function useReplyTarget(groupId: string) {
  const composer = groupDraftKey(groupId);
  const replyTo = useReplyTo(composer);

  useEffect(() => {
    const isWriterHere = sameAccount();
    const isUnread = () => isWriterHere() && workOf(composer).replyTo === undefined;
    if (isUnread())
      void storedDraft(keyOf(groupId)).then((target) => {
        if (target && isUnread()) changeWork(composer, { replyTo: JSON.parse(target) as ReplyTarget });
      });
    return () => {
      // What is written next time answers nobody.
      if (isWriterHere() && workOf(composer).replyTo && !isBegun(composer)) choose(groupId, null);
    };
  }, [composer, groupId]);

  return {
    replyTo,
    setReplyTo: (target: ReplyTarget | null) => choose(groupId, target),
    /** The answer did not go out. Another one may have been begun meanwhile. */
    giveBack: (target: ReplyTarget) => workOf(composer).replyTo ?? choose(groupId, target),
    /** The answer had gone out after all: what is written next answers nobody. */
    takeBack: (target: ReplyTarget) => workOf(composer).replyTo === target && choose(groupId, null),
  };
}
