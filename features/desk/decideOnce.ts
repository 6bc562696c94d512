import { ApiError } from '@/core/api/ApiError';
import { isUnclear } from '@/core/api/isUnclear';

/** "before": a colleague had decided already. */
export type Decided = 'done' | 'before';

interface Once {
  send: () => Promise<unknown>;
  /** The refusal that says so when a colleague was faster. */
  decidedCode: string;
  /** Whether it still waits, read past the cache. */
  isWaiting: () => Promise<boolean>;
}

/** Decides something once. A lost answer is no refusal: what no longer waits is decided. */
export async function decideOnce({ send, decidedCode, isWaiting }: Once): Promise<Decided> {
  try {
    await send();
    return 'done';
  } catch (error) {
    if (error instanceof ApiError && error.code === decidedCode) return 'before';
    if (isUnclear(error) && !(await isWaiting().catch(() => true))) return 'done';
    throw error;
  }
}
