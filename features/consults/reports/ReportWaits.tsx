/*
 * Holds the place of an order whose query has no data yet: placeholder rows while it is pending,
 * and after a failure the error with a retry that refetches the same query. It doesn't read
 * query.data, so the caller must swap it out once the order is there.
 */
import type { UseQueryResult } from '@tanstack/react-query';

import type { ReportOrder } from '@/contract/consults';
import { useStrings } from '@/core/locale/useStrings';
import { Screen } from '@/kit/page/Screen';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { LoadFailed } from '@/shell/LoadFailed';
import { usePaneBack } from '@/shell/usePaneBack';

/** In the place of an order that has not arrived. */
export function ReportWaits({ query }: { query: UseQueryResult<ReportOrder> }) {
  const back = usePaneBack();
  return (
    <Screen bar={<SubTop title={useStrings().consult.reportOrder} onBack={back} />}>
      {query.isError ? (
        <LoadFailed error={query.error} onBack={back} onRetry={() => void query.refetch()} />
      ) : (
        <SkeletonList variant="row" count={3} />
      )}
    </Screen>
  );
}
