/*
 * Sets the rails beside the content and tells everything inside, through InShellContext, whether
 * it stands in the shell.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { InShellContext } from './useLayout';

interface PlainFrameProps {
  inShell?: boolean;
  /**
   * Without rails the content takes the full width.
   */
  rails?: ReactNode;
  children: ReactNode;
}

/** The app beside its rails. */
export const PlainFrame = ({ inShell = true, rails = null, children }: PlainFrameProps) => (
  <InShellContext.Provider value={inShell}>
    <View style={styles.row}>
      {rails}
      <View style={styles.rest}>{children}</View>
    </View>
  </InShellContext.Provider>
);

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  rest: { flex: 1, minWidth: 0 },
});
