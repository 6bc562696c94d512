import { threadsOf } from '../direct/dmThreads';
import type { StoredCommunity } from '../world/StoredCommunity';

const HOUR_MS = 3_600_000;

/** How long members usually wait for a creator's answer, in whole hours; null while nobody has had one. */
export function replyHoursOf(communities: StoredCommunity[]): number | null {
  const waits: number[] = [];
  for (const { memberId, messages } of communities.flatMap(threadsOf)) {
    let asked: string | null = null;
    for (const { senderAccountId, createdAt } of messages) {
      if (senderAccountId === memberId) asked ??= createdAt;
      else if (asked) {
        waits.push(Date.parse(createdAt) - Date.parse(asked));
        asked = null;
      }
    }
  }
  const middle = waits.toSorted((a, b) => a - b)[Math.floor(waits.length / 2)];
  return middle === undefined ? null : Math.max(1, Math.round(middle / HOUR_MS));
}
