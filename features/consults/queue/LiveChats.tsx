/*
 * Shows a community's live chat sessions, refetched on a 15-second interval, as one row per
 * session that offers accept or open. A session still in the requested state is also announced
 * through the device, once per id and not once per poll. Accepting goes through the shared
 * mutation from useAccept, while opening is plain navigation. WhoWaits wraps the same list for
 * other pages and renders nothing while nobody waits.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { liveSessionsQuery } from '@/core/queries/consults';
import { useScreenPoll } from '@/core/realtime/polling';
import { announce } from '@/device/announce';
import { Card } from '@/kit/cards/Card';
import { asStackLabel } from '@/kit/page/stackLabels';
import { StillRows } from '@/kit/press/StillRows';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { gap } from '@/kit/theme/sizes';
import { useNow } from '@/kit/useNow';

import { consultHref } from '../consultHrefs';
import { useWaiting } from '../incoming/useWaiting';
import { Section } from '../pieces/Section';
import { useAccept } from './useAccept';
import { WaitingRow } from './WaitingRow';

/** Members who wait for a chat, and chats that run. */
export function LiveChats({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { convConsult, home } = useStrings();
  const words = convConsult.chat;
  const live = useQuery({
    ...liveSessionsQuery(communityId),
    refetchInterval: useScreenPoll(15_000),
  });
  const now = useNow(15_000);
  // One mutation serves all rows. Its variables hold the id last passed to mutate, so the spinner
  // shows on that row alone.
  const accept = useAccept(communityId);
  // The newest stands first. Elsewhere in the app a banner tells of them; here it would say what is in sight.
  const waiting = live.data?.find(({ status }) => status === 'requested');
  const waitingId = waiting?.id;
  // An effect event reads the current member and strings when it runs, so neither has to be a
  // dependency that would set off a second announcement.
  const tell = useEffectEvent(() => {
    if (waiting) announce(home.consultIncoming(waiting.member.name ?? waiting.member.alias));
  });
  // Depends on the id, since a refetch may bring a new object for the same session. If A is picked
  // up and B still waits, the id changes from A to B and B is announced. With nobody left it
  // becomes undefined and nothing is said.
  useEffect(() => {
    if (waitingId) tell();
  }, [waitingId]);
  return (
    <Section text={words.live} count={live.data?.length || undefined}>
      {live.data?.length ? (
        <StillRows rows={live.data.map(({ id }) => id)}>
          <Card kind="list" divided>
            {live.data.map((session) => (
              <WaitingRow
                key={session.id}
                x={session}
                now={now}
                busy={accept.isPending && accept.variables === session.id}
                onAccept={() => accept.mutate(session.id)}
                onOpen={() => router.push(consultHref(communityId, session.id))}
              />
            ))}
          </Card>
        </StillRows>
      ) : (
        <ListState
          query={live}
          tight
          empty={<EmptyState tight kitIcon="chat" title={words.nobody} body={words.nobodyBody} />}
        />
      )}
    </Section>
  );
}

/** The same between two chats, on pages where advisers stay and no banner stands: only while somebody waits. */
export function WhoWaits({ communityId }: { communityId: string }) {
  // Returning before LiveChats mounts also means that its query and its interval don't run from
  // here while nobody waits.
  if (useWaiting(communityId).length === 0) return null;
  return (
    <View style={{ marginBottom: gap.block }}>
      <LiveChats communityId={communityId} />
    </View>
  );
}
asStackLabel(WhoWaits);
