import type { QuietHours } from '@/contract/signIn';

/** A community whose alerts wait at night is not among those that ring at any time. */
export const heldIn = (quiet: QuietHours, communityId: string, held: boolean): QuietHours => ({
  ...quiet,
  off: held ? quiet.off.filter((id) => id !== communityId) : [...new Set([...quiet.off, communityId])],
});

/** Without hours every community rings at any time: the first that is to wait leaves the others as they are. */
export const firstHours = (hours: QuietHours, communityIds: string[]): QuietHours => ({
  ...hours,
  off: communityIds,
});
