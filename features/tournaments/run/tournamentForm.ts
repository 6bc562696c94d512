/*
 * Turns a stored tournament into texts that fields can hold, and such texts back into the body
 * that is stored. A form starts from the empty texts or from a record; when its start changes, the
 * times planned around it shift by the same span. The check names the first problem it meets. The
 * body may be built only once the check finds none, because it takes the start and the numbers as
 * readable without looking again.
 */
import type { Tournament, TournamentFormat, TournamentStatus, TournamentText } from '@/contract/tournaments';
import { platformTime } from '@/core/clock/platformTime';
import { parseLocalDateTime } from '@/core/format/parseLocalDateTime';
import { typedNumber } from '@/core/format/typedNumber';
import { localField } from '@/kit/dates/localField';

import { matchesProblem, parseMaps } from '../matches';

/**
 * Numbers and times stay as typed, so a half-written value survives until it is checked. An empty
 * text means not set.
 */
export interface FormText {
  title: string;
  game: string;
  format: TournamentFormat;
  squadSize: string;
  maxSquads: string;
  startsAt: string;
  joinBy: string;
  revealAt: string;
  registrationClosesAt: string;
  resultsAt: string;
  perspective: string;
  prize: string;
  sponsor: string;
  rules: string;
  details: string;
  matches: string;
  maps: string;
  groupId: string;
}

/**
 * The size of 4 goes with the format 'squad', as in SIZES; change the two together.
 */
export const emptyTournament: FormText = {
  title: '',
  game: '',
  format: 'squad',
  squadSize: '4',
  maxSquads: '16',
  startsAt: '',
  joinBy: '',
  revealAt: '',
  registrationClosesAt: '',
  resultsAt: '',
  perspective: '',
  prize: '',
  sponsor: '',
  rules: '',
  details: '',
  matches: '3',
  maps: '',
  groupId: '',
};

/**
 * Of several prizes only the first gets a field, so tournamentBody needs the old record to keep
 * the rest.
 */
export const textOfTournament = (t: Tournament): FormText => ({
  title: t.title,
  game: t.game,
  format: t.format,
  squadSize: String(t.squadSize),
  maxSquads: String(t.maxSquads),
  startsAt: localField(t.startsAt),
  joinBy: localField(t.joinBy),
  revealAt: localField(t.revealAt),
  registrationClosesAt: localField(t.registrationClosesAt),
  resultsAt: localField(t.resultsAt),
  perspective: t.perspective ?? '',
  prize: t.prizes[0]?.prize ?? '',
  sponsor: t.sponsor ?? '',
  rules: t.rules ?? '',
  details: t.details ?? '',
  matches: String(t.matchCount),
  maps: t.maps.join(', '),
  groupId: t.groupId ?? '',
});

/** What is planned around the start moves with it. A time that would have passed by then is left open. */
export function movedStart(text: FormText, startsAt: string): Partial<FormText> {
  // An empty or unreadable field becomes NaN here instead of throwing.
  const [from, to] = [text.startsAt, startsAt].map((field) => Date.parse(parseLocalDateTime(field) ?? ''));
  const by = to! - from!;
  // Catches both 0 and NaN: with the same start, or with no readable one before or after, there is
  // no span to move by, and the other fields stay as they are.
  if (!by) return { startsAt };
  // With the start moved from 18:00 to 20:00, a join time of 17:30 becomes 19:30, or empty if
  // 19:30 is past. An empty field gives NaN, fails the comparison and stays empty; toISOString
  // would throw on it.
  const moved = (field: string) => {
    const time = Date.parse(parseLocalDateTime(field) ?? '') + by;
    return time > platformTime() ? localField(new Date(time).toISOString()) : '';
  };
  return {
    startsAt,
    joinBy: moved(text.joinBy),
    revealAt: moved(text.revealAt),
    registrationClosesAt: moved(text.registrationClosesAt),
    resultsAt: moved(text.resultsAt),
  };
}

/**
 * '16' gives 16, while '0', '2.5' and an empty field give null.
 */
const whole = (typed: string) => {
  const number = typedNumber(typed);
  return number !== '' && Number.isInteger(number) && number > 0 ? number : null;
};

/** Nobody registers any more for one that is played already. */
export const openedStatus = ({ status }: Tournament): TournamentStatus =>
  status === 'live' || status === 'completed' ? status : 'open';

export type TournamentProblem = 'title' | 'game' | 'start' | 'past' | 'squads' | 'matches' | 'maps';

/** One that has begun may still be given the time at which it did. */
const hasBegun = ({ status, startsAt }: Tournament) =>
  status === 'live' || status === 'completed' || Date.parse(startsAt) <= platformTime();

/**
 * The order of the checks decides which problem is told when there are several.
 */
export function tournamentProblem(text: FormText, before?: Tournament): TournamentProblem | null {
  if (!text.title.trim()) return 'title';
  if (!text.game.trim()) return 'game';
  const startsAt = parseLocalDateTime(text.startsAt);
  if (!startsAt) return 'start';
  if (!(before && hasBegun(before)) && Date.parse(startsAt) <= platformTime()) return 'past';
  // An unreadable number of squads counts as 0 and so falls under the minimum of two.
  if ((whole(text.maxSquads) ?? 0) < 2 || whole(text.squadSize) === null) return 'squads';
  return matchesProblem(whole(text.matches) ?? 0, parseMaps(text.maps));
}

/**
 * Texts, since squadSize is a field of the form.
 */
export const SIZES: Record<TournamentFormat, string> = { solo: '1', duo: '2', squad: '4' };

/**
 * Only for a form without a problem. The form shows the first prize alone: the others stay, unless its field was
 * emptied.
 */
export const tournamentBody = (text: FormText, firstPlace: string, before?: Tournament): TournamentText => ({
  title: text.title.trim(),
  game: text.game.trim(),
  maxSquads: whole(text.maxSquads)!,
  startsAt: parseLocalDateTime(text.startsAt)!,
  prizes: text.prize.trim()
    ? [
        { place: before?.prizes[0]?.place ?? firstPlace, prize: text.prize.trim() },
        ...(before?.prizes.slice(1) ?? []),
      ]
    : [],
  sponsor: text.sponsor.trim() || null,
  rules: text.rules.trim() || null,
  details: text.details.trim() || null,
  perspective: text.perspective.trim() || null,
  revealAt: parseLocalDateTime(text.revealAt),
  joinBy: parseLocalDateTime(text.joinBy),
  registrationClosesAt: parseLocalDateTime(text.registrationClosesAt),
  resultsAt: parseLocalDateTime(text.resultsAt),
  maps: parseMaps(text.maps),
  matchCount: whole(text.matches)!,
  groupId: text.groupId || null,
});
