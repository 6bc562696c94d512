/*
 * Turns a post's reactions into pills, in the fixed order of `REACTIONS`, and wires their presses
 * to `onReact`. A chat gets the bare pills to place itself, while otherwise they are wrapped in a
 * `ChannelRow` that receives the remaining props. The counts and my own reactions come from props,
 * so the caller has to update them after a press.
 */
import { memo } from 'react';

import type { MessageReaction } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { pop, tap } from '@/kit/feedback';

import { ChannelRow, type ChannelRowProps } from './ChannelRow';
import { pickReaction } from './pickReaction';
import { ReactionPill } from './ReactionPill';
import { REACTIONS } from './REACTIONS';

interface ReactionRowProps extends Omit<ChannelRowProps, 'pills'> {
  /** A channel always offers all kinds; a chat shows those that were given, smaller. */
  variant?: 'channel' | 'chat';
  reactions: readonly MessageReaction[];
  mine: readonly string[];
  onReact?: (emoji: string) => void;
  onLongPress?: () => void;
}

/**
 * Adds up entries that repeat an emoji and treats negative counts as 0: counts of 2, 1 and -1 for
 * one emoji give 3.
 */
export const countOf = (reactions: readonly MessageReaction[], emoji: string) =>
  reactions.reduce((sum, one) => sum + (one.emoji === emoji ? Math.max(0, one.count) : 0), 0);

export const ReactionRow = memo(function ReactionRow(props: ReactionRowProps) {
  const { variant, reactions, mine, onReact, onLongPress, ...rest } = props;
  const names: Partial<Record<string, string>> = useStrings().postLines.reactionNames;
  const pills = REACTIONS.map((kind) => ({ kind, count: countOf(reactions, kind.emoji) }))
    .filter(({ count }) => count > 0 || variant === 'channel')
    .map(({ kind, count }) => {
      const isMine = mine.includes(kind.emoji);
      // Stays undefined without `onReact`, which makes the pill read-only.
      const react =
        onReact &&
        (() => {
          if (isMine) {
            tap();
            onReact(kind.emoji);
          } else {
            pop();
            // May call `onReact` twice: with 🔥 as mine, pressing ❤️ sends 🔥 to take it back, then
            // ❤️.
            pickReaction(mine, kind.emoji, onReact);
          }
        });
      return (
        <ReactionPill
          key={kind.key}
          kind={kind}
          count={count}
          mine={isMine}
          small={variant === 'chat'}
          label={names[kind.key] ?? kind.key}
          onPress={react}
          onLongPress={onLongPress}
        />
      );
    });
  if (variant === 'chat') return pills.length ? pills : null;
  return <ChannelRow {...rest} pills={pills} />;
});
