import { useState } from 'react';

import type { WorkRequest } from '@/contract/workRequests';

import type { RequestPageProps } from '../request/RequestPageProps';

const hasSameQuote = (one: WorkRequest, other: WorkRequest) => one.quote?.id === other.quote?.id;

/** Looks for a colleague's price, or a correction of the member's, since the form was opened. Each is told of once. */
export function useUnseenSteps({ request, step }: Pick<RequestPageProps, 'request' | 'step'>) {
  const [seen, setSeen] = useState(request);
  const [isLooking, setLooking] = useState(false);

  async function look() {
    setLooking(true);
    const { data: now = seen } = await step.read.refetch();
    setLooking(false);
    setSeen(now);
    const isNew = ({ id }: { id: string }) => !seen.events.some((each) => each.id === id);
    return {
      quote: hasSameQuote(now, seen) ? null : now.quote,
      correction: now.events.findLast((event) => event.kind === 'corrected' && isNew(event)),
    };
  }
  return { isLooking, look };
}
