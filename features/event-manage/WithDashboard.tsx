/*
 * Fetches an event's dashboard and hands it to a render function, showing the waiting page with
 * its error and retry until then.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';

import type { EventDashboardData } from '@/contract/event';
import { eventDashboardQuery } from '@/core/queries/events';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';

import type { EventIds } from './EventIds';

interface WithDashboardProps extends EventIds {
  /** Of the page, while it waits. */
  title: string;
  children: (dashboard: EventDashboardData) => ReactNode;
}

export function WithDashboard({ communityId, eventId, title, children }: WithDashboardProps) {
  // Data is tested before the error, so a failed refetch leaves an already loaded page standing.
  const { data, error, refetch } = useQuery(eventDashboardQuery(communityId, eventId));
  if (data) return children(data);
  return <ManagePageLoading title={title} communityId={communityId} error={error} onRetry={refetch} />;
}
