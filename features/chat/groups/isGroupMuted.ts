import type { Group } from '@/contract/group';
import { platformTime } from '@/core/clock/platformTime';

/** The group sends this person no alerts. */
export const isGroupMuted = (group?: Pick<Group, 'mutedUntil'>, now = platformTime()) =>
  Boolean(group?.mutedUntil && Date.parse(group.mutedUntil) > now);
