import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { InCardContext } from '../contexts';
import { radius } from '../theme/sizes';
import { useTheme } from '../theme/useTheme';

interface CardCellProps {
  first?: boolean;
  last?: boolean;
  children?: ReactNode;
}

/** One slice of a card that a long list draws row by row. */
export function CardCell({ first = false, last = false, children }: CardCellProps) {
  const { c } = useTheme();
  return (
    <View
      style={[
        styles.cell,
        { backgroundColor: c.sheet },
        first ? styles.first : styles.joined,
        last && styles.last,
      ]}
    >
      <InCardContext.Provider value>{children}</InCardContext.Provider>
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { borderCurve: 'continuous' },
  // Rows of a broken height leave a seam, through which the page would show.
  joined: { marginTop: -1, paddingTop: 1 },
  first: {
    paddingTop: 4,
    borderTopLeftRadius: radius.lg,
    borderTopRightRadius: radius.lg,
    overflow: 'hidden',
  },
  last: {
    paddingBottom: 4,
    borderBottomLeftRadius: radius.lg,
    borderBottomRightRadius: radius.lg,
    overflow: 'hidden',
  },
});
