import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { RealtimeChannel } from '@/contract/realtimeEvent';
import { byText } from '@/core/format/byText';
import { whenLaunchSettled } from '@/core/launch/launchGate';
import { myGroupsQuery } from '@/core/queries/myGroups';
import { applyGroupListEvent } from '@/core/realtime/applyGroupListEvent';
import { channels } from '@/core/realtime/channels';
import { whenJoined } from '@/core/realtime/listen';
import { useChannels } from '@/core/realtime/useChannels';

import { liveGroups } from './liveGroups';
import { useGroupsOf } from './useGroupsOf';
import { useMyCommunities } from './useMyCommunities';

/** The liveliest groups are heard at once; the others are read again when a list of them is opened. */
const MOST_HEARD = 40;

/** All are heard a moment after the first. */
const ALL_HEARD_MS = 1000;

/** Reads once more when the channels begin to be heard: nobody tells what came between the first reading and then. */
function useCatchUp(channelNames: readonly RealtimeChannel[], read: (heardAt: number) => void) {
  const isCaughtUp = useRef(false);
  const catchUp = useEffectEvent(() => {
    if (isCaughtUp.current) return;
    isCaughtUp.current = true;
    setTimeout(read, ALL_HEARD_MS, Date.now());
  });
  const names = channelNames.join('\n');
  useEffect(() => {
    const stops = names
      ? names.split('\n').map((name) => whenJoined(name as RealtimeChannel, () => catchUp()))
      : [];
    return () => stops.forEach((stop) => stop());
  }, [names]);
}

/** Keeps the newest messages and unread counts of my groups current, whichever page is in front. */
export function GroupListsLive() {
  const client = useQueryClient();
  const { all } = useMyCommunities();
  const { byId } = useGroupsOf(all.map(({ id }) => id));
  const [begun, setBegun] = useState(false);
  useEffect(() => void whenLaunchSettled().then(() => setBegun(true)), []);

  const heard = all
    .flatMap((community) => liveGroups(byId[community.id]).map((group) => ({ community, group })))
    .toSorted((a, b) => byText(b.group.lastMessageAt ?? '', a.group.lastMessageAt ?? ''))
    .slice(0, MOST_HEARD);
  const names = begun ? heard.map(({ group }) => channels.group(group.id)) : [];
  useCatchUp(names, (heardAt) => {
    const { queryKey } = myGroupsQuery(client);
    const lists = client.getQueryState(queryKey);
    // A connection that comes back has read them already. A mere refetch may get what another tab's read brought before.
    if (lists && lists.dataUpdatedAt < heardAt) void client.invalidateQueries({ queryKey, exact: true });
  });
  useChannels(names, (channel, event) => {
    const place = heard.find(({ group }) => channels.group(group.id) === channel);
    if (!place) return;
    const { community, group } = place;
    applyGroupListEvent(client, community.id, group.id, event, { membershipId: community.membershipId });
  });
  return null;
}
