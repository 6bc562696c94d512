import type { ReactNode } from 'react';

import { Text } from '../text/Text';
import { useTheme } from '../theme/useTheme';

/** The words of a dialog's text that matter most. */
export function DialogBold({ children }: { children: ReactNode }) {
  const { c } = useTheme();
  return (
    <Text weight="bold" style={{ color: c.ink2 }}>
      {children}
    </Text>
  );
}
