import { useQuery } from '@tanstack/react-query';

import type { TestSeries } from '@/contract/tests';
import { useStrings } from '@/core/locale/useStrings';
import { seriesRanksQuery } from '@/core/queries/tests';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';

import { useTestsCtx } from '../frame/useTestsCtx';
import { LeaderRows } from '../result/LeaderRows';

/** Who did best over all tests of a series; nothing before somebody has taken one. */
export function SeriesRanks({ series: { productId, tests, asTaker } }: { series: TestSeries }) {
  const { communityId, staff } = useTestsCtx();
  const words = useStrings().tests;
  const ranks = useQuery(seriesRanksQuery(communityId, productId)).data;
  if (!ranks?.rows.length) return null;
  // Marks that are held back, or still to be had, are in nobody's sum.
  const counted = tests.filter(
    ({ state, rankAfterClose }) =>
      state === 'closed' || (state === 'open' && ((staff && !asTaker) || !rankAfterClose)),
  );
  return (
    <Stack>
      <SectionLabel text={words.seriesRanks} />
      <LeaderRows ranks={ranks} max={counted.reduce((sum, { maxScore }) => sum + maxScore, 0)} />
    </Stack>
  );
}
