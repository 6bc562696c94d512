import { useEffect } from 'react';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
// The chosen look is read before the first card is asked for.
import '@/media/sharing/cards/pictureLook';

import { useShareSheet } from './openShare';

const loadSheet = () => import('./sheet/ShareSheet');

/** Shows what any screen wants to share. */
export function ShareItemSheetHost() {
  const { pending, mount, close } = useShareSheet();
  const part = useLoadedPart(pending !== null, loadSheet);
  useEffect(mount, [mount]);
  if (!part || !pending) return null;
  const { request } = pending;
  return <part.ShareSheet key={request.url} req={request} onClose={close} />;
}
