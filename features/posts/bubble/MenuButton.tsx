import { use, useState } from 'react';
import { StyleSheet } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { hasKeyboard } from '@/device/window/hasKeyboard';
import { KitIcon } from '@/kit/icons/KitIcon';
import { HeldAsOne } from '@/kit/press/heldAsOne';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

const AT_COMPUTER = hasKeyboard();

/** Keeps the widest bubbles far enough from the edge for their button. */
export const ROOM_FOR_BUTTON = AT_COMPUTER ? 20 : 0;

/** Whether the mouse or the focus is on a row. Spread `watch` on it; fingers hold a post instead. */
export function useTurnedTo() {
  const [isUnderMouse, setUnderMouse] = useState(false);
  const [hasFocus, setFocus] = useState(false);
  const watch = AT_COMPUTER && {
    onPointerEnter: () => setUnderMouse(true),
    onPointerLeave: () => setUnderMouse(false),
    onFocus: () => setFocus(true),
    // A menu that was opened from here gives the focus back to its button.
    onBlur: (event: object) => {
      const next = 'relatedTarget' in event ? (event.relatedTarget as Element | null) : null;
      if (!next?.closest('[aria-modal=true]')) setFocus(false);
    },
  };
  return { isTurnedTo: isUnderMouse || hasFocus, watch };
}

interface MenuButtonProps {
  mine: boolean;
  /** The bubble opens the post's page: otherwise Enter on it opens the menu, and keys pass this button. */
  opens?: boolean;
}

/** Opens a post's menu. It stands beside the bubble without taking room. */
export function MenuButton({ mine, opens = false }: MenuButtonProps) {
  const { c } = useTheme();
  const { common } = useStrings();
  const open = use(HeldAsOne);
  if (!open) return null;
  return (
    <Press
      feel="round"
      role="button"
      aria-label={common.openMenu}
      tabIndex={opens ? 0 : -1}
      onPress={open}
      style={[
        styles.disc,
        mine ? styles.before : styles.after,
        { backgroundColor: c.sheet, borderColor: c.hairline },
      ]}
    >
      <KitIcon name="more" size={18} color={c.meta} />
    </Press>
  );
}

const SIZE = 28;
const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    top: 5,
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  before: { left: -SIZE - 4 },
  after: { right: -SIZE - 4 },
});
