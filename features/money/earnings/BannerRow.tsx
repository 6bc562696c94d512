/*
 * Lays out a card with optional pieces around a title: something leading, a second line, content
 * below the words and something at the right. The words take the width that the outer pieces
 * leave. Whether the card can be pressed depends on `onPress` alone.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Press } from '@/kit/press/Press';
import { surfaceOf } from '@/kit/cards/surfaceOf';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

interface BannerRowProps {
  leading?: ReactNode;
  title: string;
  /**
   * Null and an empty text both leave the second line out.
   */
  meta?: string | null;
  right?: ReactNode;
  /** Under the words, which then take as many lines as they need. */
  below?: ReactNode;
  /** The title of a row instead of a banner's. */
  rowTitle?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** One thing to know, on a card of its own. */
export function BannerRow(props: BannerRowProps) {
  const { leading, title, meta, right, below, rowTitle = false, onPress, style } = props;
  const { c } = useTheme();
  // Undefined lifts the limit; without `below`, title and meta are each cut after one line.
  const lines = below ? undefined : 1;
  // The caller's style comes last, so it can override the padding or the surface.
  const look = [styles.row, surfaceOf(c, false), style];
  const body = (
    <>
      {leading}
      <View style={styles.words}>
        <Text
          numberOfLines={lines}
          style={[typeStyle(rowTitle ? 'row' : 'banner'), !rowTitle && { fontFamily: font.rn.bold }]}
        >
          {title}
        </Text>
        {meta ? (
          <Text tone="meta" numberOfLines={lines} style={typeStyle('meta')}>
            {meta}
          </Text>
        ) : null}
        {below}
      </View>
      {right}
    </>
  );
  // Without a handler a plain view is drawn, so that screen readers announce no button.
  if (!onPress) return <View style={look}>{body}</View>;
  return (
    <Press role="button" onPress={onPress} style={look}>
      {body}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: 14,
    borderCurve: 'continuous',
  },
  words: { flex: 1, minWidth: 0 },
});
