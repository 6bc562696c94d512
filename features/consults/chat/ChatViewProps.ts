import type { ConsultChat } from '@/contract/consults';

import type { ConsultRoom } from './useConsultRoom';

/** What both sides of a chat are drawn from. */
export interface ChatViewProps {
  communityId: string;
  chat: ConsultChat;
  room: ConsultRoom;
  /** When the chat was read, in milliseconds. */
  readAt: number;
  onBack: () => void;
}
