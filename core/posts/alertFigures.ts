import type { AlertOutcome } from '@/contract/alertPosts';
import type { Strings } from '@/strings/Strings';

/** A price or an index, in lakhs and crores. */
export const level = (value: number) => value.toLocaleString('en-IN', { maximumFractionDigits: 2 });

export const outcomeText = (words: Strings['alertPosts'], { result, exitPrice }: AlertOutcome) =>
  result === 'exited'
    ? words.exitedAt(exitPrice === undefined ? '—' : level(exitPrice))
    : words.outcomes[result];
