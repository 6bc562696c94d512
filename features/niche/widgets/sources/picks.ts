// Which record of a list fills a card.
import type { AlertKind, AlertPost } from '@/contract/alertPosts';
import type { Challenge } from '@/contract/challenge';
import type { Course } from '@/contract/courses';
import type { Event, EventKind } from '@/contract/event';
import type { Tournament } from '@/contract/tournaments';
import { byText } from '@/core/format/byText';
import { dueFirst } from '@/features/challenges/challengeRules';
import { learningFirst } from '@/features/courses/shelf/learningFirst';
import { nextToPlay } from '@/features/tournaments/tournamentRules';

import { NEWS_MS } from './pickPost';

const earliest = <Timed extends { startsAt: string }>(list: readonly Timed[]) =>
  list.toSorted((a, b) => byText(a.startsAt, b.startsAt)).at(0);

export const nextEvent = (events: readonly Event[], kinds: readonly EventKind[] | undefined, now: number) =>
  earliest(
    events.filter(
      ({ archived, status, kind, startsAt }) =>
        !archived && status === 'published' && Date.parse(startsAt) > now && (!kinds || kinds.includes(kind)),
    ),
  );

export const nextTournament = (tournaments: readonly Tournament[], now: number) =>
  nextToPlay(
    tournaments.filter(
      ({ status, startsAt }) =>
        status === 'live' || ((status === 'open' || status === 'closed') && Date.parse(startsAt) > now),
    ),
    now,
  );

/** An answer saved days ago may hold one that has ended since. */
export function runningChallenge(challenges: readonly Challenge[], now: number) {
  const running = challenges.filter(
    ({ status, today, days, endsAt }) =>
      status === 'published' && today >= 1 && today <= days && Date.parse(endsAt) > now,
  );
  return dueFirst(running).at(0);
}

/** Of several the one that the reader went on with last. */
export const courseInProgress = (courses: readonly Course[]) =>
  learningFirst(courses).find(
    ({ status, access, progressPercent }) =>
      status === 'published' && access.level !== 'none' && progressPercent > 0 && progressPercent < 100,
  );

/** Those of a kind that still hold, in the list's order. */
export const standingAlerts = (alerts: readonly AlertPost[], kind: AlertKind | undefined, now: number) =>
  alerts.filter(
    (alert) =>
      alert.kind === kind &&
      alert.state === 'open' &&
      (!alert.expiresAt || Date.parse(alert.expiresAt) > now) &&
      (kind !== 'market_note' || Date.parse(alert.publishedAt) > now - NEWS_MS),
  );
