import { CHAT } from '@/kit/theme/chatLook';
import { rgba } from '@/kit/theme/colour';
import type { Stops } from '@/kit/theme/palette';
import { PRIORITY } from '@/kit/theme/priority';
import { useTheme } from '@/kit/theme/useTheme';

import { useChatColours } from '@/kit/chat/useChatColours';
import { useChatLook } from '@/kit/chat/useChatLook';
import type { ComposerProps } from './ComposerProps';

export interface RoundLook {
  size: number;
  fill: string;
  gradient?: Stops;
  shadow: string;
  ink: string;
}

/** The colours and measures of a composer on its surface. */
export function useComposerLook({
  on = 'bar',
  header,
  accent,
}: Pick<ComposerProps, 'on' | 'header' | 'accent'>) {
  const { c } = useTheme();
  const colours = useChatColours();
  const { fieldShadow, theirsEdge, dark } = useChatLook();
  const isChat = on !== 'card' && !header;
  const size = header ? 42 : isChat ? CHAT.size.composer : 44;
  const gold = accent === 'priority';
  const round: RoundLook = gold
    ? {
        size,
        fill: PRIORITY.fill,
        gradient: PRIORITY.gradient,
        shadow: `0 10px 20px -10px ${PRIORITY.fill}`,
        ink: PRIORITY.ink,
      }
    : isChat
      ? { size, fill: colours.solid, shadow: fieldShadow, ink: colours.onSolid }
      : {
          size,
          fill: c.primarySolid,
          gradient: c.button,
          shadow: `0 12px 24px -12px ${rgba(c.primary, 0.9)}`,
          ink: '#FFFFFF',
        };
  const plus = isChat
    ? on === 'bar'
      ? { size, fill: colours.tint, ink: colours.tintInk }
      : { size, fill: c.sheet, ink: c.ink }
    : { size: header ? 34 : 32, fill: on === 'card' ? c.sheet : c.inset, ink: c.ink };
  return {
    isChat,
    round,
    plus,
    fieldFill: on === 'card' ? c.inset : c.sheet,
    fieldShadow: isChat ? fieldShadow : 'none',
    /** In the dark, a shadow parts nothing from the bar. */
    fieldEdge: isChat && dark ? { borderWidth: 1, borderColor: theirsEdge } : null,
  };
}
