/*
 * Draws a share card from plain views, filling the box of its parent. Words come from the item
 * that was read and, where that has none, from the request. Preview hands it to CardPicture as the
 * fallback and wraps it in the chosen look, which may differ from that of the app.
 */
import { StyleSheet, View } from 'react-native';

import type { SharedItem } from '@/contract/join';
import { Grad } from '@/kit/pictures/Grad';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { Wordmark } from '@/shell/Wordmark';

import type { ShareRequest } from '../openShare';

interface DrawnCardProps {
  req: ShareRequest;
  item?: SharedItem;
  /** For small boxes. */
  compact?: boolean;
}

/**
 * The middle stop has no opacity, so the card's own ground shows between the two coloured corners.
 */
const GLOW = {
  dark: ['rgba(255,91,46,0.22)', 'rgba(27,33,49,0)', 'rgba(47,91,240,0.30)'],
  light: ['rgba(255,91,46,0.20)', 'rgba(247,247,249,0)', 'rgba(47,91,240,0.18)'],
};

/**
 * Raises only the first letter: 'event' becomes 'Event', and an empty text stays empty.
 */
const capital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** Stands in for a share card that the web host could not draw. */
export function DrawnCard({ req, item, compact = false }: DrawnCardProps) {
  const { c, isDark } = useTheme();
  // With || an empty name is passed over too, which ?? would keep. If the request has no sub
  // either, the foot is drawn empty and the wordmark keeps its place.
  const foot = item?.creator.displayName || item?.community.name || req.sub;
  return (
    <View style={[styles.card, compact && styles.compact, { backgroundColor: isDark ? c.sheet : '#F7F7F9' }]}>
      <Grad colors={GLOW[isDark ? 'dark' : 'light']} locations={[0, 0.5, 1]} angle={160} />
      <Text numberOfLines={1} style={[typeStyle(compact ? 'micro' : 'kick'), { color: c.primaryStrong }]}>
        {item?.cardKindLabel || capital(req.kind)}
      </Text>
      <Text
        numberOfLines={compact ? 3 : 5}
        style={[typeStyle(compact ? 'type' : 'title'), styles.title, { color: c.ink }]}
      >
        {item?.title || req.title}
      </Text>
      <View style={styles.foot}>
        <Text numberOfLines={1} style={[typeStyle('caption'), styles.by, { color: c.meta }]}>
          {foot ?? ''}
        </Text>
        <Wordmark height={11} />
      </View>
    </View>
  );
}

/**
 * The title takes the free height and so holds the foot at the bottom, however short the title is.
 */
const styles = StyleSheet.create({
  card: { ...StyleSheet.absoluteFill, padding: 16, gap: 6 },
  compact: { padding: 10, gap: 4 },
  title: { flex: 1 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  by: { flex: 1 },
});
