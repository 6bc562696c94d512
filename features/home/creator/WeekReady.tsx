import { useQuery } from '@tanstack/react-query';

import type { WeekSummary } from '@/contract/summaries';
import { useDay } from '@/core/clock/useTimely';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { summariesQuery } from '@/core/queries/studio';
import { isQuiet, moodWord } from '@/features/growth/weekWords';
import { Card } from '@/kit/cards/Card';
import { Kicker } from '@/kit/page/Kicker';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { toHref } from '@/shell/toHref';

import { MetaWrap } from './MetaWrap';
import { keepHyphens, shortQuestion } from './weekTitle';

const WEEK_MS = 7 * 86_400_000;

interface WeekReadyProps {
  communityId: string;
  week: WeekSummary;
  /** It stands in a card that has the spacing already. */
  flat?: boolean;
}

export function WeekReady({ communityId, week, flat = false }: WeekReadyProps) {
  const { ai } = useStrings().manageTab.ins;
  const router = useWarmRouter();
  const {
    headline,
    mood,
    mostAsked: [asked],
  } = week.summary;
  const quiet = isQuiet(week);
  const lively = asked ? ai.readyAsked(asked.count, shortQuestion(asked.question)) : headline;
  return (
    <Press
      feel="wide"
      role="button"
      aria-label={ai.readIt}
      onPress={() => router.push(toHref(`/(app)/community/${communityId}/growth/summary?week=${week.id}`))}
      style={{ gap: 4, padding: flat ? 0 : 16 }}
    >
      <Kicker icon="sparkle" text={ai.ready} />
      <Text variant="t17">{keepHyphens(quiet ? ai.quietTitle : lively)}</Text>
      <MetaWrap text={quiet ? ai.readyQuiet : ai.readyBody(moodWord(mood))} />
    </Press>
  );
}

/** The summary of the week that has just ended, if one was written. */
export function LastWeek({ communityId }: { communityId: string }) {
  const now = useDay();
  const week = useQuery(summariesQuery(communityId)).data?.find(
    ({ weekEnd }) => now - Date.parse(weekEnd) < WEEK_MS,
  );
  if (!week) return null;
  return (
    <Card kind="bare" style={{ marginTop: 16 }}>
      <WeekReady communityId={communityId} week={week} />
    </Card>
  );
}
