import { StyleSheet, View } from 'react-native';

import { Grad } from '@/kit/pictures/Grad';

import type { BubbleKind } from '../author/ChatAuthor';
import { useBubbleFill } from './bubbleLook';
import { useChatLook } from '@/kit/chat/useChatLook';

/** The ground of a bubble, behind its content. */
export const ChatBubbleFill = ({ kind }: { kind: BubbleKind }) => (
  <View style={[StyleSheet.absoluteFill, { backgroundColor: useBubbleFill(kind), pointerEvents: 'none' }]} />
);

export const CreatorBubbleFill = () => <ChatBubbleFill kind="creator" />;

/** The soft gradient behind the creator's pictures and links. */
export const CreatorSoftFill = () => (
  <Grad colors={useChatLook().creatorBubble} locations={[0, 0.55, 1]} angle={135} />
);
