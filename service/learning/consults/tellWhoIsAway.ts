import { keptFor } from '../../frame/keptFor';
import { asWritten } from '../../frame/words';
import { notify } from '../../people/notifications';
import type { Person } from '../../world/Person';
import type { StoredCommunity } from '../../world/StoredCommunity';
import type { World } from '../../world/World';
import { consultTeam } from './consultView';
import type { StoredSession } from './storedConsults';

/** An open chat is read again every few seconds. */
const AWAY_MS = 20_000;

/** When each side last looked into a chat; `Infinity` for who was told and has not looked since. */
const looksOf = keptFor((_session: StoredSession) => ({ team: 0, member: 0 }));

export function noteLook(session: StoredSession, isTeam: boolean) {
  looksOf(session)[isTeam ? 'team' : 'member'] = Date.now();
}

/** The minutes run on: who has turned away hears that they were written to, once for each absence. */
export function tellWhoIsAway(
  world: World,
  community: StoredCommunity,
  session: StoredSession,
  { by, isTeam, text }: { by: Person; isTeam: boolean; text: string | null },
) {
  const looks = looksOf(session);
  const other = isTeam ? 'member' : 'team';
  if (Date.now() - looks[other] < AWAY_MS) return;
  looks[other] = Infinity;
  const { id, personId, messages } = session;
  const talking = [...new Set(messages.map(({ byId }) => byId))].filter((each) => each !== personId);
  const team = talking.length > 0 ? talking : consultTeam(community);
  for (const each of isTeam ? [personId] : team)
    notify(world, each, {
      type: 'consult.message',
      title: asWritten(community.name, by.displayName),
      body: text ? asWritten(text) : 'Sent you something',
      communityId: community.id,
      link: `/community/${community.id}/consult/${id}`,
    });
}
