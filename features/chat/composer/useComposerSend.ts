import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { usePreviewScope } from '@/kit/contexts';
import { light } from '@/kit/feedback';

import type { Attachments } from '../attach/useAttachments';
import type { ComposerSubmit } from '@/features/posts/writing/ComposerSubmit';
import { timeGone } from '../schedule/scheduleTimes';
import { isPlain, type MessageOptions, PLAIN, trimmedPoll } from './MessageOptions';
import type { TypedText } from '@/features/posts/writing/useTypedText';

interface Options {
  typed: TypedText;
  files: Attachments;
  onSubmit: (message: ComposerSubmit) => Promise<boolean>;
  groupCommentsDefault: boolean;
  /** The chosen time has come too close. */
  onLate: () => void;
}

/**
 * Hands over what a composer holds, and clears it when the host says that it went out. Plain texts may follow
 * each other at once; anything more holds the next message back until its answer is there.
 */
export function useComposerSend({ typed, files, onSubmit, groupCommentsDefault, onLate }: Options) {
  const [options, setOptions] = useState<MessageOptions>(PLAIN);
  const [isSending, setSending] = useState(false);
  /** A send was asked for and waits for an upload or the message before it. */
  const [waits, setWaits] = useState(false);
  const held = useRef(false);
  const isPreview = usePreviewScope() !== null;

  const hasMore = files.done.length > 0 || Boolean(options.poll) || Boolean(options.topic);
  const canSend = !isPreview && (!typed.isBlank || (!isSending && (hasMore || files.busy)));

  /** Hands over with the next message held back. */
  async function holding(submit: ComposerSubmit) {
    held.current = true;
    setSending(true);
    try {
      return await onSubmit(submit).catch(() => false);
    } finally {
      held.current = false;
      setSending(false);
    }
  }

  async function send() {
    if (!canSend) return;
    if (files.busy || held.current) {
      setWaits(true);
      return;
    }
    const { poll, topic, sendAt, silent, comments, pin, archiveHours } = options;
    if (sendAt && timeGone(sendAt)) {
      setOptions({ ...options, sendAt: undefined });
      onLate();
      return;
    }
    light();
    const body = typed.read().leaving.some(({ inField }) => inField) ? '' : typed.read().text.trim();
    if (!body && !hasMore) return;
    const submit: ComposerSubmit = {
      body,
      attachments: files.done,
      silent,
      ...(topic && { topic }),
      ...(sendAt && { scheduledAt: sendAt.toISOString() }),
      commentsEnabled: comments ?? groupCommentsDefault,
      pinAfterSending: pin,
      ...(archiveHours && { archiveAfterHours: archiveHours }),
      ...(poll && { poll: trimmedPoll(poll) }),
    };
    const answer = body ? typed.handOver() : () => undefined;
    if (isPlain(options) && !files.done.length) {
      answer(await onSubmit(submit).catch(() => false));
      return;
    }
    const isSent = await holding(submit);
    answer(isSent);
    if (!isSent) return;
    setOptions(PLAIN);
    // What was added since the press belongs to the next message.
    for (const { assetId } of submit.attachments) files.remove(assetId);
  }

  const isReady = waits && !files.busy && !isSending;
  const goOn = useEffectEvent(() => {
    setWaits(false);
    // A file that did not get through would be missing in the message.
    if (!files.pending.length) void send();
  });
  useEffect(() => {
    if (!isReady) return undefined;
    const soon = setTimeout(goOn);
    return () => clearTimeout(soon);
  }, [isReady]);

  return { options, setOptions, send, holding, canSend, isSending, waits };
}
