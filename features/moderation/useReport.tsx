import { useState } from 'react';

import { ReportSheet, type ReportTarget } from './ReportSheet';
import { useTellReported } from './useTellReported';

/** Lets people report anything. Draw `sheet` where the thing is shown. */
export function useReport() {
  const [target, setTarget] = useState<ReportTarget | null>(null);
  const tell = useTellReported();
  return {
    report: (kind: string, id: string) => setTarget({ kind, id }),
    sheet: <ReportSheet target={target} onClose={() => setTarget(null)} onReported={tell} />,
  };
}
