/*
 * Draws a floating row of round buttons: back on the left, and save, share and the bag on the
 * right. The parent owns the fold and passes fade, which ties the opacity of the discs to it, so
 * the buttons stay while their backing goes. Save and share appear only when their handlers are
 * given.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { BagButton } from '@/features/market/bag/BagButton';
import { Icon } from '@/kit/icons/Icon';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';
import { usePaneBack } from '@/shell/usePaneBack';

interface TitleBarProps {
  communityId: string;
  fold: { top: number; bar: number };
  /** Maps a stretch of the fold, which runs from 0 to 1, to a stretch of values. */
  fade: (start: number, end: number, from: number, to: number) => Animated.WithAnimatedValue<number>;
  onBack?: () => void;
  onShare?: () => void;
  onSave?: () => void;
  saved?: boolean;
}

/** Floats over a header that folds away; the discs behind its buttons go with the picture. */
export function TitleBar({ communityId, fold, fade, onBack, onShare, onSave, saved = false }: TitleBarProps) {
  const { c } = useTheme();
  const { common, saved: saving, shareItem } = useStrings();
  const paneBack = usePaneBack();
  // The disc comes before the button so that it lies behind it, and fills whatever size the button
  // has. Its opacity starts at 0.92 and goes to 0 as the fold runs from 0.6 to 1; halfway, at 0.8,
  // an even fade gives 0.46.
  const onDisc = (button: ReactNode) => (
    <View>
      <Animated.View style={[styles.disc, { backgroundColor: c.sheet, opacity: fade(0.6, 1, 0.92, 0) }]} />
      {button}
    </View>
  );
  // A plain function and not a component, so React does not see a new component type at each
  // render and remount the buttons.
  const button = (label: string, onPress: () => void, icon: ReactNode, selected?: boolean) =>
    onDisc(
      <Press
        feel="round"
        role="button"
        aria-label={label}
        accessibilityState={{ selected }}
        hitSlop={4}
        onPress={onPress}
        style={styles.button}
      >
        {icon}
      </Press>,
    );
  return (
    <View style={[styles.bar, { top: fold.top, height: fold.bar }]}>
      {button(common.back, onBack ?? paneBack, <Icon name="chevron-left" size={22} color={c.ink} />)}
      <View style={styles.right}>
        {onSave &&
          button(
            saved ? saving.savedA11y : saving.saveA11y,
            onSave,
            <KitIcon name={saved ? 'check' : 'bookmark'} size={20} color={c.ink} />,
            saved,
          )}
        {onShare && button(shareItem.share, onShare, <KitIcon name="shareArrow" size={20} color={c.ink} />)}
        {onDisc(<BagButton communityId={communityId} />)}
      </View>
    </View>
  );
}

/**
 * With box-none, touches between the buttons reach the header below. The buttons are 40 wide and
 * their hitSlop adds 4 on each side, so across the gap of 8 two touch areas meet without
 * overlapping.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 14,
    right: 14,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  right: { flexDirection: 'row', gap: 8, pointerEvents: 'box-none' },
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  disc: { position: 'absolute', inset: 0, borderRadius: 20, pointerEvents: 'none' },
});
