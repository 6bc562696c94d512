import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

const PAUSE_MS = 500;

/** What the page behind a link tells, once the typing has paused. */
export function usePickPreview(communityId: string, text: string) {
  const typed = text.trim();
  const [url, setUrl] = useState(typed);
  useEffect(() => {
    const timer = setTimeout(() => setUrl(typed), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [typed]);
  return useQuery({
    // Outside the market's keys: a refresh of the market reads no page again.
    queryKey: ['market', communityId, 'pick-preview', url],
    queryFn: () =>
      answerOf(
        api.POST('/v1/communities/{communityId}/market/manage/picks/preview', {
          params: { path: { communityId } },
          body: { url },
        }),
      ),
    enabled: url === typed && /^https?:\/\/\S+\.\S/.test(url),
    staleTime: 600_000,
    retry: false,
  });
}
