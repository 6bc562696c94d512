import { type RefObject, use } from 'react';
import { StyleSheet, type ViewInstance } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { focusOn } from '@/device/window/focusOn';
import { prefersReducedMotion } from '@/kit/motion/reducedMotion';
import { Press } from '@/kit/press/Press';
import { TabScrollContext } from '@/shell/tabPage/TabScroll';

import { DOCK_HEIGHT } from '../dock/dockAfterScroll';
import type { DaySummaryLine } from './DayItem';
import { DaySummary } from './DaySummary';
import { metaLine } from './itemParts';

export interface GlanceProps {
  /** Around `DayRows`. */
  rows: RefObject<ViewInstance | null>;
}

interface LineProps extends GlanceProps {
  line: DaySummaryLine;
  /** Where the day is not known, a press asks again. */
  retry?: () => void;
}

/** The day in one line; a press shows its rows. */
export function GlanceLine({ line, rows, retry }: LineProps) {
  const { yourDay } = useStrings();
  const scroller = use(TabScrollContext);
  const showRows = () => {
    rows.current?.measure((_, y) =>
      scroller?.current?.scrollTo({ y: y - DOCK_HEIGHT, animated: !prefersReducedMotion() }),
    );
    focusOn(rows.current);
  };
  const { left, right, progress, a11y } = retry
    ? { left: yourDay.failed, right: yourDay.tryAgain, progress: null, a11y: null }
    : line;
  return (
    <Press
      feel="wide"
      role="button"
      aria-label={metaLine(yourDay.title, left, right) ?? undefined}
      onPress={retry ?? showRows}
      style={styles.fill}
    >
      <DaySummary
        left={left}
        right={right}
        progress={progress}
        progressLabel={a11y}
        style={[styles.fill, styles.summary]}
      />
    </Press>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  summary: { justifyContent: 'center', marginBottom: 0 },
});
