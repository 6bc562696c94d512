import type { LiveSession } from '@/contract/live';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { liveFormHref } from '@/features/events/liveForm';
import { useLiveSessions } from '@/features/live/liveReads';
import { upcomingLive } from '@/features/live/upcomingLive';
import { useNow } from '@/kit/useNow';
import type { Strings } from '@/strings/Strings';

import { openSection } from '../openSection';

function tileOf(sessions: LiveSession[] | undefined, { hubLive }: Pick<Strings, 'hubLive'>, now: number) {
  const coming = upcomingLive(sessions, now);
  const [next] = coming;
  const count = coming.length;
  if (!next) return { count, line: hubLive.tileEmpty };
  if (next.status === 'live') return { count, line: hubLive.tileLive(next.title) };
  return {
    count,
    line: next.scheduledAt ? hubLive.tileNext(shortDateTime(next.scheduledAt)) : hubLive.tileCount(count),
  };
}

export function useHubLiveTile(communityId: string, creator: boolean) {
  const router = useWarmRouter();
  const { data } = useLiveSessions(communityId);
  const { count, line } = tileOf(data, useStrings(), useNow(300_000));
  const ready = data !== undefined;
  return {
    ready,
    count,
    line,
    show: ready && (creator || count > 0),
    open: () =>
      creator && count === 0 ? router.push(liveFormHref(communityId)) : openSection(communityId, 'live'),
  };
}
