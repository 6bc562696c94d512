/** What waits for the team, lane by lane, and the rules that hold it. */
export type DeskLane = 'queue' | 'appeals' | 'reports' | 'requests' | 'help' | 'rules' | 'phrases';

const LANES: Record<string, DeskLane> = {
  access: 'requests',
  requests: 'requests',
  orders: 'help',
  help: 'help',
  queue: 'queue',
  appeals: 'appeals',
  reports: 'reports',
  rules: 'rules',
  phrases: 'phrases',
};

/** The lane that an address asks for. */
export const tabFromParam = (param: string | null | undefined): DeskLane | null =>
  param && Object.hasOwn(LANES, param) ? LANES[param]! : null;

type Of<T> = Record<'held' | 'appeals' | 'reports' | 'requests', T>;

const CHIPS = { queue: 'held', appeals: 'appeals', reports: 'reports', requests: 'requests' } as const;
export type ChipLane = keyof typeof CHIPS;

/** The lanes that have a chip, each with how many wait there. */
export const moderationLanes = (
  names: Of<string>,
  counts: Partial<Of<number>>,
  off: { reports?: boolean; requests?: boolean } = {},
) =>
  (Object.keys(CHIPS) as ChipLane[])
    .filter((key) => !(key in off && off[key as keyof typeof off]))
    .map((key) => {
      const count = counts[CHIPS[key]];
      return { key, label: count ? `${names[CHIPS[key]]} ${count}` : names[CHIPS[key]] };
    });
