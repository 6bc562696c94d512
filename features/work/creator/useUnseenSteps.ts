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
    const quote = hasSameQuote(now, seen) ? null : now.quote;
    // Where both are new, the price is told first, and the correction with the next press.
    setSeen(quote ? { ...now, events: seen.events } : now);
    const isNew = ({ id }: { id: string }) => !seen.events.some((each) => each.id === id);
    return {
      quote,
      correction: now.events.findLast((event) => event.kind === 'corrected' && isNew(event)),
    };
  }
  return { isLooking, look };
}
