/*
 * Shows one week's summary, or whatever state stands in its place, with a way to the earlier weeks
 * below. useWeek supplies the week and, if there is none, the outcome of the attempt to write it;
 * the page turns these into a single view. The bare numbers are fetched only when a summary is
 * missing. From a finished week the creator can share it as text or go on to post its idea.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { WeekSummary } from '@/contract/summaries';
import { useStrings } from '@/core/locale/useStrings';
import { weekNumbersQuery } from '@/core/queries/studio';
import { AiLimitCard } from '@/features/posts/ai/AiLimitCard';
import { ManagePage } from '@/features/studio/ManagePage';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Kicker } from '@/kit/page/Kicker';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';
import { toHref } from '@/shell/toHref';

import { isQuiet, summaryDates } from '../../weekWords';
import { shareLines } from './shareLines';
import { useWeek } from './useWeek';
import { Failed, Numbers, PlainWeek, Writing } from './WeekStates';

interface WeeklySummaryProps {
  communityId: string;
  /** The id of an earlier week. */
  week?: string;
}

/** A week of a community as its creator reads it. */
export function WeeklySummary({ communityId, week: weekId }: WeeklySummaryProps) {
  const router = useRouter();
  const words = useStrings().manageTab.ins.ai;
  const { read, week, outcome, retry } = useWeek(communityId, weekId);
  // A finished summary carries its own stats, so this query waits until the summaries are read and
  // no week was found. Until it answers, numbers is undefined and the views do without it.
  const numbers = useQuery({ ...weekNumbersQuery(communityId), enabled: read.isSuccess && !week }).data;
  const page = `/community/${communityId}/growth/summary`;
  // The guard covers a press with no week at hand. A rejected share is swallowed on purpose here,
  // so it does not surface as an unhandled rejection.
  const shareIt = () => week && void shareOrCopy({ message: shareLines(week, words) }).catch(() => undefined);
  // The order matters. A week wins over everything, so an older failure or limit is ignored once
  // there is a summary. The outcome counts only after the list was read, because it starts as
  // "writing" and would otherwise claim that while the list is still loading.
  const state = () => {
    if (week) return <Week week={week} onPost={() => router.push(toHref(`${page}/post?week=${week.id}`))} />;
    if (!read.isSuccess) return <ListState query={read} empty={null} />;
    if (outcome.kind === 'limit') return <AiLimitCard {...outcome.limit} communityId={communityId} />;
    if (outcome.kind === 'plain') return <PlainWeek week={numbers} needsPro={outcome.needsPro} />;
    if (outcome.kind === 'failed') return <Failed text={outcome.text} onRetry={retry} week={numbers} />;
    return <Writing week={numbers} />;
  };
  return (
    <ManagePage
      communityId={communityId}
      purpose={words.purpose}
      right={week ? <TopButton kitIcon="shareArrow" label={words.share} onPress={shareIt} /> : null}
    >
      <Stack>
        {state()}
        <Card kind="list">
          <Row chevron title={words.weeksTitle} onPress={() => router.push(toHref(`${page}/weeks`))} />
        </Card>
      </Stack>
    </ManagePage>
  );
}

/**
 * Draws a finished summary. It expects a complete one, unlike the views for a missing week, and
 * leaves the card of questions out when nothing was asked.
 */
function Week({ week, onPost }: { week: WeekSummary; onPost: () => void }) {
  const words = useStrings().manageTab.ins.ai;
  // The questions double as React keys further down, so they need to differ within one week.
  const { headline, mood, mostAsked, tryPosting } = week.summary;
  return (
    <Stack>
      <Card style={styles.card}>
        <Kicker icon="sparkle" text={summaryDates(week)} />
        <Text role="heading" style={typeStyle('heading')}>
          {isQuiet(week) ? words.quietTitle : headline}
        </Text>
        <Line icon="heart" label={words.mood} text={mood} top={4} />
      </Card>
      <Numbers week={week} />
      {mostAsked.length ? (
        <Card style={styles.card}>
          <Kicker icon="help" text={words.mostAsked} />
          {mostAsked.map(({ question, count }) => (
            <Line key={question} icon="chat" label={question} text={words.askedTimes(count)} />
          ))}
        </Card>
      ) : null}
      <Card style={styles.card}>
        <Line icon="pen" label={`${words.tryPosting}:`} text={tryPosting} />
        <Button variant="mini" miniTone="p" title={words.postIt} onPress={onPost} />
      </Card>
    </Stack>
  );
}

interface LineProps {
  icon: KitIconName;
  label: string;
  text: string;
  /**
   * Left out, it gives an undefined margin, which adds no space beyond the gap of the card.
   */
  top?: number;
}

function Line({ icon, label, text, top }: LineProps) {
  const { c } = useTheme();
  return (
    <View style={[styles.line, { marginTop: top }]}>
      <KitIcon name={icon} size="s" color={c.primary} />
      <Text style={styles.words}>
        <Text weight="bold">{label}</Text> {text}
      </Text>
    </View>
  );
}

/**
 * The flex and the zero minWidth on the words let a long line wrap beside its icon.
 */
const styles = StyleSheet.create({
  card: { gap: 10 },
  line: { flexDirection: 'row', gap: 10 },
  words: { flex: 1, minWidth: 0 },
});
