/** The first word of a notification's type: what it tells about. */
export type NewsArea =
  | 'account'
  | 'batch'
  | 'booking'
  | 'brand'
  | 'challenge'
  | 'community'
  | 'comment'
  | 'consult'
  | 'course'
  | 'credential'
  | 'dm'
  | 'event'
  | 'giveaway'
  | 'group'
  | 'help'
  | 'market'
  | 'message'
  | 'moderation'
  | 'order'
  | 'payout'
  | 'photo'
  | 'post'
  | 'program'
  | 'report'
  | 'session'
  | 'subscription'
  | 'summary'
  | 'task'
  | 'test'
  | 'tournament'
  | 'verification'
  | 'work';

/** One in-app notification. */
export interface Notification {
  id: string;
  type: `${NewsArea}.${string}`;
  title: string;
  body: string;
  link?: string | null;
  communityId?: string | null;
  readAt: string | null;
  createdAt: string;
}

export interface NotificationList {
  notifications: Notification[];
  /** Of the whole account, not of this list. */
  unreadCount: number;
}

export interface NotificationEndpoints {
  /** `tz` is the zone of the reader's clock. */
  '/v1/me/notifications': { get: { query: { limit?: number; tz?: string }; answer: NotificationList } };
  '/v1/me/notifications/read': {
    /** Those named, or all that are no newer than one. */
    post: { body: { ids: string[] } | { upTo: string }; answer: { unreadCount: number } };
  };
}
