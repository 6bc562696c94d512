import { useQuery } from '@tanstack/react-query';

import type { Course } from '@/contract/courses';
import { groupsQuery } from '@/core/queries/groups';

/** The community's paid groups, by product, and the plans of other communities that include the course already. */
export function usePlanChoices(communityId: string, included: Course['includedInPlans'] = []) {
  const query = useQuery(groupsQuery(communityId));
  const own = (query.data ?? []).flatMap(({ type, productId, name }) =>
    type === 'premium' && productId ? { productId, name } : [],
  );
  const names = new Map([...own, ...included].map(({ productId, name }) => [productId, name]));
  return { query, options: [...names].map(([key, label]) => ({ key, label })) };
}
