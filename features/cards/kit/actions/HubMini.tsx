/*
 * Draws a card's button from the action it is given, with an optional icon before the title. It
 * comes in two sizes, and the compact setting picks the padding, height and text style together.
 */
import { StyleSheet, View } from 'react-native';

import { useChatColours } from '@/kit/chat/useChatColours';
import { V8Icon } from '@/kit/chat/V8Icon';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';

import type { HubCardAction } from '../../frame/hubBody';
import { useHubCompact } from '../../frame/hubVariant';
import { V8 } from '../V8';

/** A card's one small button. */
export function HubMini({ title, icon, onPress, disabled = false }: HubCardAction) {
  // `onPress` is called through a small function so that the press event is not passed on to the
  // card's action.
  const { tint, tintInk } = useChatColours();
  const compact = useHubCompact();
  return (
    <Press
      role="button"
      accessibilityLabel={title}
      accessibilityState={{ disabled }}
      disabled={disabled}
      hitSlop={6}
      onPress={() => onPress()}
      style={[styles.button, compact && styles.compact, { backgroundColor: tint }]}
    >
      <View style={[styles.face, disabled && styles.dim]}>
        {icon ? <V8Icon name={icon} size={14} stroke={2.1} color={tintInk} /> : null}
        <ScaledText
          numberOfLines={1}
          style={[compact ? V8.miniChat : V8.mini, styles.title, { color: tintInk }]}
        >
          {title}
        </ScaledText>
      </View>
    </Press>
  );
}

/**
 * The touch area reaches 6 past each edge, so 36 becomes 48 high and the compact 34 becomes 46.
 * When disabled, only the icon and title fade to half; the tinted ground stays as it is. The title
 * may shrink, so a long one is cut within the card's width.
 */
const styles = StyleSheet.create({
  button: {
    maxWidth: '100%',
    minHeight: 36,
    paddingHorizontal: 14,
    justifyContent: 'center',
    borderRadius: 12,
    borderCurve: 'continuous',
  },
  compact: { minHeight: 34, paddingHorizontal: 12 },
  face: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dim: { opacity: 0.5 },
  title: { flexShrink: 1 },
});
