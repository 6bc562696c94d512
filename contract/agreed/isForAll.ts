import type { Group, GroupAccess } from '../group';

interface Door extends Pick<Group, 'joinMode'> {
  access: Pick<GroupAccess, 'listedOnProfile'>;
}

/** Whether every member of the community finds the group, and can join by themselves. */
export const isForAll = ({ joinMode, access }: Door) =>
  (joinMode === 'open' || joinMode === 'link') && access.listedOnProfile;
