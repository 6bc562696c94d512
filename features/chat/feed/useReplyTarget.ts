import { useEffect, useState } from 'react';

import { sameAccount } from '@/core/cache/sessionOwner';
import type { ReplyTarget } from '@/features/posts/writing/ComposerSubmit';
import { groupDraftKey, readDraft, storedDraft, writeDraft } from '@/features/posts/writing/textDrafts';

/** The message that is answered. An answer that waits in its field, also after a restart, still belongs to it. */
export function useReplyTarget(groupId: string) {
  const key = `answers.${groupId}`;
  const [replyTo, show] = useState<ReplyTarget | null>(null);

  useEffect(() => {
    const isWriterHere = sameAccount();
    let isLeft = false;
    const bringBack = (target: string | null) =>
      target && !isLeft && show((chosen) => chosen ?? (JSON.parse(target) as ReplyTarget));
    if (readDraft(key)) bringBack(readDraft(key));
    else void storedDraft(key).then(bringBack);
    return () => {
      isLeft = true;
      // Without words nothing was begun: what is written next time answers nobody.
      if (isWriterHere() && !readDraft(groupDraftKey(groupId))) writeDraft(key, '');
    };
  }, [groupId, key]);

  function setReplyTo(target: ReplyTarget | null) {
    show(target);
    writeDraft(key, target ? JSON.stringify(target) : '');
  }
  return {
    replyTo,
    setReplyTo,
    /** The answer did not go out. Another one may have been begun meanwhile. */
    giveBack: (target: ReplyTarget) => readDraft(key) || setReplyTo(target),
    /** The answer had gone out after all: what is written next answers nobody. */
    takeBack: (target: ReplyTarget) => readDraft(key) === JSON.stringify(target) && setReplyTo(null),
  };
}
