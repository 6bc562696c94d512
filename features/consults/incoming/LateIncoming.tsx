/*
 * Passes dynamic imports of the host and the banner to useLoadedPart, together with whether the
 * viewer is the creator of at least one community; until a part is there, its wrapper draws
 * nothing.
 */
import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useMyCommunities } from '@/core/communities/useMyCommunities';

const loadHost = () => import('./IncomingConsultHost');
const loadBanner = () => import('./IncomingConsultBanner');

const useRunsOne = () => useMyCommunities().all.some(({ role }) => role === 'creator');

/** Only who runs a community downloads this. */
export function IncomingConsults() {
  const part = useLoadedPart(useRunsOne(), loadHost);
  return part ? <part.IncomingConsultHost /> : null;
}

export function IncomingOnTabs() {
  const part = useLoadedPart(useRunsOne(), loadBanner);
  return part ? <part.IncomingConsultBanner /> : null;
}
