/*
 * Draws an icon button with an optional label under it. A press starts the pop animation and then
 * calls `onPress`; whether the button is active comes from the parent. Only the icon sits in the
 * animated view, so the label stays still.
 */
import { Animated, StyleSheet } from 'react-native';

import { tapSlop } from '@/kit/buttons/tapSlop';
import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { usePop } from '@/kit/motion/usePop';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { LIKED_RED } from '@/features/posts/reactions/REACTIONS';

interface RailButtonProps {
  icon?: KitIconName;
  /** Drawn in place of `icon`, always white. */
  feather?: IconName;
  label?: string;
  /** Read out in place of the label. */
  spoken?: string;
  onPress: () => void;
  /**
   * Fills the kit icon and marks the button as selected for screen readers; a `feather` icon looks
   * the same either way.
   */
  active?: boolean;
  activeColor?: string;
  size?: number;
}

/**
 * Height added to the measure of the tap area for a labelled button: at size 30 `tapSlop` gets 30
 * and 55, without a label 30 and 30.
 */
const LABEL = 25;

/** One of the buttons beside a reel. */
export function RailButton(props: RailButtonProps) {
  const { icon = 'more', feather, label, spoken = label, onPress } = props;
  const { active = false, activeColor = '#FFFFFF', size = 30 } = props;
  const { style, pop } = usePop();
  // An active heart is `LIKED_RED` even when `activeColor` is given.
  const liked = active && icon === 'heart';
  return (
    <Press
      role="button"
      aria-label={spoken}
      accessibilityState={{ selected: active }}
      hitSlop={tapSlop(size, size + (label ? LABEL : 0))}
      onPress={() => {
        pop();
        onPress();
      }}
      style={styles.button}
    >
      <Animated.View style={style}>
        {feather ? (
          <Icon name={feather} size={size} color="#FFFFFF" />
        ) : (
          <KitIcon
            name={icon}
            size={size}
            stroke={1.75}
            filled={active}
            color={liked ? LIKED_RED : active ? activeColor : '#FFFFFF'}
          />
        )}
      </Animated.View>
      {label ? <Text style={[typeStyle('meta'), styles.label]}>{label}</Text> : null}
    </Press>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', gap: 3, minWidth: 44 },
  label: {
    color: '#FFFFFF',
    textShadowColor: 'rgba(0,0,0,0.6)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
});
