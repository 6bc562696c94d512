import type { Challenge } from '@/contract/challenge';
import { shortDateInIndia } from '@/core/format/inIndia';
import type { Strings } from '@/strings/Strings';

import { lastDay } from './challengeRules';

/** How far a challenge has come. One that was ended early never reached its last day. */
export function progressLine(
  challenge: Challenge,
  { endedLine, length, notStarted, progress }: Strings['growth']['challenge'],
) {
  const { status, today, days, participants, startsAt } = challenge;
  if (today < 1) return status === 'ended' ? length(days) : notStarted(shortDateInIndia(startsAt));
  return today > days
    ? endedLine(days, participants, shortDateInIndia(lastDay(challenge)))
    : progress(today, days, participants);
}
