/*
 * Lets a recording show for a published or completed event that has a link or has already started.
 */
import type { Event } from '@/contract/event';
import { platformTime } from '@/core/clock/platformTime';

export const recordingOpen = (
  { status, startsAt, recordingUrl }: Pick<Event, 'status' | 'startsAt' | 'recordingUrl'>,
  now = platformTime(),
) =>
  (status === 'published' || status === 'completed') &&
  (Boolean(recordingUrl) || Date.parse(startsAt) <= now);
