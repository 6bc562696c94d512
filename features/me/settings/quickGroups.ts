import { useQuery } from '@tanstack/react-query';

import type { NotificationPreference } from '@/contract/preferences';
import { notificationPreferencesQuery } from '@/core/queries/preferences';

/**
 * Kinds of alerts as members think of them, each with its areas of the platform, or single types. Whoever wants no news of
 * posts still hears that they were let into a group, and a creator of each paid question, parcel and booking: these have
 * their own switches.
 */
export const QUICK = [
  { key: 'messages', areas: ['dm', 'comment'] },
  { key: 'posts', areas: ['post', 'community.reel'] },
  { key: 'money', areas: ['order', 'payment', 'fees', 'market'] },
  { key: 'reminders', areas: ['event', 'booking', 'session', 'course'] },
] as const satisfies readonly { key: string; areas: readonly string[] }[];

type Preference = Pick<NotificationPreference, 'type' | 'channels' | 'audience'>;

export type QuickKey = (typeof QUICK)[number]['key'];

export function preferencesOf<P extends Preference>(preferences: readonly P[], key: QuickKey) {
  const areas: readonly string[] = QUICK.find((group) => group.key === key)!.areas;
  return preferences.filter(
    ({ type, audience }) =>
      audience !== 'creator' && (areas.includes(type) || areas.includes(type.split('.')[0]!)),
  );
}

/** Rings on the phone for all that is in it. */
export function isQuickOn(preferences: readonly Preference[], key: QuickKey) {
  const own = preferencesOf(preferences, key);
  return own.length > 0 && own.every(({ channels }) => channels.includes('push'));
}

export const quickKindsOn = (preferences: readonly Preference[]) =>
  QUICK.filter(({ key }) => isQuickOn(preferences, key)).length;

export function useQuickKindsOn() {
  const { data } = useQuery(notificationPreferencesQuery());
  return data && quickKindsOn(data);
}
