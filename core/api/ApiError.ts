/** A call that failed, with a message that can be shown to the person as it stands. */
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
