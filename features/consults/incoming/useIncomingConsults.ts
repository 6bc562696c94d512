import { useChosen } from '@/core/communities/useCurrent';
import { useNicheHas } from '@/shell/niche/nicheHub';

import { useWaiting } from './useWaiting';

/** Members who wait for a chat in the community that the tabs show, for its creator. */
export function useIncomingConsults() {
  const { current } = useChosen();
  const has = useNicheHas(current?.niche);
  return useWaiting(current?.id ?? '', current?.role === 'creator' && has('consult'));
}
