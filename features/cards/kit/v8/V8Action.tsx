/*
 * Draws a price line, if there is a price, above one wide gradient button. Title, icon, handler
 * and disabled state come from the action, and the gradient colours from the chat around the card.
 */
import { StyleSheet, View } from 'react-native';

import { useChatColours } from '@/kit/chat/useChatColours';
import { V8Icon } from '@/kit/chat/V8Icon';
import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';

import type { HubCardAction } from '../../frame/hubBody';
import { HubPriceLine, type PriceLineProps } from '../actions/HubFooter';
import { HubSection } from '../text/HubSection';
import { V8 } from '../V8';

const WHITE = '#FFFFFF';
/**
 * One stop for each of the three colours of the gradient, in rising order. Adding a colour needs a
 * stop here as well.
 */
const STOPS = [0, 0.55, 1];

interface V8ActionProps extends PriceLineProps {
  action: HubCardAction;
  compact: boolean;
}

/** The foot of a card with one button over its whole width. */
export function V8Action({ action, compact, price, was, note }: V8ActionProps) {
  const { bright, solid, solidDeep } = useChatColours();
  // A missing disabled counts as enabled. When it is set, it blocks the press, is told to screen
  // readers and halves the opacity of the wrapper, so the three agree. The handler is called
  // without the press event.
  const { title, icon, onPress, disabled = false } = action;
  return (
    <HubSection gap={10}>
      {price ? <HubPriceLine price={price} was={was} note={note} /> : null}
      <View style={disabled && styles.dim}>
        <Press
          role="button"
          accessibilityLabel={title}
          accessibilityState={{ disabled }}
          disabled={disabled}
          onPress={() => onPress()}
          style={[styles.button, { height: compact ? 42 : 46 }]}
        >
          <Grad colors={[bright, solid, solidDeep]} locations={STOPS} angle={135} />
          {icon ? <V8Icon name={icon} size={14} stroke={2.1} color={WHITE} /> : null}
          <ScaledText numberOfLines={1} style={[compact ? V8.fullChat : V8.full, styles.title]}>
            {title}
          </ScaledText>
        </Press>
      </View>
    </HubSection>
  );
}

/**
 * The gradient is the button's first child, so icon and title paint over it, and overflow cuts it
 * to the rounded corners.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
    paddingHorizontal: 12,
    borderRadius: 14,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  dim: { opacity: 0.5 },
  title: { flexShrink: 1, color: WHITE },
});
