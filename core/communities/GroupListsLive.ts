import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { byText } from '@/core/format/byText';
import { whenLaunchSettled } from '@/core/launch/launchGate';
import { applyGroupListEvent } from '@/core/realtime/applyGroupListEvent';
import { channels } from '@/core/realtime/channels';
import { followReadsElsewhere } from '@/core/realtime/followReadsElsewhere';
import { useChannels } from '@/core/realtime/useChannels';

import { liveGroups } from './liveGroups';
import { useGroupsOf } from './useGroupsOf';
import { useMyCommunities } from './useMyCommunities';

/** The liveliest groups are heard at once; the others are read again when a list of them is opened. */
const MOST_HEARD = 40;

/** Keeps the newest messages and unread counts of my groups current, whichever page is in front. */
export function GroupListsLive() {
  const client = useQueryClient();
  const { all } = useMyCommunities();
  const { byId } = useGroupsOf(all.map(({ id }) => id));
  const [begun, setBegun] = useState(false);
  useEffect(() => void whenLaunchSettled().then(() => setBegun(true)), []);
  useEffect(() => followReadsElsewhere(client), [client]);

  const heard = all
    .flatMap((community) => liveGroups(byId[community.id]).map((group) => ({ community, group })))
    .toSorted((a, b) => byText(b.group.lastMessageAt ?? '', a.group.lastMessageAt ?? ''))
    .slice(0, MOST_HEARD);
  useChannels(begun ? heard.map(({ group }) => channels.group(group.id)) : [], (channel, event) => {
    const place = heard.find(({ group }) => channels.group(group.id) === channel);
    if (!place) return;
    const { community, group } = place;
    applyGroupListEvent(client, community.id, group.id, event, { membershipId: community.membershipId });
  });
  return null;
}
