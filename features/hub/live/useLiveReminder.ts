import type { LiveSession } from '@/contract/live';
import { useReminderList } from '@/features/events/reminders';

/** Null for those who run the session, and once it has begun. */
export function useLiveReminder({ id, status, viewer }: LiveSession) {
  const remindable = status === 'scheduled' && !viewer.host && !viewer.staff;
  const { isOn, flip } = useReminderList(remindable);
  return remindable ? { on: isOn('live', id), toggle: () => flip('live', id) } : null;
}
