import type { Group, GroupAccess } from '../group';

interface Door extends Pick<Group, 'joinMode'> {
  access: Pick<GroupAccess, 'listedOnProfile'>;
}

/** Whether every member of the community can join by themselves. A group that is listed needs no link. */
export const isForAll = ({ joinMode, access }: Door) =>
  joinMode === 'open' || (joinMode === 'link' && access.listedOnProfile);
