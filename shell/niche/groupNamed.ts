import type { Group } from '@/contract/group';

const NAMES = { stream: /stream|स्ट्रीम/i, word: /word|शब्द/i, quiz: /problem|quiz|आज का सवाल|क्विज़/i };

/** Where a niche's own kind of post goes: the group that is named after it, else the first channel. */
export function groupNamed(groups: readonly Group[], kind: keyof typeof NAMES) {
  const open = groups.filter((group) => !group.archivedAt);
  return (
    open.find(({ name }) => NAMES[kind].test(name)) ?? open.find(({ type }) => type === 'broadcast') ?? null
  );
}
