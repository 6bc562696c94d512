/*
 * Draws a post as a raised card: a row with the face and two single-line texts, then the body
 * below at full length. The dialogs' cards pass in their own face, so this layout is shared
 * between a photo and initials.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useRaised } from '@/kit/chat/useRaised';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface PostOfDialogProps {
  /**
   * May be null; the two lines then start at the card's left edge.
   */
  face?: ReactNode;
  h?: string;
  m?: string;
  body?: string;
}

/** The post that a dialog asks about, on the page behind it. */
export function PostOfDialog({ face, h, m, body }: PostOfDialogProps) {
  const { c } = useTheme();
  return (
    <View style={[styles.card, useRaised(18)]}>
      <View style={styles.head}>
        {face}
        <View style={styles.words}>
          <Text weight="bold" numberOfLines={1}>
            {h}
          </Text>
          <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
            {m}
          </Text>
        </View>
      </View>
      <Text>{body}</Text>
    </View>
  );
}

/**
 * flex: 1 with minWidth: 0 lets the words shrink beside the face, so a long name is cut short
 * instead of pushing the row wider.
 */
const styles = StyleSheet.create({
  card: { padding: 14, gap: 10 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1, minWidth: 0 },
});
