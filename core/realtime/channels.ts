import type { RealtimeChannel } from '@/contract/realtimeEvent';

export const channels = {
  group: (groupId: string): RealtimeChannel => `group:${groupId}`,
  user: (accountId: string): RealtimeChannel => `user:${accountId}`,
  dm: (threadId: string): RealtimeChannel => `dm:${threadId}`,
  live: (sessionId: string): RealtimeChannel => `live:${sessionId}`,
};
