import type { ReactNode } from 'react';

import { FieldLabelContext, InFormRowContext } from '../contexts';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface FormCellProps {
  label: string;
  value?: string | null;
  placeholder?: string;
  error?: boolean;
  /** The field; it stands in the place of the value. */
  children?: ReactNode;
}

/** Half a form row: a label over its field or its value. */
export function FormCell({ label, value, placeholder, error = false, children }: FormCellProps) {
  const { c } = useTheme();
  const missing = value === null || value === undefined;
  const words = missing ? placeholder : value;
  return (
    <>
      <Text
        numberOfLines={1}
        style={[typeStyle('label'), { color: error ? c.danger : c.meta, marginBottom: 6 }]}
      >
        {label}
      </Text>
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
