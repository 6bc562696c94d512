import { useEffect, useRef } from 'react';

import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';

import { putBeforeTyped } from '../writing/useTypedText';
import { commentDraftKey } from './unsentComments';

interface Say<Said> {
  /** Under what it is said: a reel, a live session. */
  id: string;
  send: (body: string) => Promise<Said>;
  onSaid: (said: Said) => void;
}

/** For a `CommentBar` outside of groups. What could not be sent stands in its field again, also when that was left. */
export function useSay<Said>({ id, send, onSaid }: Say<Said>) {
  const explain = useErrorText();
  const { commentLost } = useStrings().postActs;
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);
  const say = useMutation({ mutationFn: send, onSuccess: onSaid });
  const onError = (_error: Error, text: string) => {
    putBeforeTyped(commentDraftKey(id), text, null);
    if (!isShown.current) showToast(commentLost, { icon: 'alert', tone: 'failed', sub: text });
  };
  return {
    postId: id,
    note: say.error ? explain(say.error) : null,
    replyingTo: null,
    onCancelReply: () => undefined,
    prefill: null,
    onSend(text: string) {
      if (!text.trim() || say.isPending) return false;
      say.mutate(text.trim(), { onError });
      return true;
    },
  };
}
