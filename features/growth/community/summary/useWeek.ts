/*
 * Finds the week to show and has the latest one written if it is missing. The stored list is read
 * first and refetched at each mount; only a fresh answer without a fitting week starts the
 * request. A written summary is added to the cached list, from which the next render picks it up,
 * while an error becomes an outcome for the page.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';

import type { WeekSummary } from '@/contract/summaries';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { ApiError } from '@/core/api/ApiError';
import { useErrorText } from '@/core/api/useErrorText';
import { appendItem } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { momentNow, platformTime } from '@/core/clock/platformTime';
import { useStrings } from '@/core/locale/useStrings';
import { summariesQuery } from '@/core/queries/studio';

const WEEK_MS = 7 * 86_400_000;

export interface AiLimit {
  used: number;
  allowance: number;
  resetsAt: string;
}

type Outcome =
  | { kind: 'writing' }
  | { kind: 'limit'; limit: AiLimit }
  | { kind: 'plain'; needsPro: boolean }
  | { kind: 'failed'; text: string };

export function limitOf({ used, allowance, resetsAt }: ApiError['detail']): AiLimit {
  return {
    used: Number(used) || 0,
    allowance: Number(allowance) || 0,
    resetsAt: typeof resetsAt === 'string' ? resetsAt : '',
  };
}

/** The week that was asked for, or the last one: that is written now when nobody has yet. */
export function useWeek(communityId: string, weekId?: string) {
  const client = useQueryClient();
  const explain = useErrorText();
  const { offline } = useStrings().common;
  const query = summariesQuery(communityId);
  const read = useQuery({ ...query, refetchOnMount: 'always' });
  // Fixed at opening, so that a page left open does not see its week grow too old and ask for
  // another.
  const [opened] = useState(() => platformTime());
  const [outcome, setOutcome] = useState<Outcome>({ kind: 'writing' });
  // A week that ended 3 days before opening fits; one that ended 7 or more days before does not.
  const latest = read.data?.find(({ weekEnd }) => opened - Date.parse(weekEnd) < WEEK_MS);
  // An id that is not in the list falls back to the latest week.
  const week = (weekId && read.data?.find(({ id }) => id === weekId)) || latest;

  const { mutate } = useOptimisticMutation({
    mutationFn: () =>
      answerOf(
        api.POST('/v1/communities/{communityId}/summaries/generate', {
          params: { path: { communityId } },
          body: { weekStart: momentNow() },
        }),
      ),
    keys: [],
    // Runs before the request, so a retry swaps the failure for the writing view at once.
    apply: () => setOutcome({ kind: 'writing' }),
    onSuccess: (written: WeekSummary) => appendItem(client, query.queryKey, written),
    onError(error: Error) {
      // An error that is no ApiError gets an empty code, matches no case and ends up as "failed"
      // with the offline text.
      const code = error instanceof ApiError ? error.code : '';
      if (error instanceof ApiError && code === 'ai.limit_reached')
        setOutcome({ kind: 'limit', limit: limitOf(error.detail) });
      else if (['summary.unavailable', 'ai.paused', 'plan.pro_required'].includes(code))
        setOutcome({ kind: 'plain', needsPro: code === 'plan.pro_required' });
      else setOutcome({ kind: 'failed', text: error instanceof ApiError ? explain(error) : offline });
    },
  });

  // Once for each opening: every call costs allowance. An old stored answer may lack what is written already.
  const asked = useRef(false);
  // All four are needed: cached data alone, or a refetch still running, does not prove that the
  // week is missing.
  const isMissing = read.isFetchedAfterMount && read.isSuccess && !read.isFetching && !week;
  useEffect(() => {
    if (!isMissing || asked.current) return;
    asked.current = true;
    mutate();
  }, [isMissing, mutate]);

  return { read, week, outcome, retry: () => mutate() };
}
