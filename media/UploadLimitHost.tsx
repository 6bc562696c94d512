import { useLoadedPart } from '@/core/boot/useLoadedPart';

import { useLimitStore } from './limits/limitStore';

const loadPrompts = () => import('./limits/LimitPrompts');

/** Says why a file is too large to upload. */
export function UploadLimitHost() {
  const wanted = useLimitStore(({ shown, day }) => Boolean(shown ?? day));
  const part = useLoadedPart(wanted, loadPrompts);
  return part ? <part.LimitPrompts /> : null;
}
