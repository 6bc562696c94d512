import { useState } from 'react';

import type { ReportOrder } from '@/contract/consults';

interface Orders {
  /** As read so far. */
  all?: readonly ReportOrder[];
  waiting: readonly ReportOrder[];
  isFetching: boolean;
}

/** Whom one writes to: first the order that was asked for. Once shown it stays, also when a more urgent one comes in. */
export function useShownOrder({ all, waiting, isFetching }: Orders, orderId?: string) {
  const [chosen, choose] = useState(orderId);
  const shown = waiting.find(({ id }) => id === chosen) ?? waiting[0];
  // An older list may lack what was asked for.
  const mayCome = chosen !== undefined && isFetching && !all?.some(({ id }) => id === chosen);
  if (shown && shown.id !== chosen && !mayCome) choose(shown.id);
  return [shown, choose] as const;
}
