/** Fewer new messages are read faster than a summary of them. */
export const MANY_MISSED = 30;
