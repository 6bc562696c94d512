import { useInfiniteQuery } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { alertsQuery } from '@/core/queries/alertPosts';

export function useHubAlertsRow(communityId: string, creator: boolean) {
  const { alertPosts } = useStrings();
  const { data, isPending } = useInfiniteQuery(alertsQuery(communityId, 'open'));
  const open = data?.pages[0]?.counts.open ?? 0;
  return {
    ready: !isPending,
    show: creator ? !isPending : open > 0,
    open,
    line: open > 0 ? alertPosts.hubLine(open) : alertPosts.hubNone,
  };
}
