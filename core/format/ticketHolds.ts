import type { OwnTicket } from '@/contract/event';

/** A seat, or a place in the line for one, that nobody has given up or paid back. */
export const ticketHolds = ({ status }: Pick<OwnTicket, 'status'>) =>
  status !== 'cancelled' && status !== 'refunded';
