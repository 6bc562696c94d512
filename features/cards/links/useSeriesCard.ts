import { useQuery } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { seriesQuery, testDetailQuery } from '@/core/queries/tests';

import { testCard } from '../adapters/testCard';
import type { HubCardSpec } from '../frame/HubCardSpec';

/** The test of a series that the reader can take now, else its newest; null for whoever has to buy the series first. */
export function useSeriesCard(communityId: string, productId: string | null): HubCardSpec | null {
  const strings = useStrings();
  const enabled = productId !== null;
  const series = useQuery({ ...seriesQuery(communityId), enabled }).data?.find(
    (each) => each.productId === productId,
  );
  const begun = (series?.locked ? [] : (series?.tests ?? [])).filter(
    ({ state }) => state === 'open' || state === 'closed',
  );
  const test = begun.find(({ state, attempted }) => state === 'open' && !attempted) ?? begun.at(-1);
  const detail = useQuery({ ...testDetailQuery(communityId, test?.id ?? ''), enabled: test !== undefined });
  return test ? testCard('mockTest', { ...test, ...detail.data }, communityId, strings) : null;
}
