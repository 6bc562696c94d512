import { useEffect } from 'react';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useAhead } from '@/core/launch/useAhead';
import { useWebUpdate } from '@/core/updates/webUpdate';
import { startWebWorker } from '@/core/updates/webWorker';

const load = () => import('./WebUpdateBanner');

/** Offers to load the page's new version. */
export function WebUpdatePrompt() {
  const isShown = useWebUpdate(({ ready, dismissed }) => ready && !dismissed);
  const part = useLoadedPart(isShown, load);
  useEffect(startWebWorker, []);
  // Once there is a new version, the host may have this one's files no more.
  useAhead(load);
  return isShown && part ? <part.WebUpdateBanner /> : null;
}
