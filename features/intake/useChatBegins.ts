/*
 * Follows the live sessions of a community and shows an alert when the member's own one, named by
 * the consult settings, turns from requested to active. A flag remembers that the wait was seen,
 * so a chat that is active from the start stays silent.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';

import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { consultSettingsQuery, liveSessionsQuery } from '@/core/queries/consults';
import { showAlert } from '@/device/alert';
import { toHref } from '@/shell/toHref';

const POLL_MS = 3000;

/** Who answers questions while they wait for a paid chat hears at once that it has begun: its minutes count. */
export function useChatBegins(communityId: string, isAsked: boolean) {
  const router = useRouter();
  const {
    convConsult,
    intake,
    nicheA: { consult },
  } = useStrings();
  const [hasWaited, setHasWaited] = useState(false);
  const mineId = useQuery({ ...consultSettingsQuery(communityId), enabled: isAsked }).data?.myLiveSessionId;
  const { data: sessions } = useQuery({
    ...liveSessionsQuery(communityId),
    enabled: isAsked,
    refetchOnMount: 'always',
    // Any requested session keeps the polling going, not just the member's own. It stops when none
    // is left.
    refetchInterval: ({ state }) =>
      state.data?.some(({ status }) => status === 'requested') ? POLL_MS : false,
  });
  const chat = sessions?.find(({ id }) => id === mineId);
  // Set while rendering, which the check of `hasWaited` keeps from looping.
  if (chat?.status === 'requested' && !hasWaited) setHasWaited(true);
  const begins = hasWaited && chat?.status === 'active';
  // An effect event reads the latest chat and texts without making the effect depend on them, so
  // new data for an active chat doesn't repeat the alert.
  const tell = useEffectEvent(() => {
    if (!chat) return;
    // The answers stay below the chat, as they are.
    const open = () => router.push(toHref(`/community/${communityId}/consult/${chat.id}`));
    showAlert(convConsult.chat.isHere(firstName(chat.creator.name)), null, [
      { text: intake.prompt.later, style: 'cancel' },
      { text: consult.backToChat, onPress: open },
    ]);
  });
  useEffect(() => {
    if (begins) tell();
  }, [begins]);
}
