import type { MessageAuthor } from './groupMessage';
import type { Keyed } from './keyed';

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
  /** `staff`: of the team, and may hold it. */
  viewer: { host: boolean; staff: boolean };
  /** Only this group may watch. */
  groupId: string | null;
  /** It is held for an event or a class, and only for those who are in. */
  partOf: 'event' | 'class' | null;
  pinnedProductId: string | null;
  tipsEnabled: boolean;
  /** Null until it starts. */
  playbackUrl: string | null;
  /** Where the host sends the picture. Only those who may hold it are told, each with a key of their own, and not in lists. */
  ingest?: { url: string; streamKey: string };
}

export interface LiveComment extends Pick<MessageAuthor, 'isStaff' | 'staffRole'>, Keyed {
  id: string;
  author: string;
  mine: boolean;
  body: string;
  createdAt: string;
  /** Credits that came with it. */
  tip?: number;
}

/** What a session is made of. */
export interface NewLive {
  title: string;
  /** Null: the whole community may watch. */
  groupId: string | null;
  pinnedProductId: string | null;
  tipsEnabled: boolean;
  /** Sends an alert to those who may watch, when it starts. */
  notifyMembers: boolean;
  /** The part of a course that gets the film when the session is over. */
  saveToModuleId: string | null;
  /** Left out for a session that starts at once. */
  scheduledAt?: string;
}

export type LiveState = Pick<LiveSession, 'status' | 'startedAt' | 'endedAt'>;

export interface LiveEndpoints {
  '/v1/communities/{communityId}/live': {
    get: { answer: { sessions: LiveSession[] } };
    post: { body: NewLive & Keyed; answer: LiveSession };
  };
  '/v1/communities/{communityId}/live/{sessionId}/start': { post: { answer: LiveSession } };
  '/v1/communities/{communityId}/live/{sessionId}/end': { post: { answer: LiveSession } };
  /** For the team, and for whoever said it. */
  '/v1/communities/{communityId}/live/{sessionId}/comments/{commentId}/hide': {
    post: { answer: { ok: true } };
  };
  '/v1/live/{sessionId}': { get: { answer: LiveSession } };
  '/v1/live/{sessionId}/comments': {
    get: { answer: { comments: LiveComment[] } };
    post: { body: { body: string } & Keyed; answer: LiveComment };
  };
  '/v1/live/{sessionId}/tips': {
    post: { body: { credits: number; message?: string } & Keyed; answer: LiveComment };
  };
}
