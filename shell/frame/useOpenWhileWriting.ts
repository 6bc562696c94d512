import { useState } from 'react';

import { useHoldsDraft } from '@/kit/layout/heldWords';
import { useUnsaved } from '@/kit/layout/useUnsaved';

/**
 * Whether a page is open to somebody who may use it, or could when they began to write: their words stay in sight
 * until they are left. The platform takes none of them.
 */
export function useOpenWhileWriting(may: boolean) {
  const [isUnsaved, holdsDraft] = [useUnsaved(), useHoldsDraft()];
  const isWriting = isUnsaved || holdsDraft;
  const [{ was, writes }, setBefore] = useState({ was: may, writes: false });
  if (was !== may) setBefore({ was: may, writes: was && isWriting });
  else if (writes && !isWriting) setBefore({ was, writes: false });
  return may || writes;
}
