import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { showToast } from '@/kit/dialogs/showToast';

import { consultHref } from '../consultHrefs';
import { firstName } from '../consultWords';
import { consultChatQuery } from './consultChat';

/** Who leaves a running chat hears that it is still paid for, and finds the way back. */
export function useTellItGoesOn(communityId: string, sessionId: string) {
  const client = useQueryClient();
  const router = useRouter();
  const words = useStrings().convConsult.chat;
  const tell = useEffectEvent(() => {
    const { data: chat, isInvalidated } =
      client.getQueryState(consultChatQuery(communityId, sessionId).queryKey) ?? {};
    // Beneath another page it may have ended: an alert has told of it.
    if (isInvalidated || chat?.session.status !== 'active') return;
    const { creator, member, creditsPerMinute, startedAt } = chat.session;
    const first = firstName(chat.isMine ? creator.name : (member.name ?? member.alias));
    showToast(startedAt ? words.goesOn(first) : words.notCome(first), {
      tone: 'care',
      sub: !chat.isMine
        ? words.waitsForTeam
        : startedAt
          ? words.perMinute(creditsPerMinute)
          : words.waitingBody,
      action: { label: words.toChat, run: () => router.push(consultHref(communityId, sessionId)) },
    });
  });
  useEffect(() => () => tell(), []);
}
