import { useQuery } from '@tanstack/react-query';

import type { NotificationPreference } from '@/contract/preferences';
import { notificationPreferencesQuery } from '@/core/queries/preferences';

/** Kinds of alerts as people think of them, each with its areas of the platform. */
export const QUICK = [
  { key: 'messages', areas: ['dm', 'comment'] },
  { key: 'posts', areas: ['post', 'group', 'community'] },
  { key: 'money', areas: ['order', 'payment', 'sale', 'payout', 'fees', 'market'] },
  { key: 'reminders', areas: ['event', 'booking', 'session', 'course'] },
] as const satisfies readonly { key: string; areas: readonly string[] }[];

type Preference = Pick<NotificationPreference, 'type' | 'channels'>;

/** How many of the groups ring on the phone for all that is in them. */
export const quickKindsOn = (preferences: readonly Preference[]) =>
  QUICK.filter(({ areas }) => {
    const own = preferences.filter(({ type }) => (areas as readonly string[]).includes(type.split('.')[0]!));
    return own.length > 0 && own.every(({ channels }) => channels.includes('push'));
  }).length;

export function useQuickKindsOn() {
  const { data } = useQuery(notificationPreferencesQuery());
  return data && quickKindsOn(data);
}
