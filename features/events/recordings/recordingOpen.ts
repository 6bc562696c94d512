import type { Event } from '@/contract/event';

export const recordingOpen = (
  { status, startsAt, recordingUrl }: Pick<Event, 'status' | 'startsAt' | 'recordingUrl'>,
  now = Date.now(),
) =>
  (status === 'published' || status === 'completed') &&
  (Boolean(recordingUrl) || Date.parse(startsAt) <= now);
