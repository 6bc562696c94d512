import type { ComponentType, ReactNode } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';

export type CardPlace = 'chat' | 'channel';

export interface PostBodyProps {
  post: GroupMessage;
  communityId: string;
  place: CardPlace;
  /** The post as it is without a card: all to draw when the card cannot be read. */
  plain: ReactNode;
  /** Its files and its text alone, to stand beside the card; null when it has neither. */
  words: ReactNode;
  /** Its files alone, for a card that says the text itself. */
  files?: ReactNode;
  onVote?: (option: number) => void;
}

/** One way to draw a post as a card. Its writer, quote, small print, time and reactions are drawn around it. */
export interface PostBody {
  /** Asked for every row of a list: it looks at the post alone and reads nothing. */
  takes: (post: GroupMessage, place: CardPlace) => boolean;
  Body: ComponentType<PostBodyProps>;
  /** Otherwise a chat puts it into a `ChatCard`. */
  ownFrame: boolean;
  /** The card says the post's text itself, so a translation stands under it. */
  ownWords?: (post: GroupMessage) => boolean;
  /** Rows of one kind are built alike, so that a list can fill one with the next. */
  rowKind: string | ((post: GroupMessage) => string);
}
