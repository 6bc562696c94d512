/*
 * Shows a six-digit code as separate cells while a single transparent text field above them takes
 * the input. The parent owns the code: the field reports cleaned text through `onChange`, and the
 * cells draw whatever comes back in `code`. Only focus is kept here, to mark the cell that is
 * next.
 */
import { type RefObject, useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, TextInput, type TextInputInstance, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useInCard } from '@/kit/contexts';
import { digitsOnly, plainDigits } from '@/kit/fields/digits';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

/**
 * Its length is the length of a code: it sets the number of cells, the cut of pasted text and when
 * no cell is active.
 */
const CELLS = [0, 1, 2, 3, 4, 5];

interface CodeCellsProps {
  code: string;
  onChange: (code: string) => void;
  /** Filled with the field, once for each cell. */
  boxes?: RefObject<(TextInputInstance | null)[]>;
  error?: boolean;
}

/** Six cells for a code, and one field over them all that takes what is typed, pasted or filled in. */
export function CodeCells({ code, onChange, boxes: boxesRef, error = false }: CodeCellsProps) {
  const { c } = useTheme();
  const { codeLabel } = useStrings().otp;
  const inCard = useInCard();
  const field = useRef<TextInputInstance>(null);
  const [focused, setFocused] = useState(false);
  // With `123` typed and the field focused this is 3, the fourth cell. A full code has no next
  // place, so no cell is marked.
  const active = focused && code.length < CELLS.length ? code.length : null;
  const ground = inCard ? c.inset : c.sheet;

  useEffect(() => {
    // Each of the six entries is the same field, so focusing `boxes.current[0]` focuses the whole
    // input. It runs after every render, as it has no dependency list.
    if (boxesRef) boxesRef.current = CELLS.map(() => field.current);
  });

  return (
    <View style={styles.row}>
      {CELLS.map((place) => (
        <View
          key={place}
          testID={place === active ? 'active-cell' : undefined}
          style={[
            styles.cell,
            { backgroundColor: ground, borderColor: place === active ? c.primary : ground },
          ]}
        >
          <Text style={[styles.digit, { color: error ? c.danger : c.ink }]}>{code[place] ?? ''}</Text>
        </View>
      ))}
      <TextInput
        ref={field}
        value={code}
        onChangeText={(text) => onChange(digitsOnly(plainDigits(text)).slice(0, CELLS.length))}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        aria-label={codeLabel}
        aria-invalid={error}
        inputMode="numeric"
        autoComplete={Platform.OS === 'android' ? 'sms-otp' : 'one-time-code'}
        textContentType="oneTimeCode"
        caretHidden
        allowFontScaling={false}
        selectionColor="transparent"
        style={[StyleSheet.absoluteFill, styles.field]}
      />
    </View>
  );
}

/**
 * The field's own text is transparent because the cells draw the digits; a visible colour would
 * show the code twice. The cells ignore touches, which belong to the field.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  cell: {
    flex: 1,
    minWidth: 0,
    height: 60,
    borderWidth: 2,
    borderRadius: 16,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  digit: { fontFamily: font.rn.bold, fontSize: 26, lineHeight: 32, letterSpacing: 0, textAlign: 'center' },
  field: {
    padding: 0,
    fontSize: 16,
    color: 'transparent',
    backgroundColor: 'transparent',
  },
});
