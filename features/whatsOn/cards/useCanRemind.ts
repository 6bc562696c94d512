import type { WhatsOnCard } from '@/contract/whatsOn';
import { useTimely } from '@/core/clock/useTimely';

/** There is something ahead to be reminded of: a start, or for what runs already its end. */
function canRemind({ live, locked, type, startsAt, closesAt }: WhatsOnCard, now: number) {
  if (live || locked || type === 'talk') return false;
  return closesAt !== null || (startsAt !== null && Date.parse(startsAt) > now);
}

export const useCanRemind = (card: WhatsOnCard | null | undefined) =>
  useTimely((now) => !!card && canRemind(card, now));
