import { useQuery } from '@tanstack/react-query';

import { catalogueQuery } from '@/core/queries/courses';

export const useCatalogue = (communityId: string | null | undefined) =>
  useQuery({ ...catalogueQuery(communityId ?? ''), enabled: !!communityId });
