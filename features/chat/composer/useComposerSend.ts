import { useEffect, useEffectEvent } from 'react';

import { useErrorText } from '@/core/api/useErrorText';
import { sameAccount } from '@/core/cache/sessionOwner';
import { useStrings } from '@/core/locale/useStrings';
import type { ComposerSubmit, SubmitAnswer } from '@/features/posts/writing/ComposerSubmit';
import { takeBackWords, type TypedText } from '@/features/posts/writing/useTypedText';
import { hasArrived, isInDoubt, type MyMessages } from '@/features/posts/writing/wordsAway';
import { usePreviewScope } from '@/kit/contexts';
import { light } from '@/kit/feedback';

import { isOverLimit, isUploading, type PendingUpload } from '../attach/heldFiles';
import type { Attachments } from '../attach/useAttachments';
import { isInSight, tellLost, useInSight } from '../outgoing/lostMessages';
import {
  changeWork,
  isLeaving,
  lookUpOf,
  noteGoOn,
  stopWaiting,
  useWork,
  waitUntilFree,
  workOf,
} from '../outgoing/messageInWork';
import { timeGone } from '../schedule/timeGone';
import { isPlain, type MessageOptions, PLAIN, trimmedPoll } from './MessageOptions';

interface Options {
  typed: TypedText;
  files: Attachments;
  onSubmit: (message: ComposerSubmit) => Promise<SubmitAnswer>;
  mine?: MyMessages;
  groupCommentsDefault: boolean;
  /** The chosen time has come too close. */
  onLate: () => void;
  /** Leads back to this composer. */
  onReturn: () => void;
}

/** A message on its way, as it was when "send" was pressed. */
interface Leaving {
  submit: ComposerSubmit;
  isPlainText: boolean;
  /** Takes the text back into the field, or forgets it. */
  answer: (isSent: boolean) => void;
}

const stillToGo = ({ pending }: { pending: PendingUpload[] }) => pending.filter((each) => !isOverLimit(each));

/** Works with the next message held back. */
async function holding<Answer>(composer: string, work: () => Promise<Answer>) {
  changeWork(composer, { isSending: true });
  try {
    return await work();
  } finally {
    changeWork(composer, { isSending: false });
  }
}

/**
 * Hands over what a composer holds, and clears it when the host says that it went out. Plain texts may follow
 * each other at once; anything more holds the next message back until its answer is there. All of it goes on when
 * the chat is left: so what is held is read from its store, and a failure is told wherever the writer is.
 */
export function useComposerSend({ typed, files, onSubmit, mine, ...given }: Options) {
  const { key, draftKey } = typed;
  const { composer, common } = useStrings();
  const explain = useErrorText();
  const { options, isSending, waits, error } = useWork(key);
  const isPreview = usePreviewScope() !== null;
  useInSight(key, composer.messageLost);
  const lookBack = useEffectEvent(() => draftKey && takeBackWords(draftKey, mine));
  useEffect(() => void lookBack(), []);

  const holdsMore = ({ poll, topic }: MessageOptions, held: Pick<Attachments, 'done' | 'pending'>) =>
    held.done.length > 0 || stillToGo(held).length > 0 || Boolean(poll) || Boolean(topic);
  const canSend = !isPreview && (!typed.isBlank || (!isSending && (holdsMore(options, files) || files.busy)));

  const deliver = async (message: Leaving) => {
    const { submit, isPlainText, answer } = message;
    const isWriterHere = sameAccount();
    const { options: chosen } = workOf(key);
    let isOut = false;
    const clear = () => {
      answer(true);
      if (isPlainText) return;
      if (!isOut || workOf(key).options === chosen) changeWork(key, { options: PLAIN });
      // What was added since the press belongs to the next message.
      for (const { assetId } of submit.attachments) files.remove(assetId);
    };
    const onLate = () => {
      isOut = true;
      clear();
    };
    const hand = async () => {
      const told = await onSubmit({ ...submit, onLate }).catch(() => false);
      if (!isWriterHere()) return;
      if (told === true) {
        clear();
        return;
      }
      // What came back is looked at first: the second tap of a thumb doesn't send it again.
      const waitAgain = isPlainText ? undefined : stopWaiting(key);
      if (told === 'kept' || isInSight(key)) answer(false);
      else
        tellLost(
          key,
          {
            words: submit.body || submit.attachments.map(({ name }) => name).join(', '),
            again() {
              if (!isOut) void deliver(message);
              waitAgain?.();
            },
            giveBack: () => answer(false),
          },
          told === 'asks'
            ? { text: composer.messageLost, label: composer.openAgain, open: given.onReturn }
            : { text: composer.messageLost, label: common.retry },
        );
    };
    // Held until it has left the composer: what waits would take its files along.
    await (isPlainText ? hand() : holding(key, hand));
  };

  /** Whether the words arrived before the app was started anew; then they leave the field. */
  async function arrivedEarlier(body: string) {
    if (!draftKey || !mine || !isInDoubt(draftKey, body)) return false;
    return holding(key, async () => {
      const isThere = await hasArrived(draftKey, body, mine);
      if (isThere) typed.set('');
      // This press goes on by itself; a second one would send it again.
      changeWork(key, { waits: false });
      return isThere;
    });
  }

  /** A file that did not get through would be missing in the message: it goes first. */
  function goWithFiles(uploads: PendingUpload[]) {
    for (const upload of uploads) if (upload.error !== null) void files.retry(upload.key);
    waitUntilFree(key);
  }

  async function send() {
    const { options: chosen } = workOf(key);
    const body = typed.read().text.trim();
    const held = files.now();
    if (isPreview || (!body && !holdsMore(chosen, held) && !isUploading(held))) return;
    const toGo = stillToGo(held);
    if (isLeaving(key) || toGo.length > 0 || isUploading(held)) {
      goWithFiles(toGo);
      return;
    }
    const { poll, topic, sendAt, silent, comments, pin, archiveHours } = chosen;
    if (sendAt && timeGone(sendAt)) {
      changeWork(key, { options: { ...chosen, sendAt: undefined } });
      given.onLate();
      return;
    }
    light();
    changeWork(key, { error: null });
    try {
      const lookUp = lookUpOf(key);
      if (lookUp) {
        await holding(key, lookUp);
        waitUntilFree(key);
        return;
      }
      if (await arrivedEarlier(body)) return;
    } catch (failure) {
      changeWork(key, { error: explain(failure as Error) });
      return;
    }
    const submit: ComposerSubmit = {
      body,
      attachments: held.done,
      silent,
      ...(topic && { topic }),
      ...(sendAt && { scheduledAt: sendAt.toISOString() }),
      commentsEnabled: comments ?? given.groupCommentsDefault,
      pinAfterSending: pin,
      ...(archiveHours && { archiveAfterHours: archiveHours }),
      ...(poll && { poll: trimmedPoll(poll) }),
    };
    const isPlainText = isPlain(chosen) && !held.done.length;
    await deliver({ submit, isPlainText, answer: typed.handOver(mine) });
  }

  /** The uploads are through, or the message before. */
  const goOn = () => {
    const failed = files.now().pending;
    if (!failed.length) void send();
    else if (!isInSight(key)) {
      const words = typed.read().text.trim() || failed.map(({ name }) => name).join(', ');
      tellLost(
        key,
        { words, again: () => goWithFiles(failed) },
        { text: composer.messageLost, label: common.retry },
      );
    }
  };
  useEffect(() => noteGoOn(key, goOn));

  return {
    options,
    setOptions: (chosen: MessageOptions) => changeWork(key, { options: chosen }),
    send,
    stopWaiting: () => waits && changeWork(key, { waits: false }),
    holding: <Answer>(work: () => Promise<Answer>) => holding(key, work),
    canSend,
    isSending,
    waits,
    error,
  };
}
