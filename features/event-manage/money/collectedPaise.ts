import type { EventAttendee } from '@/contract/event';

export const collectedPaise = (attendees: readonly EventAttendee[]) =>
  attendees.reduce((sum, { paidPaise }) => sum + paidPaise, 0);
