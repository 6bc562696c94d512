import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';

import type { MessageCheck } from '@/contract/groupMessage';
import { ApiError } from '@/core/api/ApiError';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { feedKey } from '@/core/queries/keys';
import { tempMessageId } from '@/core/realtime/tempMessageId';

import type { ComposerSubmit, ReplyTarget } from '../ComposerSubmit';
import { groupDraftKey, readDraft, writeDraft } from '../drafts/textDrafts';
import { messageBody } from './messageBody';
import { sendingRow } from './sendingRow';
import { showSending } from './showSending';
import { useChatMe } from './useChatMe';

interface OpenCheck {
  text: string;
  matches: MessageCheck['matches'];
  decide: (goesOut: boolean) => void;
}

interface Options {
  communityId: string;
  groupId: string;
  /** People talk here: messages may answer each other. */
  chat: boolean;
  /** The topic picked above the composer. */
  topicId?: string | null;
}

/** A gateway that gave up, or a broken line, says nothing about whether the message arrived. */
const isUnclear = (error: unknown) =>
  error instanceof ApiError && (error.status === 0 || error.status === 502 || error.status === 504);

/**
 * Sends what a composer hands over. `send` answers true when the message went out and false when the composer
 * must keep it. While `check` is set, the person decides whether a text with doubtful words goes out.
 */
export function useSendMessage({ communityId, groupId, chat, topicId }: Options) {
  const client = useQueryClient();
  const strings = useStrings().composer;
  const me = useChatMe(communityId);
  const [note, setNote] = useState<string | null>(null);
  const [replyTo, setReplyTo] = useState<ReplyTarget | null>(null);
  const [check, setCheck] = useState<OpenCheck | null>(null);
  const path = { communityId, groupId };

  // Nobody can decide any more once the chat is gone; the draft keeps the text.
  const openCheck = useRef<OpenCheck | null>(null);
  useEffect(() => () => openCheck.current?.decide(false), []);

  async function mayGoOut(text: string) {
    const { data } = await api.POST('/v1/communities/{communityId}/groups/{groupId}/messages/check', {
      params: { path },
      body: { body: text },
    });
    if (!data?.warn) return true;
    return new Promise<boolean>((resolve) => {
      const decide = (goesOut: boolean) => {
        openCheck.current = null;
        setCheck(null);
        resolve(goesOut);
      };
      openCheck.current = { text, matches: data.matches, decide };
      setCheck(openCheck.current);
    });
  }

  async function send(given: ComposerSubmit): Promise<boolean> {
    setNote(null);
    const answers = chat && !given.poll && !given.topic && !given.scheduledAt ? replyTo : null;
    if (answers) setReplyTo(null);
    const submit = answers ? { ...given, replyTo: answers } : given;
    const body = messageBody(submit, topicId);
    const row = sendingRow(tempMessageId(), groupId, body, me, submit.replyTo);
    const sending = showSending(client, communityId, row, Boolean(body.scheduledAt));

    const keep = () => {
      sending.drop();
      if (answers) setReplyTo((chosen) => chosen ?? answers);
      return false;
    };
    if (!me.isStaff && submit.body && !(await mayGoOut(submit.body))) return keep();

    try {
      const call = api.POST('/v1/communities/{communityId}/groups/{groupId}/messages', {
        params: { path },
        body,
      });
      const answer = await answerOf(call);
      sending.settle(answer);
      const { blockedWord, warning } = answer;
      setNote(blockedWord ? strings.blocked(blockedWord, me.communityName) : warning);
    } catch (error) {
      const stored = isUnclear(error) ? await sending.findStored() : undefined;
      if (stored) sending.settle({ ...stored, warning: null, blockedWord: null });
      else {
        void client.invalidateQueries({ queryKey: feedKey(groupId) });
        return keep();
      }
    }
    // The composer may be gone by now, and would come back with what was sent.
    const draft = groupDraftKey(groupId);
    if (submit.body && readDraft(draft).trim() === submit.body) writeDraft(draft, '');
    return true;
  }

  return { send, note, setNote, replyTo, setReplyTo, check };
}
