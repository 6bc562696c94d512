/** What a page shows while its record is not drawn. */
export type PageState = 'ready' | 'loading' | 'failed' | 'members-only';

export interface GatedQuery {
  data: unknown;
  isError: boolean;
  error: unknown;
  fetchStatus: string;
}

function waitingState({ isError, error, fetchStatus }: GatedQuery): PageState {
  if (!isError && !error) return fetchStatus === 'paused' ? 'failed' : 'loading';
  const status = (error as { status?: unknown } | null)?.status;
  return typeof status === 'number' && status >= 400 && status < 500 ? 'members-only' : 'failed';
}

/** A record that is there is shown, also when the last look for changes failed. */
export const pageGate = (query: GatedQuery): PageState =>
  query.data !== undefined && query.data !== null ? 'ready' : waitingState(query);

/** For pages that everybody can read but only members see. */
export function memberGate(query: GatedQuery, isMember: boolean): PageState {
  if (isMember) return 'ready';
  return pageGate(query) === 'ready' ? 'members-only' : waitingState(query);
}
