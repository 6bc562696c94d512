/*
 * Draws a labelled form row from optional parts: a value, own content, a hint and an element at
 * the end. The body is built once and then put into a pressable or a plain frame, so both kinds of
 * row look alike.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Press } from '../../../press/Press';
import { Text } from '../../../text/Text';
import { typeStyle } from '../../../text/typeScale';
import { useTheme } from '../../../theme/useTheme';

interface LFieldProps {
  label: string;
  /**
   * A 0 is drawn like any other number; undefined and an empty string leave the value out.
   */
  value?: string | number;
  /** The value is a suggestion, not set yet. */
  muted?: boolean;
  hint?: string;
  right?: ReactNode;
  /** An input or a picker. */
  children?: ReactNode;
  onPress?: () => void;
}

/** A row of a form: its label over its value. */
export function LField({ label, value, muted = false, hint, right, children, onPress }: LFieldProps) {
  const { c } = useTheme();
  const small = [typeStyle('label'), { color: c.meta }];
  // Turns into a horizontal row only when there is something to set beside the words.
  const frame = [styles.row, right ? styles.inline : null];
  const body = (
    <>
      <View style={styles.grow}>
        <Text style={small}>{label}</Text>
        {value === undefined || value === '' ? null : (
          <Text style={[typeStyle('field'), styles.value, { color: muted ? c.ink3 : c.ink }]}>{value}</Text>
        )}
        {children}
        {hint ? <Text style={[small, styles.hint]}>{hint}</Text> : null}
      </View>
      {right}
    </>
  );
  // Without a handler the row is no button, so a screen reader doesn't announce it as one.
  return onPress ? (
    <Press role="button" onPress={onPress} style={frame}>
      {body}
    </Press>
  ) : (
    <View style={frame}>{body}</View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 12, paddingHorizontal: 16 },
  inline: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grow: { flexGrow: 1, flexShrink: 1, minWidth: 0 },
  value: { marginTop: 2 },
  hint: { marginTop: 4 },
});
