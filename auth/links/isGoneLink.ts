const GONE = new Set<unknown>([400, 404, 410]);

/** What the link led to is no longer there; trying again changes nothing. */
export const isGoneLink = (error: unknown) => GONE.has((error as { status?: number } | null)?.status);
