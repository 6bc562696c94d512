import type { Group } from '@/contract/group';

/** The group sends this person no alerts. */
export const isGroupMuted = (group?: Pick<Group, 'mutedUntil'>) =>
  Boolean(group?.mutedUntil && Date.parse(group.mutedUntil) > Date.now());
