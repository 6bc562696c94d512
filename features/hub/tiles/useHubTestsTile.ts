import { useQuery } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { testsQuery } from '@/core/queries/tests';

export function useHubTestsTile(communityId: string, creator: boolean) {
  const { tests } = useStrings();
  const { data } = useQuery({ ...testsQuery(communityId), staleTime: 60_000 });
  const count = data?.length ?? 0;
  const open = data?.filter(({ state, attempted }) => state === 'open' && !attempted).length ?? 0;
  const counted = count > 0 ? tests.hubLine(count) : tests.hubEmpty;
  const ready = data !== undefined;
  return {
    ready,
    count,
    line: open > 0 ? tests.hubOpen(open) : counted,
    show: ready && (creator || count > 0),
  };
}
