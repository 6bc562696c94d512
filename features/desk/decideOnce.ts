import { ApiError } from '@/core/api/ApiError';
import { isUnclear } from '@/core/api/isUnclear';

interface Once {
  send: () => Promise<unknown>;
  /** The refusal that says so when a colleague was faster. */
  decidedCode: string;
  /** Whether it still waits, read past the cache. */
  isWaiting: () => Promise<boolean>;
}

/**
 * Decides something once. A lost answer is no refusal: what no longer waits is decided. Where a colleague was faster, it
 * answers the refusal that says so.
 */
export async function decideOnce({ send, decidedCode, isWaiting }: Once): Promise<ApiError | null> {
  try {
    await send();
    return null;
  } catch (error) {
    if (error instanceof ApiError && error.code === decidedCode) return error;
    if (isUnclear(error) && !(await isWaiting().catch(() => true))) return null;
    throw error;
  }
}
