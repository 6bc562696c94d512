import { type RefObject, use } from 'react';
import { StyleSheet, type ViewInstance } from 'react-native';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { rupees } from '@/core/format/rupees';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { prefersReducedMotion } from '@/kit/motion/reducedMotion';
import { Press } from '@/kit/press/Press';
import { TabScrollContext } from '@/shell/tabPage/TabScroll';

import { ComingUpStrip } from '../comingUp/ComingUpStrip';
import { DOCK_HEIGHT } from '../dock/dockAfterScroll';
import { CreatorYourDay } from './CreatorYourDay';
import type { DaySummaryLine } from './DayItem';
import { creatorSummary, memberSummary } from './dayLists';
import { DaySummary } from './DaySummary';
import { metaLine } from './itemParts';
import { MemberYourDay } from './MemberYourDay';
import { useCreatorDay } from './useCreatorDay';
import { useMemberDay } from './useMemberDay';

// The day on home: one line above the communities, and its rows below them, where they push nothing away.

interface GlanceProps {
  /** Around `DayRows`. */
  rows: RefObject<ViewInstance | null>;
}

interface LineProps extends GlanceProps {
  line: DaySummaryLine;
  /** Where the day is not known, a press asks again. */
  retry?: () => void;
}

function GlanceLine({ line, rows, retry }: LineProps) {
  const { yourDay } = useStrings();
  const scroller = use(TabScrollContext);
  const showRows = () =>
    rows.current?.measure((_, y) =>
      scroller?.current?.scrollTo({ y: y - DOCK_HEIGHT, animated: !prefersReducedMotion() }),
    );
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

function CreatorGlance({ rows }: GlanceProps) {
  const { yourDay } = useStrings();
  const hindi = useLocale() === 'hi';
  const { todo, calendar, waitingPaise, now, loading, failure } = useCreatorDay();
  if (loading) return null;
  const line = creatorSummary(
    [...todo, ...calendar],
    waitingPaise ? rupees(waitingPaise) : null,
    now,
    yourDay,
    hindi,
  );
  return <GlanceLine line={line} rows={rows} retry={failure?.retry} />;
}

function MemberGlance({ rows }: GlanceProps) {
  const { yourDay } = useStrings();
  const hindi = useLocale() === 'hi';
  const { planned, comingUp, now, loading, failure } = useMemberDay();
  if (loading) return null;
  const line = memberSummary(planned, now, yourDay, hindi, comingUp);
  return <GlanceLine line={line} rows={rows} retry={failure?.retry} />;
}

const useIsCreator = () => useMyCommunities().all.some(({ role }) => role === 'creator');

export const DayGlance = (props: GlanceProps) =>
  useIsCreator() ? <CreatorGlance {...props} /> : <MemberGlance {...props} />;

// Each waits for the whole day: rows that came later would push the strip down.

const CreatorRows = () =>
  useCreatorDay().loading ? null : (
    <>
      <CreatorYourDay />
      <ComingUpStrip />
    </>
  );

const MemberRows = () =>
  useMemberDay().loading ? null : (
    <>
      <MemberYourDay />
      <ComingUpStrip />
    </>
  );

export const DayRows = () => (useIsCreator() ? <CreatorRows /> : <MemberRows />);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  summary: { justifyContent: 'center', marginBottom: 0 },
});
