/*
 * Provides two controls that open the community switcher, a name with a chevron and a small
 * button. Both use one hook, which measures the wrapping view when it is pressed and hands the
 * frame to `onOpen`, so that a panel can be placed under it.
 */
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';
import type { Spot } from '@/shell/covers/CoverSwitch';

/** Gets the opener's frame in the window; null when it is on screen no more. */
export type OpenSwitcher = (box: Spot | null) => void;

interface OpenerProps {
  name: string;
  /**
   * Without it there is nothing to open: the name shows its bare children, and the button is not
   * drawn.
   */
  onOpen?: OpenSwitcher;
}

function useOpener(onOpen: OpenSwitcher | undefined) {
  const ref = useRef<ViewInstance>(null);
  function open() {
    // Measured at each press and not once at layout, because scrolling or a resize moves the
    // opener. The frame comes through a callback, so `onOpen` is called from there.
    if (ref.current) ref.current.measureInWindow((x, y, width, height) => onOpen?.({ x, y, width, height }));
    else onOpen?.(null);
  }
  // `as const` keeps this a pair; as a plain array, both names would get the union of the two
  // types when taken apart.
  return [ref, open] as const;
}

/** A community's name that opens the list of the others. */
export function SwitchName({ name, onOpen, children }: OpenerProps & { children: ReactNode }) {
  const { c } = useTheme();
  const { switchCommunity } = useStrings();
  // Called before the early return, since hooks must run in the same order even if `onOpen` comes
  // or goes between renders.
  const [ref, open] = useOpener(onOpen);
  if (!onOpen) return children;
  // `collapsable={false}` keeps the wrapper as a real native view; Android may otherwise flatten
  // it away, and there would be nothing to measure.
  return (
    <View ref={ref} collapsable={false} style={styles.frame}>
      <Press
        role="button"
        aria-label={switchCommunity.open(name)}
        hitSlop={6}
        onPress={open}
        style={styles.name}
      >
        {children}
        <KitIcon name="chevDown" size={14} stroke={2.6} color={c.meta} />
      </Press>
    </View>
  );
}

export function SwitchButton({ name, onOpen }: OpenerProps) {
  const { five } = useStrings().shell;
  const [ref, open] = useOpener(onOpen);
  if (!onOpen) return null;
  return (
    <View ref={ref} collapsable={false}>
      <Button
        variant="mini"
        miniTone="w"
        kitIcon="swap"
        title={five.switchWord}
        aria-label={five.aSwitch(name)}
        onPress={open}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { maxWidth: '100%', flexShrink: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
