import type { QueryClient } from '@tanstack/react-query';

import type { Event } from '@/contract/event';
import { editAnswer } from '@/core/cache/listEdits';
import { eventDashboardKey, manageEventsKey } from '@/core/queries/events';
import { myCommunitiesKey, offerKey } from '@/core/queries/keys';
import { liveListQuery } from '@/core/queries/live';
import { syncMemberEvent } from '@/core/queries/memberEvents';
import { readWhatsOnAgain } from '@/core/queries/whatsOn';

/** Writes an event as the platform answered it into the team's list, its manage page and the members' pages. */
export function showSavedEvent(client: QueryClient, event: Event) {
  const { communityId, id } = event;
  editAnswer(client, manageEventsKey(communityId), (list) =>
    list.some((row) => row.id === id) ? list.map((row) => (row.id === id ? event : row)) : [event, ...list],
  );
  editAnswer(client, eventDashboardKey(communityId, id), (dashboard) => ({ ...dashboard, event }));
  // Its tickets may have changed with it: more seats let those in who wait, a cancel ends them all.
  void client.invalidateQueries({ queryKey: eventDashboardKey(communityId, id), exact: true });
  // What is held live has its place there.
  void client.invalidateQueries({ queryKey: liveListQuery(communityId).queryKey });
  void client.invalidateQueries({ queryKey: offerKey(communityId, 'card', 'event', id) });
  // Whoever opens its chat for the team runs that group, too.
  if (event.groupId) void client.invalidateQueries({ queryKey: myCommunitiesKey });
  syncMemberEvent(client, communityId, event);
  readWhatsOnAgain(client);
}
