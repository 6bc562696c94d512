/*
 * Draws the views that stand in for a weekly summary when there is none to read: being written,
 * failed, or left plain. They hold no state and fetch nothing; the page picks one and passes in
 * the week's numbers. Those numbers load separately and may be absent, so each view also works
 * without them. The row of figures is shared with the page that shows a finished summary.
 */
import { StyleSheet, View } from 'react-native';

import type { WeekNumbers } from '@/contract/summaries';
import { rupeesShort } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { AiProEmpty } from '@/features/posts/ai/AiProEmpty';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { TodayCard } from '@/kit/creatorTools/TodayCard';
import { Kicker } from '@/kit/page/Kicker';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { StepLine } from '@/kit/rows/StepLine';
import { EmptyState } from '@/kit/states/EmptyState';
import { Line as Bar, SkeletonCard } from '@/kit/states/Skeleton';

import { summaryDates } from '../../weekWords';

/**
 * Joins get a plus sign whatever their number, so 5 reads "+5" and 0 reads "+0". Sales are in
 * paise and must go through rupeesShort before they are shown.
 */
export function Numbers({ week: { stats } }: { week: WeekNumbers }) {
  const words = useStrings().manageTab.ins.ai;
  return (
    <TodayCard
      stats={[
        { value: `+${stats.joins}`, label: words.statJoined },
        { value: String(stats.posts), label: words.statPosts },
        { value: rupeesShort(stats.salesPaise), label: words.statSales },
      ]}
    />
  );
}

/**
 * Adds the dates above the figures, for the views that have no summary card to name the week.
 */
const LabelledNumbers = ({ week }: { week: WeekNumbers }) => (
  <View>
    <SectionLabel text={useStrings().manageTab.ins.ai.numbers(summaryDates(week))} />
    <Numbers week={week} />
  </View>
);

/** The summary is being written. */
export function Writing({ week }: { week?: WeekNumbers }) {
  const words = useStrings().manageTab.ins.ai;
  // Undefined until the numbers arrive. The first step then has no detail line and the second
  // counts 0; with 12 posts and 30 comments it counts 42.
  const stats = week?.stats;
  // The step states are fixed and do not follow the server's progress: counting is shown as done
  // and reading as under way for as long as this view is up. The skeleton cards below hold the
  // place of the text to come.
  return (
    <Stack>
      <Card style={styles.card}>
        <Kicker icon="sparkle" text={words.writing} />
        <StepLine
          flushEnd
          steps={[
            {
              state: 'done',
              title: words.counted,
              meta: stats && words.countedLine(stats.joins, stats.posts, stats.orders),
            },
            {
              state: 'now',
              title: words.reading(stats ? stats.posts + stats.comments : 0),
              meta: words.readingMeta,
            },
            { state: 'next', title: words.writingYours, meta: words.writingMeta },
          ]}
        />
      </Card>
      <SkeletonCard style={styles.bars}>
        <Bar width="40%" height={12} />
        <Bar width="100%" height={12} top={10} />
        <Bar width="60%" height={12} top={10} />
      </SkeletonCard>
      <SkeletonCard style={styles.bars}>
        <Bar width="30%" height={12} />
        <Bar width="100%" height={12} top={10} />
        <Bar width="100%" height={12} top={10} />
        <Bar width="55%" height={12} top={10} />
      </SkeletonCard>
    </Stack>
  );
}

interface FailedProps {
  /**
   * An empty text leaves the red note out; the general failure title and body are shown
   * regardless.
   */
  text: string;
  onRetry: () => void;
  week?: WeekNumbers;
}

export function Failed({ text, onRetry, week }: FailedProps) {
  const words = useStrings().manageTab.ins.ai;
  return (
    <Stack>
      <EmptyState
        tone="danger"
        kitIcon="alert"
        title={words.failTitle}
        body={words.failBody}
        action={words.tryAgain}
        actionIcon="refresh-cw"
        onAction={onRetry}
      />
      {text ? <Note tone="red" text={text} /> : null}
      {week ? <LabelledNumbers week={week} /> : null}
    </Stack>
  );
}

/** The week without AI's words: it rests, has nothing to say, or is not part of the plan. */
export function PlainWeek({ week, needsPro }: { week?: WeekNumbers; needsPro: boolean }) {
  const words = useStrings().manageTab.ins.ai;
  // The numbers come first because they are useful with or without a plan; needsPro only decides
  // whether an offer or a neutral note follows them.
  return (
    <Stack>
      {week ? <LabelledNumbers week={week} /> : null}
      {needsPro ? (
        <AiProEmpty title={words.proTitle} body={words.proBody} />
      ) : (
        <Note kitIcon="info" tone="meta" title={words.plainTitle} text={words.plainBody} />
      )}
    </Stack>
  );
}

const styles = StyleSheet.create({ card: { gap: 16 }, bars: { padding: 16 } });
