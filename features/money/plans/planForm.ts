import type { Group, GroupChange } from '@/contract/group';
import { onTopOf } from '@/core/writes/onTopOf';

/** How many things a plan's form lists. The group's own settings take more. */
const MOST = 3;

const typedLines = (text: string) =>
  text
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean);

/** Said before it is saved: one more would be lost without a word. */
export const hasTooMany = (text: string) => typedLines(text).length > MOST;

/** What was typed; what was left alone is not here. */
export interface PlanEdits {
  name?: string;
  inside?: string;
  /** The lines that the form began with. */
  opened?: string[];
}

/** What nobody touched goes out as it is stored, however long it is. Lines that a colleague has added stay. */
export function planBody({ name, inside: text, opened }: PlanEdits, now: Pick<Group, 'name' | 'settings'>) {
  const stored = { inside: now.settings.inside ?? [] };
  const typed = text === undefined ? null : { inside: typedLines(text).slice(0, MOST) };
  return {
    name: (name ?? now.name).trim(),
    settings: typed ? onTopOf(stored, { opened: { inside: opened ?? stored.inside }, typed }) : stored,
  } satisfies GroupChange;
}
