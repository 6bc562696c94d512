import type { TestDetail } from '@/contract/tests';
import { toHref } from '@/shell/toHref';
import { useRouterHere } from '@/shell/useRouterHere';

import { useTestsCtx } from '../frame/useTestsCtx';

/** Where a test's page leads. */
export function useGo({ id, series }: Pick<TestDetail, 'id' | 'series'>) {
  const router = useRouterHere();
  const { communityId } = useTestsCtx();
  const tests = `/community/${communityId}/tests`;
  const go = (path: string) => router.push(toHref(path));
  return {
    take: (practice = false) => go(`${tests}/${id}/take${practice ? '?practice=1' : ''}`),
    result: (attemptId: string) => go(`${tests}/result/${attemptId}`),
    ranks: () => go(`${tests}/${id}/ranks`),
    test: (other: string) => go(`${tests}/${other}`),
    samples: () => go(`${tests}/${id}/samples`),
    buy: () => (series ? go(`/community/${communityId}/market/products/${series.productId}`) : undefined),
  };
}
