import type { MessageAttachment } from '@/contract/groupMessage';

/** What a notification about a new post tells of it. */
export interface PushPreview {
  v: 1;
  id: string;
  groupId: string;
  kind: 'text' | 'media' | 'file';
  createdAt: string;
  author: { alias: string; membershipId?: string; displayName?: string; isStaff?: boolean };
  body?: string;
  attachments?: MessageAttachment[];
  commentsEnabled?: boolean;
  publishedAt?: string;
  editedAt?: string;
  topicId?: string;
}

/** The data of a push notification. It comes from outside: each field is checked before it is used. */
export interface PushPayload {
  preview?: unknown;
  /** The app path of what the push is about. */
  link?: unknown;
  /** The account that it is for; whoever is signed in when there is none. */
  to?: unknown;
  [field: string]: unknown;
}
