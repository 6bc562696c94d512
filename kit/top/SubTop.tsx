/*
 * Draws the bar that a sub-page places at its own top: back button, leading element, title and
 * right-hand actions, with a preview bar above them inside a preview scope. Most of the logic
 * settles who pays for the status bar's height. Compact windows take the whole inset, others the
 * overlap that useStatusOverlap reports, and the topmost bar of the two carries it.
 */
import { type ReactNode, useContext } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';

import { BarTitle } from './BarTitle';
import { BarWidthContext, usePreviewScope } from '../contexts';
import { useStatusInset, useStatusOverlap } from '../layout/statusInset';
import { useBackShown } from '../layout/windowKind';
import { PreviewBar } from '../page/PreviewBar';
import { windowSizeClass } from '../theme/sizes';
import { useTheme } from '../theme/useTheme';
import { TopButton } from '../buttons/TopButton';

interface SubTopProps {
  title?: string;
  pageName?: string;
  subtitle?: string | null;
  /**
   * The back button needs both this callback and useBackShown to agree; either one missing hides
   * it.
   */
  onBack?: () => void;
  right?: ReactNode;
  /** Between the back button and the title. */
  leading?: ReactNode;
  /** Keeps clear of the status bar. */
  topInset?: boolean;
  tag?: ReactNode;
  /** Otherwise as wide as the page's column. */
  maxWidth?: number;
  /**
   * False drops the hairline and cuts the bottom padding from 10 to 4. Inside a preview the
   * hairline stays even then.
   */
  line?: boolean;
}

/** The top bar that sub-pages draw themselves. */
export function SubTop(props: SubTopProps) {
  const { title, pageName, subtitle, onBack, right, leading, topInset = true, tag, line = true } = props;
  const column = useContext(BarWidthContext);
  // A width given by the page wins over the one from the context. When neither is set, the row
  // gets no limit and isn't centred.
  const maxWidth = props.maxWidth ?? column;
  const { c } = useTheme();
  const { common } = useStrings();
  const preview = usePreviewScope();
  const backShown = useBackShown();
  const status = useStatusInset();
  const compact = windowSizeClass(useWindowDimensions().width) === 'compact';
  // Compact windows pass 0 here because the next line gives them the full inset without measuring.
  const { ref, onLayout, overlap } = useStatusOverlap(topInset && !compact ? status : 0);
  // On a compact window with an inset of 24, the row gets 24 + 8 = 32 of top padding. In a preview
  // the 24 goes to the preview bar and the row keeps just 8, so the inset isn't counted twice.
  const above = topInset && compact ? status : overlap;
  const hairline = c.mode === 'dark' ? 'rgba(255,255,255,0.07)' : 'rgba(13,17,28,0.07)';
  return (
    <View ref={ref} onLayout={onLayout}>
      {preview ? <PreviewBar label={preview.label} onExit={preview.exit} topInset={above} /> : null}
      <View
        style={[
          styles.row,
          { paddingTop: (preview ? 0 : above) + 8, paddingBottom: line ? 10 : 4 },
          maxWidth ? { width: '100%', maxWidth, alignSelf: 'center' } : null,
        ]}
      >
        {onBack && backShown ? <TopButton kitIcon="back" label={common.back} onPress={onBack} /> : null}
        {leading}
        <BarTitle title={title} pageName={pageName} subtitle={subtitle} tag={tag} />
        {right ? <View style={styles.actions}>{right}</View> : null}
      </View>
      {line || preview ? <View style={{ height: 1, backgroundColor: hairline }} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingHorizontal: 14 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
