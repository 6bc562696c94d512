import { later } from '../frame/indiaDays';
import { keptFor } from '../frame/keptFor';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { personIn } from '../world/personIn';
import { consultTeam, runsConsults } from './consultView';
import { adviserIn, type StoredSession } from './storedConsults';

/** The app reads an open chat again every few seconds, and each time counts as a look. */
const AWAY_MS = 20_000;
/** Who looks elsewhere for so long has left a running chat. */
const LEFT_MS = 300_000;

/** When each side was last in a chat, and whether they were told since then that they were written to. */
const looksOf = keptFor((_session: StoredSession) => ({
  team: { at: 0, isTold: false },
  member: { at: 0, isTold: false },
  /** Both count as there up to then, once the clock has stood. */
  wentOnAt: 0,
}));

/** Whether its member has looked at a chat since it was picked up. */
export const hasCome = (session: StoredSession) =>
  looksOf(session).member.at >= Date.parse(session.pickedUpAt!);

/** The chat begins once both are there. */
export function noteLook(session: StoredSession, isTeam: boolean) {
  looksOf(session)[isTeam ? 'team' : 'member'] = { at: Date.now(), isTold: false };
  if (session.status !== 'active' || !hasCome(session)) return;
  const { team, member } = looksOf(session);
  if (Date.now() - Math.min(team.at, member.at) < AWAY_MS) session.startedAt ??= new Date().toISOString();
}

/** Nobody waits longer than this for the other side of a chat that was picked up. */
export const hasFallenThrough = ({ pickedUpAt }: StoredSession) =>
  Date.now() - Date.parse(pickedUpAt!) > LEFT_MS;

/**
 * Up to when both sides were in a running chat, who has left it since, and up to when both have looked at it: what the
 * team writes while the member looks elsewhere is an answer, too.
 */
export function togetherIn(session: StoredSession) {
  const { team, member, wentOnAt } = looksOf(session);
  const from = Math.max(Date.parse(session.startedAt!), wentOnAt);
  const teamAt = Math.max(from, team.at);
  const memberAt = Math.max(from, member.at);
  const isOver = Date.now() - Math.min(teamAt, memberAt) > LEFT_MS;
  const answer = session.messages.findLast(({ byId }) => byId !== session.personId);
  const heardAt = answer ? Math.max(memberAt, Date.parse(answer.createdAt)) : memberAt;
  const leftFirst = teamAt < heardAt ? 'team' : 'member';
  return {
    until: Math.min(teamAt, heardAt),
    leftBy: isOver ? leftFirst : null,
    lookedUntil: Math.min(teamAt, memberAt),
  };
}

/** The clock of a running chat has stood for so long: what both had of it stays as it was. */
export function standStill(session: StoredSession, ms: number) {
  looksOf(session).wentOnAt = Math.min(Date.now(), togetherIn(session).until + ms);
  session.startedAt = later(session.startedAt!, ms);
}

/** Who of the team is told of a chat: who is in it, or all once they are off the team. */
export function advisersIn(community: StoredCommunity, session: StoredSession) {
  const team = consultTeam(community, session.personId);
  const adviser = team.filter((id) => id === adviserIn(session));
  return adviser.length > 0 ? adviser : team;
}

/** The minutes run on: who has turned away hears that they were written to, once for each absence. */
export function tellWhoIsAway(
  world: World,
  community: StoredCommunity,
  session: StoredSession,
  { isTeam, message }: { isTeam: boolean; message: StoredSession['messages'][number] },
) {
  const other = looksOf(session)[isTeam ? 'member' : 'team'];
  if (other.isTold || Date.now() - other.at < AWAY_MS) return;
  other.isTold = true;
  const { id, personId } = session;
  const words = () => (message.body ? asWritten(message.body) : 'Sent you something');
  const mayRead = (each: string) => each === personId || runsConsults(community, each);
  // As in the chat itself, the whole team speaks in the creator's name.
  const { name } = personIn(world, community, isTeam ? community.creatorId : personId);
  for (const each of isTeam ? [personId] : advisersIn(community, session))
    notify(world, each, {
      type: 'consult.message',
      title: asWritten(community.name, name),
      body: () => (session.messages.includes(message) && !message.deleted && mayRead(each) ? words() : null),
      communityId: community.id,
      link: `/community/${community.id}/consult/${id}`,
    });
}
