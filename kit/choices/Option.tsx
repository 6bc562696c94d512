import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';

import { BigOptionsContext } from './ChooseOne';
import { useLayer } from '../contexts';
import { tap } from '../feedback';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { font } from '../theme/font';
import { useTheme } from '../theme/useTheme';

interface OptionProps {
  title: string;
  meta?: string;
  on: boolean;
  /** Without it the option cannot be chosen. */
  onPress?: () => void;
  /** What stands at the row's end; white on a chosen option. */
  right?: (on: boolean) => ReactNode;
  tight?: boolean;
  /** The title is struck through: this choice is gone. */
  struck?: boolean;
  /** Stands in the place of `meta`. */
  children?: ReactNode;
}

/** One row of a `ChooseOne`. */
export function Option({
  title,
  meta,
  on,
  onPress,
  right,
  tight = false,
  struck = false,
  children,
}: OptionProps) {
  const { c, isDark } = useTheme();
  const big = useContext(BigOptionsContext);
  const onPage = useLayer() === 'page';
  const ring = isDark ? 'rgba(255,255,255,0.28)' : '#C3C9D6';
  // What cannot be chosen fades; why it cannot stays readable.
  const off = !onPress && styles.off;
  return (
    <Press
      role="radio"
      feel="wide"
      accessibilityState={{ checked: on, disabled: !onPress }}
      disabled={!onPress}
      onPress={() => {
        if (!on) tap();
        onPress?.();
      }}
      style={[
        styles.row,
        tight && styles.tight,
        big && styles.big,
        { backgroundColor: on ? c.primarySolid : onPage ? c.sheet : c.inset },
      ]}
    >
      <View style={[styles.mark, on ? styles.marked : { borderWidth: 2, borderColor: ring }, off]}>
        {on ? <View style={[styles.dot, { backgroundColor: c.primarySolid }]} /> : null}
      </View>
      <View style={styles.words}>
        <Text
          style={[
            big ? styles.bigTitle : typeStyle('row'),
            struck && styles.struck,
            { color: on ? '#FFFFFF' : c.ink },
            off,
          ]}
        >
          {title}
        </Text>
        {meta ? (
          <Text style={[typeStyle('meta'), big && styles.bigMeta, { color: on ? '#DCE7FF' : c.meta }]}>
            {meta}
          </Text>
        ) : null}
        {children}
      </View>
      {right?.(on)}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 54,
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderRadius: 18,
    borderCurve: 'continuous',
  },
  tight: { minHeight: 48, paddingHorizontal: 12 },
  big: { borderRadius: 22, paddingVertical: 15, paddingHorizontal: 18 },
  struck: { textDecorationLine: 'line-through' },
  off: { opacity: 0.5 },
  mark: {
    width: 22,
    height: 22,
    borderRadius: 11,
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  marked: { backgroundColor: '#FFFFFF' },
  dot: { width: 8, height: 8, borderRadius: 4 },
  words: { flex: 1, minWidth: 0 },
  bigTitle: { fontFamily: font.rn.bold, fontSize: 16, lineHeight: 21 },
  bigMeta: { marginTop: 3 },
});
