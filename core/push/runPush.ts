import { nativeDeps } from '@/core/background/nativeDeps';

import { prefetchFromPush } from './prefetchFromPush';
import type { PushPayload } from './PushPayload';

export const runPushNative = (payload: PushPayload | null) => prefetchFromPush(nativeDeps, payload);

/** Always writes to the saved cache, also while the app is open. */
export const runPushHeadless = (payload: PushPayload | null) =>
  prefetchFromPush({ ...nativeDeps, live: () => undefined }, payload);
