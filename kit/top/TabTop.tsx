import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { titleAccent } from '../layout/titleAccent';
import { useScreenAccentPath } from '../layout/useScreenAccentPath';
import { ScreenTitle } from './ScreenTitle';
import { usePageName } from './usePageName';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';
import { TAB_BUTTON, TopButtonSize } from '../buttons/TopButton';

/** The room over a tab screen's bar, the status bar included. */
export const barTop = (inset: number, gap = 0) => inset + 10 + gap;

interface TabTopProps {
  title: string;
  /** Mostly a row of `TopButton`s. */
  right?: ReactNode;
  /** False where the bar stands outside a tab. */
  inTab?: boolean;
}

/** The top bar of a tab screen. */
export function TabTop({ title, right, inTab = true }: TabTopProps) {
  const { top } = useSafeAreaInsets();
  const accent = titleAccent(useScreenAccentPath(), title);
  usePageName(title);
  return (
    <TopButtonSize.Provider value={TAB_BUTTON}>
      <View style={[styles.row, { paddingTop: inTab ? barTop(top) : 8 }]}>
        <View style={styles.title}>
          <ScreenTitle text={title} accent={accent} size={30} />
        </View>
        <View style={styles.actions}>{right}</View>
      </View>
    </TopButtonSize.Provider>
  );
}

/** A line under a tab screen's title. */
export function TabSubtitle({ text }: { text: string }) {
  const { c } = useTheme();
  return (
    <Text numberOfLines={2} style={[typeStyle('meta'), { color: c.meta, marginTop: 2 }]}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52, paddingBottom: 6 },
  title: { flex: 1, minWidth: 0 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
