import type { SupportTicket, TicketStatus } from '@/contract/help';

/** The stages of a request, in order. */
export const TICKET_STEPS = ['open', 'quoted', 'in_progress', 'resolved'] as const;
export type TicketStep = (typeof TICKET_STEPS)[number];

export const isDoneRequest = (status: string) => status === 'resolved' || status === 'closed';

const STEP_OF: Partial<Record<TicketStatus, TicketStep>> = {
  waiting_on_user: 'in_progress',
  closed: 'resolved',
};

/** The stages of this request, and the one that it stands at. Most never have a price. */
export function stepsOf({ status, quotePaise }: Pick<SupportTicket, 'status' | 'quotePaise'>) {
  const steps = TICKET_STEPS.filter((step) => step !== 'quoted' || status === 'quoted' || quotePaise);
  const now = STEP_OF[status] ?? status;
  return {
    steps,
    at: Math.max(
      0,
      steps.findIndex((step) => step === now),
    ),
  };
}

/** What a reply of the person who asked makes of the status. */
export const statusAfterReply = (status: TicketStatus): TicketStatus =>
  status === 'quoted' ? status : 'open';

/** A settled request opens again with a reply, for some days and not for ever. */
export const canWriteBack = (ticket: SupportTicket, now: number) =>
  !isDoneRequest(ticket.status) ||
  (Boolean(ticket.reopensLeft) && new Date(ticket.reopenUntil ?? 0).getTime() > now);

export type RequestLane = 'access' | 'order' | 'appeal';

/** Where the creator finds a request. */
export const requestLane = (category?: string | null): RequestLane =>
  category === 'order' || category === 'appeal' ? category : 'access';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

export type RequestClock = { kind: 'overdue' } | { kind: 'hours' | 'days'; n: number };

/** How long there is until an answer is due; null where none is. */
export function requestClock(respondBy: string | null, now: number): RequestClock | null {
  if (!respondBy) return null;
  const left = new Date(respondBy).getTime() - now;
  if (left <= 0) return { kind: 'overdue' };
  return left < DAY
    ? { kind: 'hours', n: Math.max(1, Math.floor(left / HOUR)) }
    : { kind: 'days', n: Math.floor(left / DAY) };
}

const URGENT_HOURS = 6;

export const isUrgent = (clock: RequestClock | null) =>
  clock?.kind === 'overdue' || (clock?.kind === 'hours' && clock.n < URGENT_HOURS);
