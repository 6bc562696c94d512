import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { FieldLabelContext, InFormRowContext } from '../contexts';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface FormCellProps {
  label: string;
  value?: string | null;
  placeholder?: string;
  error?: boolean;
  /** Beside the label. */
  labelAction?: ReactNode;
  /** The field; it stands in the place of the value. */
  children?: ReactNode;
}

/** Half a form row: a label over its field or its value. */
export function FormCell({ label, value, placeholder, error = false, labelAction, children }: FormCellProps) {
  const { c } = useTheme();
  const missing = value === null || value === undefined;
  const words = missing ? placeholder : value;
  return (
    <>
      <View style={styles.head}>
        <Text style={[typeStyle('label'), styles.label, { color: error ? c.danger : c.meta }]}>{label}</Text>
        {labelAction}
      </View>
      {children ? (
        <FieldLabelContext.Provider value={label}>
          <InFormRowContext.Provider value>{children}</InFormRowContext.Provider>
        </FieldLabelContext.Provider>
      ) : null}
      {!children && words ? (
        <Text
          numberOfLines={1}
          weight={missing ? 'medium' : undefined}
          style={[typeStyle('field'), { color: missing ? c.ink3 : c.ink }]}
        >
          {words}
        </Text>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 6 },
  label: { flex: 1, minWidth: 0 },
});
