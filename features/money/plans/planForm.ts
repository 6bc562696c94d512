import type { Group, GroupChange } from '@/contract/group';

/** How many things a plan's form lists. The group's own settings take more. */
const MOST = 3;

const typedLines = (text: string) =>
  text
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean);

export const hasTooMany = (text: string) => typedLines(text).length > MOST;

/** What was typed; what was left alone is not here. */
export interface PlanEdits {
  name?: string;
  inside?: string;
}

/** What nobody touched goes out as it is stored, however long it is. */
export const planBody = ({ name, inside }: PlanEdits, now: Pick<Group, 'name' | 'settings'>) =>
  ({
    name: (name ?? now.name).trim(),
    settings: {
      inside: inside === undefined ? (now.settings.inside ?? []) : typedLines(inside).slice(0, MOST),
    },
  }) satisfies GroupChange;
