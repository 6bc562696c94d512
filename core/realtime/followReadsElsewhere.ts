import { focusManager, type QueryClient } from '@tanstack/react-query';

import { wasSetBack } from '../clock/platformTime';
import { myCommunitiesKey, myDmThreadsKey, myGroupsKey, unreadKey } from '../queries/keys';
import { focusNeedsRefetch } from './focusGate';

const sumOf = (counts: object) =>
  Object.values(counts).reduce<number>((sum, count) => sum + Number(count), 0);

function hasUnread(client: QueryClient) {
  const { running = [], joined = [], staffing = [] } = client.getQueryData(myCommunitiesKey) ?? {};
  // Where somebody works, their communities say nothing of it.
  if (client.getQueryData(unreadKey) || staffing.length) return true;
  return [...running, ...joined].some(({ unread }) => sumOf(unread) > 0);
}

/**
 * What counts as unread here may have been read on another device, and no live event tells of that: it is asked
 * again whenever somebody comes back. A longer absence makes everything be read again anyway.
 */
export const followReadsElsewhere = (client: QueryClient) =>
  focusManager.subscribe((isBack) => {
    // What was read by a clock that was ahead would pass for fresh until then.
    if (isBack && wasSetBack()) void client.invalidateQueries();
    if (!isBack || focusNeedsRefetch() || !hasUnread(client)) return;
    for (const queryKey of [myGroupsKey, myCommunitiesKey, myDmThreadsKey, unreadKey])
      void client.invalidateQueries({ queryKey, exact: true });
  });
