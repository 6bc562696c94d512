import { indiaDate } from '@/contract/agreed/indiaDates';
import { ROOM_LEAD_MS } from '@/contract/agreed/waits';
import type { Tournament } from '@/contract/tournaments';
import { byText } from '@/core/format/byText';

export type MemberPageState = 'register' | 'closed' | 'squad' | 'room' | 'out' | 'results' | 'cancelled';

export const roomOpensAt = (t: Pick<Tournament, 'revealAt' | 'joinBy' | 'startsAt'>) =>
  t.revealAt ?? t.joinBy ?? new Date(Date.parse(t.startsAt) - ROOM_LEAD_MS).toISOString();

type Standing = Pick<
  Tournament,
  'status' | 'mySquad' | 'roomReady' | 'spotsLeft' | 'startsAt' | 'revealAt' | 'joinBy'
>;

export function memberPage(t: Standing, now: number): MemberPageState {
  if (t.status === 'cancelled') return 'cancelled';
  if (t.status === 'completed') return 'results';
  if (t.mySquad?.status === 'disqualified') return 'out';
  if (t.mySquad) return t.roomReady && Date.parse(roomOpensAt(t)) <= now ? 'room' : 'squad';
  return t.status === 'open' && Date.parse(t.startsAt) > now && t.spotsLeft > 0 ? 'register' : 'closed';
}

/** Whether players can still join a squad that is in, also once all places for squads are taken. */
export const takesPlayers = (t: Pick<Tournament, 'status' | 'startsAt'>, now: number) =>
  t.status === 'open' && Date.parse(t.startsAt) > now;

/** Whether squads can still enter; full or not. */
export const isRegistrationOpen = (
  t: Pick<Tournament, 'status' | 'startsAt' | 'registrationClosesAt'>,
  now: number,
) => takesPlayers(t, now) && !(t.registrationClosesAt && Date.parse(t.registrationClosesAt) <= now);

/** Whoever registered alone can still join friends instead. */
export const mayChangeSquad = (t: Tournament, now: number) =>
  t.format !== 'solo' &&
  t.mySquad?.status === 'registered' &&
  t.mySquad.players.length === 1 &&
  isRegistrationOpen(t, now);

/** Null once the time has come. A minute that has begun counts. */
export function untilParts(target: number, now: number) {
  if (target <= now) return null;
  const minutes = Math.ceil((target - now) / 60_000);
  return { h: Math.floor(minutes / 60), m: minutes % 60 };
}

type Starts = Pick<Tournament, 'startsAt'>;

export const inOrder = <T extends Starts>(tournaments: readonly T[]) =>
  tournaments.toSorted((a, b) => byText(a.startsAt, b.startsAt));

/** Tonight's and those to come stand above what was never ended. */
export function toPlayFirst<T extends Starts>(current: readonly T[], now: number) {
  const isLeftOpen = ({ startsAt }: T) => Date.parse(startsAt) < now - 86_400_000;
  return [...current.filter((each) => !isLeftOpen(each)), ...current.filter(isLeftOpen).toReversed()];
}

/** What is played in the small hours belongs to the evening before. */
const eveningOf = (time: number) => indiaDate(time - 6 * 3_600_000);

/** The first to begin; on an evening with several the one in which the reader plays. One of an earlier day may still run. */
export function nextToPlay<T extends Pick<Tournament, 'startsAt' | 'mySquad'>>(
  tournaments: readonly T[],
  now: number,
) {
  const all = inOrder(tournaments);
  const next = all.at(0);
  const begins = ({ startsAt }: T) => eveningOf(Date.parse(startsAt));
  const [evening] = [eveningOf(now), next ? begins(next) : ''].toSorted().toReversed();
  const plays = ({ mySquad }: T) => mySquad !== null && mySquad.status !== 'disqualified';
  return all.find((each) => plays(each) && begins(each) === evening) ?? next;
}

export interface RuleRow {
  title: string;
  meta: string | null;
}

export const ruleRows = (rules: string | null | undefined): RuleRow[] =>
  (rules ?? '')
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean)
    .map((line) => {
      const [title = '', ...rest] = line.split(' · ');
      return { title, meta: rest.length > 0 ? rest.join(' · ') : null };
    });

export function squadLetters(name: string) {
  const [first = [], second] = name
    .trim()
    .split(/\s+/)
    .map((word) => Array.from(word));
  return (second ? [first[0], second[0]] : first.slice(0, 2)).join('').toUpperCase();
}
