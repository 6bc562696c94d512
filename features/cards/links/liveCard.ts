import type { LiveSession } from '@/contract/live';
import { platformTime } from '@/core/clock/platformTime';
import { dotted } from '@/core/format/dotted';
import { shortDateTime } from '@/core/format/shortDate';

import type { HubCardSpec } from '../frame/HubCardSpec';
import type { LinkedCard } from './LinkedCard';

const MINUTE_MS = 60_000;

/** How often it is read again: it may begin or end while its card is in sight. */
export function liveBeat(session: LiveSession | undefined) {
  const isNear = Date.parse(session?.scheduledAt ?? '') < platformTime() + 60 * MINUTE_MS;
  return session?.status === 'live' || (session?.status === 'scheduled' && isNear) ? MINUTE_MS : false;
}

/** A live session with its host and its time. */
export function liveCard(session: LiveSession, { strings, onOpen }: LinkedCard): HubCardSpec {
  const { item, open, stream } = strings.hubLinks;
  const { title, hostName, status, scheduledAt, startedAt } = session;
  const live = status === 'live';
  const at = scheduledAt ?? startedAt;
  const data = {
    kicker: item.live,
    title,
    live,
    line: dotted(hostName, at && shortDateTime(at)),
    host: hostName,
    action: { title: live ? stream.watch : open, icon: 'play' as const, onPress: onOpen },
  };
  return { kind: 'streamAlert', label: title, onOpen, data };
}
