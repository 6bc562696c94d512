import type { GroupMessage } from '@/contract/groupMessage';
import type { CardPlace } from '@/features/cards/PostBody';

/** One row of a chat, ready to be drawn. */
export interface FeedRow {
  item: GroupMessage;
  place: CardPlace;
  /** The day or the time above the message. */
  stamp: string | null;
  firstStamp: boolean;
  /** The space above a message without a stamp. */
  gap: number;
  /** The line above what is new. */
  unread: boolean;
  /** Its place in a run of messages by the same author. */
  runFirst: boolean;
  runLast: boolean;
  /** When the chat last jumped to it. */
  flashAt?: number;
  newest: boolean;
  /** The group's quiz note goes under it. */
  quizLead: boolean;
  /** I reported it. */
  reported: boolean;
  /** It answers a post that I reported. */
  quotesReported: boolean;
}
