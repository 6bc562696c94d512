import { useEffect } from 'react';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useWebUpdate } from '@/core/updates/webUpdate';
import { startWebWorker } from '@/core/updates/webWorker';

const load = () => import('./WebUpdateBanner');

/** Offers to load the page's new version. */
export function WebUpdatePrompt() {
  const isShown = useWebUpdate(({ ready, dismissed }) => ready && !dismissed);
  const part = useLoadedPart(isShown, load);
  useEffect(startWebWorker, []);
  return isShown && part ? <part.WebUpdateBanner /> : null;
}
