import { useQuery } from '@tanstack/react-query';

import { todayInsightsQuery } from '@/core/queries/studio';

/** What waits for the team of a community today. */
export const useToday = (communityId?: string | null) =>
  useQuery({ ...todayInsightsQuery(communityId ?? ''), enabled: Boolean(communityId) });
