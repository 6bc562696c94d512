import type { NotificationPreference } from '@/contract/preferences';

/** By what they tell of, in the order of the list. */
export const areasOf = (preferences: readonly NotificationPreference[]) => [
  ...Map.groupBy(preferences, ({ type }) => type.split('.')[0]!),
];

export const withChannel = (channels: readonly string[], channel: string, on: boolean) =>
  on ? [...new Set([...channels, channel])] : channels.filter((each) => each !== channel);
