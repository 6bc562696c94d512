import type { RefusalCode } from '@/contract/refusals';

/** Why the app says no by itself. */
type OwnCode =
  | 'network'
  | `http.${string}`
  | 'clips.bad_url'
  | 'pay.blocked'
  | 'payment.failed'
  | 'payments.unavailable'
  | 'refund.stale'
  | 'work.changed';

/** A call that failed. People read it through `useErrorText`: without a reason of the platform, the message is none. */
export class ApiError extends Error {
  override name = 'ApiError';

  constructor(
    readonly code: RefusalCode | OwnCode,
    message: string,
    /** HTTP status; 0 when no answer came. */
    readonly status: number,
    readonly detail: Record<string, unknown> = {},
  ) {
    super(message);
  }
}
