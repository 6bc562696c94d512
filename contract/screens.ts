/** One answer for all the reads that a screen is about to make. */
export interface ScreenBundle {
  parts: ScreenPart[];
}

/** What one path would have answered by itself. `path` is the listed text, letter for letter. */
export interface ScreenPart {
  path: string;
  status: number;
  /** The answer of status 200. */
  body?: unknown;
  /** The error body of any other status. */
  error?: unknown;
}

export type ScreenView = 'member' | 'creator';

/** `extra`: further paths that the same answer should hold, with a space between them. */
interface ScreenQuery {
  view?: ScreenView;
  extra?: string;
}

export interface ScreenEndpoints {
  '/v1/me/screens/{screen}': { get: { query: ScreenQuery; answer: ScreenBundle } };
  '/v1/communities/{communityId}/screens/{screen}': {
    get: { query: ScreenQuery & { groupId?: string; shell?: boolean }; answer: ScreenBundle };
  };
}
