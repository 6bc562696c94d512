import { useQuery } from '@tanstack/react-query';

import type { TestSeries } from '@/contract/tests';
import { useStrings } from '@/core/locale/useStrings';
import { seriesQuery, testDetailQuery } from '@/core/queries/tests';

import type { Adapted } from '../adapters/cardOfRead';
import { testCard } from '../adapters/testCard';

/** The test that the reader can take now, else the newest; none for whoever has to buy the series first. */
export function testToShow(series: TestSeries | undefined) {
  if (!series || series.locked) return undefined;
  const begun = series.tests.filter(({ state }) => state === 'open' || state === 'closed');
  return begun.find(({ state, attempted }) => state === 'open' && !attempted) ?? begun.at(-1);
}

/** The card of one test of a series. What only the test's own record tells joins it later. */
export function useSeriesCard(communityId: string, productId: string | null): Adapted {
  const strings = useStrings();
  const { data, isLoading } = useQuery({ ...seriesQuery(communityId), enabled: productId !== null });
  const test = testToShow(data?.find((series) => series.productId === productId));
  const detail = useQuery({ ...testDetailQuery(communityId, test?.id ?? ''), enabled: test !== undefined });
  if (isLoading) return undefined;
  return test ? testCard('mockTest', { ...test, ...detail.data }, communityId, strings) : null;
}
