import type { ReactNode } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';

import type { PostHandlers } from './PostHandlers';

export interface PostCardProps extends PostHandlers {
  post: GroupMessage;
  communityId: string;
  /** A channel's post, from edge to edge; all others are bubbles. */
  bleed?: boolean;
  /** A channel's post says who wrote it. */
  head?: boolean;
  noDisclaimer?: boolean;
  /** Its place among posts of the same writer. */
  runFirst?: boolean;
  runLast?: boolean;
  /** The group hides who its members are. */
  hiddenIdentities?: boolean;
  /** Drawn at the end of the post. */
  nextMini?: ReactNode;
}
