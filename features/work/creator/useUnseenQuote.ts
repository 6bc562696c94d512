import { useState } from 'react';

import type { RequestPageProps } from '../request/RequestPageProps';

/** Looks for a price that a colleague has sent since the form was opened. Each is told of once. */
export function useUnseenQuote({ request, step }: Pick<RequestPageProps, 'request' | 'step'>) {
  const [seenId, setSeenId] = useState(request.quote?.id);
  const [isLooking, setLooking] = useState(false);

  async function look() {
    setLooking(true);
    const newest = (await step.read.refetch()).data?.quote;
    setLooking(false);
    if (!newest || newest.id === seenId) return null;
    setSeenId(newest.id);
    return newest;
  }
  return { isLooking, look };
}
