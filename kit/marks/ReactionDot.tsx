import { EmojiText } from '../richText/EmojiText';
import { KitIcon } from '../icons/KitIcon';
import { REACTION_RED, reactionKind } from './reactions';

/** The face of a reaction; nothing for an emoji that is none. */
export function ReactionDot({ emoji, size }: { emoji: string; size: number }) {
  const kind = reactionKind(emoji);
  if (!kind) return null;
  // Phones draw this heart in many shapes: ours is one of the kit's.
  if (kind.key === 'love') return <KitIcon name="heart" filled size={size} color={REACTION_RED} />;
  return <EmojiText emoji={kind.shown} size={size} />;
}
