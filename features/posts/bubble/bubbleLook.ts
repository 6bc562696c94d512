import { StyleSheet } from 'react-native';

import { CHAT } from '@/kit/theme/chatLook';

import type { BubbleKind } from '../author/ChatAuthor';
import type { ChatColours } from '@/kit/chat/chatColours';
import { useChatColours } from '@/kit/chat/useChatColours';
import { type ChatLook, useChatLook } from '@/kit/chat/useChatLook';

/** Small print on a bubble of a strong colour. */
export const SOFT_WHITE = 'rgba(255,255,255,0.85)';

export const bubbleFill = (kind: BubbleKind, look: ChatLook, colours: ChatColours) => {
  if (kind === 'creator') return colours.solid;
  if (kind === 'mine') return look.mine;
  return look.dark ? look.theirsGroup : '#FFFFFF';
};

/** The ground of a bubble as a plain colour: rows draw it without a view of its own. */
export const useBubbleFill = (kind: BubbleKind) => bubbleFill(kind, useChatLook(), useChatColours());

/** Round, with one small corner towards its writer. */
export function useBubbleShape(kind: BubbleKind) {
  const { dark, theirsEdge } = useChatLook();
  if (kind === 'mine') return styles.mine;
  if (kind === 'creator') return styles.creator;
  return [styles.theirs, { borderColor: dark ? theirsEdge : 'rgba(13,17,28,0.08)' }];
}

const { bubbleRadius } = CHAT.size;
const base = { borderRadius: bubbleRadius, borderCurve: 'continuous' } as const;
const styles = StyleSheet.create({
  mine: { ...base, borderBottomRightRadius: 6 },
  creator: { ...base, borderBottomLeftRadius: 6 },
  theirs: { ...base, borderBottomLeftRadius: 6, borderWidth: 1 },
});
