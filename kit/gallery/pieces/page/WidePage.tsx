/*
 * Lays out a detail page as a scrolling column with a header on top and an optional part below
 * that doesn't scroll. The window kind decides the padding, the width cap and the pane name that
 * the children can read from `PaneContext`. `WideDetail` reuses the same frame and passes a
 * two-part split as its content.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { PaneContext } from '../../../layout/panes';
import { useWideKind } from '../../../layout/windowKind';
import { SubTop } from '../../../top/SubTop';
import { useTheme } from '../../../theme/useTheme';
import { WideSplit } from '../../../page/WideSplit';

interface WidePageProps {
  title: string;
  subtitle?: string | null;
  onBack?: () => void;
  leading?: ReactNode;
  right?: ReactNode;
  children?: ReactNode;
  /** Stays in place under the page, such as its action bar. */
  under?: ReactNode;
}

/** The frame of a detail page in a wide window. */
export function WidePage({ title, subtitle, onBack, leading, right, children, under }: WidePageProps) {
  const { c } = useTheme();
  const kind = useWideKind();
  const isWeb = kind === 'web';
  // A window that is neither web nor tablet gets no pane name, yet still takes the tablet padding
  // below.
  const pane = isWeb ? 'dcol' : kind === 'tablet' ? 'main' : null;
  // `under` comes after the scroll view in the same column, so it keeps its place and the scroll
  // view fills the height that is left.
  return (
    <View style={[styles.fill, { backgroundColor: c.canvas }]}>
      <ScrollView
        style={styles.fill}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={isWeb ? styles.web : styles.tablet}
      >
        <View style={isWeb && styles.capped}>
          <View style={styles.top}>
            <SubTop
              title={title}
              subtitle={subtitle ?? undefined}
              right={right}
              {...(leading ? { leading } : null)}
              {...(onBack ? { onBack } : null)}
            />
          </View>
          <PaneContext.Provider value={pane}>{children}</PaneContext.Provider>
        </View>
      </ScrollView>
      {under}
    </View>
  );
}

/**
 * `children` is left out because `WideDetail` fills that place with the split.
 */
interface WideDetailProps extends Omit<WidePageProps, 'children'> {
  main: ReactNode;
  aside: ReactNode;
  asideWidth?: number;
}

/** A detail page whose buy box stands beside it. */
export const WideDetail = ({ main, aside, asideWidth, ...page }: WideDetailProps) => (
  <WidePage {...page}>
    <WideSplit main={main} aside={aside} asideWidth={asideWidth} />
  </WidePage>
);

/**
 * The negative side margins on `top` let the header reach 16 further out than the content: its
 * edge is 32 - 16 = 16 inside the scroll content on web, while the width cap isn't reached, and 28
 * - 16 = 12 on a tablet.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  web: { paddingTop: 18, paddingHorizontal: 32, paddingBottom: 32 },
  tablet: { paddingTop: 8, paddingHorizontal: 28, paddingBottom: 28 },
  capped: { width: '100%', maxWidth: 1100, alignSelf: 'center' },
  top: { marginHorizontal: -16, marginTop: -8, marginBottom: 12 },
});
