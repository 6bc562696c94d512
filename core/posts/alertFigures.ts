import type { AlertOutcome, AlertPost } from '@/contract/alertPosts';
import { platformTime } from '@/core/clock/platformTime';
import type { Strings } from '@/strings/Strings';

/** A price or an index, in lakhs and crores. */
export const level = (value: number) => value.toLocaleString('en-IN', { maximumFractionDigits: 2 });

export const outcomeText = (words: Strings['alertPosts'], { result, exitPrice }: AlertOutcome) =>
  result === 'exited'
    ? words.exitedAt(exitPrice === undefined ? '—' : level(exitPrice))
    : words.outcomes[result];

/** Stands behind an alert's name: without its end, what is over would pass for something to act on. */
export function endText(
  words: Strings['alertPosts'],
  { state, expiresAt, outcome }: Pick<AlertPost, 'state' | 'expiresAt' | 'outcome'>,
  now = platformTime(),
) {
  if (outcome) return outcomeText(words, outcome);
  return (state === 'closed' || Date.parse(expiresAt ?? '') <= now) && words.closed;
}
