import { ReactionDot } from '@/kit/marks/ReactionDot';
import { reactionKind } from '@/kit/marks/reactions';
import { ScaledText } from '@/kit/text/ScaledText';

/** A reaction's face; any other text as it is. */
export const ReactionGlyph = ({ emoji, size }: { emoji: string; size: number }) =>
  reactionKind(emoji) ? (
    <ReactionDot emoji={emoji} size={size} />
  ) : (
    <ScaledText style={{ fontSize: size - 4, lineHeight: size, width: size, textAlign: 'center' }}>
      {emoji}
    </ScaledText>
  );
