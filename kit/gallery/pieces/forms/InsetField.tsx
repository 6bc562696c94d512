/*
 * Draws a label over a tinted box and hands the label text and an in-box flag down through
 * contexts, so that a field at any depth inside can read both without props.
 */
import { isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { FieldLabelContext, InFieldBoxContext } from '../../../contexts';
import { Text } from '../../../text/Text';
import { font } from '../../../theme/font';
import { fs, lh } from '../../../theme/typeSizes';
import { useTheme } from '../../../theme/useTheme';
import { BareInput } from '../../../forms/BareInput';

/** A label over a sunk well, which holds the field. */
export function InsetField({ label, children }: { label: string; children?: ReactNode }) {
  const { c } = useTheme();
  // An input has room of its own above and below its text.
  const isInput = isValidElement(children) && children.type === BareInput;
  // `isInput` holds only for a lone, direct `BareInput`; one that is wrapped or has a sibling
  // keeps the well's vertical padding of 11. The zero padding stands after `styles.well` in the
  // list, since later styles win.
  return (
    <View style={{ gap: 6 }}>
      <Text style={[styles.label, { color: c.ink2 }]}>{label}</Text>
      <View style={[styles.well, isInput && { paddingVertical: 0 }, { backgroundColor: c.inset }]}>
        <FieldLabelContext.Provider value={label}>
          <InFieldBoxContext.Provider value>{children}</InFieldBoxContext.Provider>
        </FieldLabelContext.Provider>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { fontFamily: font.rn.semibold, fontSize: fs.meta, lineHeight: lh.meta, letterSpacing: 0 },
  well: { borderRadius: 12, borderCurve: 'continuous', paddingHorizontal: 14, paddingVertical: 11 },
});
