/** One in-app notification. The first word of its dotted type is its area. */
export interface Notification {
  id: string;
  type: string;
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
  '/v1/me/notifications': { get: { query: { limit?: number }; answer: NotificationList } };
  '/v1/me/notifications/read': { post: { body: { ids: string[] }; answer: { unreadCount: number } } };
}
