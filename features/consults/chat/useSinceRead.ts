import { useNow } from '@/kit/useNow';

/** Milliseconds since an answer came, renewed every second. */
export const useSinceRead = (readAt: number) => Math.max(0, useNow(1000, Date.now) - readAt);
