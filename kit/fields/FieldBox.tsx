import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

import { InFieldBoxContext, useLargeForm } from '../contexts';
import { useFieldFill } from './fieldLook';
import { useTheme } from '../theme/useTheme';

interface FieldBoxProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The page's style sheet rings the box while its input has the focus. */
const ringed = { dataSet: { field: '' } } as ViewProps;

/** The filled box around an input, which then draws none of its own. */
export function FieldBox({ children, style }: FieldBoxProps) {
  const { c } = useTheme();
  const fill = useFieldFill();
  const large = useLargeForm();
  return (
    <View
      {...ringed}
      style={[styles.box, large ? [styles.line, { borderColor: c.line }] : { backgroundColor: fill }, style]}
    >
      <InFieldBoxContext.Provider value>{children}</InFieldBoxContext.Provider>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 14,
    borderRadius: 14,
    borderCurve: 'continuous',
  },
  line: { paddingHorizontal: 0, borderRadius: 0, borderBottomWidth: 1.5 },
});
