import type { Group } from '@/contract/group';

/** The group sends this person no alerts. */
export const isGroupMuted = (group?: Pick<Group, 'mutedUntil'>, now = Date.now()) =>
  Boolean(group?.mutedUntil && Date.parse(group.mutedUntil) > now);
