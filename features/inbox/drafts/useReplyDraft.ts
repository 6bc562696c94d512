import { useState, useRef } from 'react';

import type { AiReplyDraft, DraftAsk, DraftLanguage, DraftTone } from '@/contract/replyDrafts';
import { useErrorText } from '@/core/api/useErrorText';
import { useMutation } from '@/core/writes/useMutation';

import type { ThreadPath } from '../thread/threadCalls';
import { type DraftTrouble, askDraft, troubleOf } from './draftCalls';

/** The AI draft of one thread. Only the latest request counts, and a stopped one not at all. */
export function useReplyDraft(path: ThreadPath) {
  const say = useErrorText();
  const [draft, setDraft] = useState<AiReplyDraft | null>(null);
  const [isDrafting, setDrafting] = useState(false);
  const [trouble, setTrouble] = useState<DraftTrouble | null>(null);
  const [tone, setTone] = useState<DraftTone>();
  const [language, setLanguage] = useState<DraftLanguage>();
  const latest = useRef(0);

  const { mutate } = useMutation({
    mutationFn: (wish: DraftAsk & { req: number }) => askDraft(path, wish),
    onSettled(written, error, { req }) {
      if (req !== latest.current) return;
      setDrafting(false);
      if (written) setDraft(written);
      if (error) setTrouble(troubleOf(error));
    },
  });

  function stop() {
    latest.current += 1;
    setDrafting(false);
    setTrouble(null);
  }
  function ask(fresh = false) {
    stop();
    setDrafting(true);
    mutate({ req: latest.current, tone, language, fresh });
  }
  function drop() {
    stop();
    setDraft(null);
  }

  const error = trouble?.kind === 'other' ? trouble.error : null;
  return {
    draft,
    isDrafting,
    trouble,
    errorText: error && say(error),
    isProOpen: trouble?.kind === 'pro',
    closePro: () => setTrouble(null),
    tone,
    setTone,
    language,
    setLanguage,
    ask,
    stop,
    drop,
  };
}
