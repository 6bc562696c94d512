import type { Event } from '@/contract/event';
import { lazyPart } from '@/core/boot/lazyPart';

const HOUR_MS = 3_600_000;

const AskForm = lazyPart(async () => (await import('./AskForm')).AskForm);

/** Where the hosts wish it, who holds a ticket sends them questions before the event. */
export function AskAhead({ event, now }: { event: Event; now: number }) {
  const hours = event.questionsCloseHours ?? null;
  const isOpen = hours !== null && now < Date.parse(event.startsAt) - hours * HOUR_MS;
  return isOpen && event.myTicket?.status === 'confirmed' ? <AskForm event={event} /> : null;
}
