import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';

import type { TestSeries } from '@/contract/tests';
import { useStrings } from '@/core/locale/useStrings';
import { seriesRanksQuery } from '@/core/queries/tests';
import { SectionLabel } from '@/kit/page/SectionLabel';

import { LongScreen } from '../frame/LongScreen';
import { useTestsCtx } from '../frame/useTestsCtx';
import { LeaderRows } from '../result/LeaderRows';

interface SeriesScreenProps {
  series: TestSeries;
  top: ReactNode;
  bar?: ReactNode;
  children: ReactNode;
}

const NO_RANKS = { rows: [], me: null, names: {} };

/** The page of a series. It ends with who did best over all its tests, once somebody has taken one. */
export function SeriesScreen({ series, top, bar, children }: SeriesScreenProps) {
  const { communityId, staff } = useTestsCtx();
  const words = useStrings().tests;
  const { productId, tests, asTaker } = series;
  const ranks = useQuery(seriesRanksQuery(communityId, productId)).data ?? NO_RANKS;
  // Marks that are held back, or still to be had, are in nobody's sum.
  const counted = tests.filter(
    ({ state, rankAfterClose }) =>
      state === 'closed' || (state === 'open' && ((staff && !asTaker) || !rankAfterClose)),
  );
  return (
    <LongScreen top={top} bar={bar}>
      <LeaderRows padded ranks={ranks} max={counted.reduce((sum, { maxScore }) => sum + maxScore, 0)}>
        {children}
        {ranks.rows.length > 0 ? <SectionLabel text={words.seriesRanks} /> : null}
      </LeaderRows>
    </LongScreen>
  );
}
