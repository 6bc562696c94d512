/*
 * Provides the two halves of a wide window and tells their children through PaneContext which half
 * they are in: `lcol` and `dcol` on the web, `list` and `main` otherwise. The list keeps its
 * width, and the detail pane fills what is left.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { InCardContext } from '@/kit/contexts';
import { PaneContext } from '@/kit/layout/panes';
import { useTheme } from '@/kit/theme/useTheme';

interface ListPaneProps {
  width: number;
  web?: boolean;
  /**
   * Applied last, so it can override the width and the sheet.
   */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The list of a wide window: a sheet on a tablet, a plain column in a browser. */
export function ListPane({ width, web = false, style, children }: ListPaneProps) {
  const { c } = useTheme();
  // Returns before the sheet is made: no background, no shadow and no card context for the
  // children.
  if (web)
    return (
      <View style={[styles.list, { width }, style]}>
        <PaneContext.Provider value="lcol">{children}</PaneContext.Provider>
      </View>
    );
  const sheet = [{ backgroundColor: c.sheet }, c.shadow.soft !== 'none' && { boxShadow: c.shadow.soft }];
  return (
    <View style={[styles.list, { width }, sheet, style]}>
      <InCardContext.Provider value>
        <PaneContext.Provider value="list">{children}</PaneContext.Provider>
      </InCardContext.Provider>
    </View>
  );
}

interface DetailPaneProps {
  web?: boolean;
  /**
   * Has an effect only together with `web`.
   */
  besideList?: boolean;
  /**
   * Limits the content, not the pane: 760 in a pane 1000 wide leaves 120 on either side.
   */
  maxWidth?: number;
  children?: ReactNode;
}

/** What was picked from the list. */
export const DetailPane = ({ web = false, besideList = true, maxWidth = 760, children }: DetailPaneProps) => (
  <View style={[styles.detail, web && besideList && styles.beside]}>
    <View style={[styles.held, { maxWidth }]}>
      <PaneContext.Provider value={web ? 'dcol' : 'main'}>{children}</PaneContext.Provider>
    </View>
  </View>
);

const styles = StyleSheet.create({
  list: { flexShrink: 0, height: '100%' },
  detail: { flex: 1, minWidth: 0 },
  beside: { paddingLeft: 12 },
  held: { flex: 1, width: '100%', alignSelf: 'center' },
});
