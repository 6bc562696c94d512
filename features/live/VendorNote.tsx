import { useEffect } from 'react';

import { breadcrumb } from '@/core/reporting/breadcrumb';

const noted = new Set<string>();

/** Notes, once for each feature, that the platform runs it on a stand-in. Draws nothing. */
export function VendorNote({ what, provider }: { what: string; provider: string | undefined }) {
  useEffect(() => {
    if (provider !== 'fake' || noted.has(what)) return;
    noted.add(what);
    breadcrumb({
      category: 'vendor',
      level: 'info',
      message: `${what} runs on the built-in stand-in provider`,
    });
  }, [what, provider]);
  return null;
}
