import { useState } from 'react';

import { isUnsaved } from '@/kit/layout/leaveAskers';

/**
 * Whether a page is open to somebody who may use it, or could when they began to write: their words stay in sight.
 * The platform takes none of them.
 */
export function useOpenWhileWriting(may: boolean) {
  const [{ was, writes }, setBefore] = useState({ was: may, writes: false });
  if (was !== may) setBefore({ was: may, writes: was && isUnsaved() });
  return may || writes;
}
