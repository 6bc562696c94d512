import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CHAT } from '../theme/chatLook';
import { useTheme } from '../theme/useTheme';

import { useChatLook } from './useChatLook';

/** The frame of an offer or a poll among the bubbles. */
export function ChatCard({ image, children }: { image?: ReactNode; children?: ReactNode }) {
  const { c } = useTheme();
  const { offerEdge } = useChatLook();
  return (
    <View style={[styles.card, { backgroundColor: c.sheet, borderColor: offerEdge }]}>
      {image ? <View style={styles.image}>{image}</View> : null}
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const { offerWidth, offerRadius, offerImage } = CHAT.size;
const styles = StyleSheet.create({
  card: {
    width: offerWidth,
    maxWidth: '100%',
    borderRadius: offerRadius,
    borderCurve: 'continuous',
    borderWidth: 1,
    overflow: 'hidden',
  },
  image: { height: offerImage },
  content: { padding: 14, gap: 10 },
});
