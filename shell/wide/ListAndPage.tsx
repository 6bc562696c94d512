/*
 * Sets a list and its open page side by side in a browser window, using the web form of both
 * panes. The list gets a width worked out from the window's, and the page takes the rest.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useTheme } from '@/kit/theme/useTheme';

import { DetailPane, ListPane } from './Panes';
import { webListWidth } from './shellWidths';

interface ListAndPageProps {
  list: ReactNode;
  /** What was picked from the list. */
  children: ReactNode;
}

/** A tab's list with its open page beside it. */
export function ListAndPage({ list, children }: ListAndPageProps) {
  const { c } = useTheme();
  const width = webListWidth(useWindowDimensions().width);
  // The list's border divides the two, and `besideList={false}` drops the left padding that a web
  // detail pane has by default.
  return (
    <View style={styles.row}>
      <ListPane web width={width} style={{ borderRightWidth: 1, borderRightColor: c.hairline }}>
        {list}
      </ListPane>
      <DetailPane web besideList={false} maxWidth={860}>
        {children}
      </DetailPane>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flex: 1, flexDirection: 'row' } });
