export interface LiveSession {
  id: string;
  communityId: string;
  title: string;
  status: 'scheduled' | 'live' | 'ended';
  /** Null for a session that was started at once. */
  scheduledAt: string | null;
  startedAt: string | null;
  endedAt: string | null;
  createdAt: string;
  hostName: string | null;
  viewer: { host: boolean; staff: boolean };
  /** Only this group may watch. */
  groupId: string | null;
  pinnedProductId: string | null;
  tipsEnabled: boolean;
  /** Null until it starts. */
  playbackUrl: string | null;
  /** Where the host sends the picture. Only the host is told, and not in lists. */
  ingest?: { url: string; streamKey: string };
}

export interface LiveComment {
  id: string;
  author: string;
  mine: boolean;
  body: string;
  createdAt: string;
}

export interface LiveEndpoints {
  '/v1/communities/{communityId}/live': { get: { answer: { sessions: LiveSession[] } } };
  '/v1/live/{sessionId}': { get: { answer: LiveSession } };
  '/v1/live/{sessionId}/comments': { get: { answer: { comments: LiveComment[] } } };
}
