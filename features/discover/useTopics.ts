import { useEffect } from 'react';

import { useInterests } from '@/core/session/useInterests';

/** The topics that the person picked when they were new. */
export function useTopics() {
  useEffect(() => void useInterests.getState().load(), []);
  return useInterests(({ picked }) => picked);
}
