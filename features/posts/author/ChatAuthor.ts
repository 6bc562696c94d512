/** Who wrote a post, as its row shows them. */
export interface ChatAuthor {
  name: string;
  /** Written by the person who looks. Never true for staff: theirs look like staff's to themselves too. */
  mine: boolean;
  creator: boolean;
  /** What someone of the creator's team does. */
  role: string | null;
  /** A member without a name of their own. */
  plain: boolean;
  /** Picks their colours. */
  seed: string;
}

export type BubbleKind = 'creator' | 'mine' | 'theirs';
