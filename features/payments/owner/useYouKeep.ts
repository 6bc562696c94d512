import { useQuery } from '@tanstack/react-query';

import { feeBpsFor, rupeesDown, takeHomePaise } from '@/core/format/fees';
import { useStrings } from '@/core/locale/useStrings';
import { planQuery } from '@/core/queries/me';
import { useIsOwner } from './useIsOwner';

/** What the creator keeps of a price, in words. The fee follows their plan, which the team cannot read. */
export function useYouKeep(
  communityId: string,
  pricePaise: number | null,
  kind: 'course' | 'ticket' | 'work',
) {
  const { youKeep } = useStrings().courseForm;
  const runsIt = useIsOwner(communityId);
  const feeBps = feeBpsFor(useQuery({ ...planQuery(), enabled: runsIt }).data, kind);
  return runsIt && pricePaise && feeBps !== null
    ? youKeep(rupeesDown(takeHomePaise(pricePaise, feeBps)))
    : null;
}
