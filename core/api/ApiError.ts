/** A call that failed. People read it through `useErrorText`: without a reason of the platform, the message is none. */
export class ApiError extends Error {
  override name = 'ApiError';

  constructor(
    /** The server's dotted code; "network" when no answer came. */
    readonly code: string,
    message: string,
    /** HTTP status; 0 when no answer came. */
    readonly status: number,
    readonly detail: Record<string, unknown> = {},
  ) {
    super(message);
  }
}
