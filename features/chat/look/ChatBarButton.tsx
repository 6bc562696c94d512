/*
 * Draws one round press area with an icon in one of two looks, chosen by v8, each with a normal
 * and a tight width. The v8 look has a smaller box and makes up for it with a hitSlop.
 */
import { StyleSheet } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

import { V8Icon } from '@/kit/chat/V8Icon';

interface ChatBarButtonProps {
  icon: KitIconName;
  label: string;
  onPress: () => void;
  tight?: boolean;
  color?: string;
  /**
   * Left out, the button tells assistive technology nothing about opening; false says that what it
   * opens is closed now.
   */
  expanded?: boolean;
  /** In the finer line of the newer bars. */
  v8?: boolean;
}

/** An icon button of a chat's bars. */
export function ChatBarButton({ icon, label, onPress, tight, color, expanded, v8 }: ChatBarButtonProps) {
  const { c } = useTheme();
  return (
    <Press
      feel="round"
      role="button"
      accessibilityLabel={label}
      accessibilityState={expanded === undefined ? undefined : { expanded }}
      hitSlop={v8 ? 10 : undefined}
      onPress={onPress}
      style={v8 ? (tight ? styles.v8Tight : styles.v8) : tight ? styles.tight : styles.button}
    >
      {v8 ? (
        <V8Icon name={icon} size={24} color={color ?? c.ink} />
      ) : (
        <KitIcon name={icon} size={24} color={color} stroke={icon === 'back' ? 2.2 : undefined} />
      )}
    </Press>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
/**
 * With the slop of 10 on each side, the v8 box of 32 by 32 takes touches over 52 by 52, and the
 * tight one over 48 by 52. The older boxes are 44 high and need no slop.
 */
const styles = StyleSheet.create({
  button: { ...centred, width: 44, height: 44, borderRadius: 22 },
  tight: { ...centred, width: 36, height: 44, borderRadius: 18 },
  v8: { ...centred, width: 32, height: 32, borderRadius: 16, marginHorizontal: 4 },
  v8Tight: { ...centred, width: 28, height: 32, borderRadius: 14 },
});
