/*
 * Changes the state of a live session and takes back one that was planned. Each change through
 * setState is written to the stored session first and then published to whoever follows it.
 * Calling off ends the session that way, takes it out of the community's list and tells those of
 * its audience who had set a reminder.
 */
import type { LiveState } from '@/contract/live';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { isReminded } from '../people/reminders';
import { personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { keptSessions, mayWatch, type StoredLive } from './storedLive';

export function setState(world: World, session: StoredLive, state: Partial<LiveState>) {
  Object.assign(session, state);
  // Read after the merge, so all three fields go out even if the caller changed one.
  const { status, startedAt, endedAt } = session;
  world.publish(`live:${session.id}`, { type: 'live.state', state: { status, startedAt, endedAt } });
}

/** Active members who may watch, but for its host. */
export const audienceOf = (community: StoredCommunity, session: StoredLive) =>
  community.members.flatMap(({ personId, status }) =>
    status === 'active' && personId !== session.hostId && mayWatch(community, session, personId)
      ? personId
      : [],
  );

/** It was planned for the wrong hour, or can't be held: nothing stays of it. */
export function callOff(world: World, community: StoredCommunity, session: StoredLive, told: string[] = []) {
  // Its host may have tried it out.
  setState(world, session, { status: 'ended', startedAt: null, endedAt: new Date().toISOString() });
  const sessions = keptSessions(community);
  // Without the check, a session that is not in the list would have index -1, and splice would
  // remove the last one instead.
  if (sessions.includes(session)) sessions.splice(sessions.indexOf(session), 1);
  for (const personId of audienceOf(community, session))
    if (!told.includes(personId) && isReminded(personBy(world, personId), 'live', session.id))
      notify(world, personId, {
        type: 'session.called_off',
        title: asWritten(community.name, session.title),
        body: { en: 'This live session was called off', hi: 'यह लाइव सेशन रद्द हो गया है' },
        communityId: community.id,
        link: `/hub/live?communityId=${community.id}`,
      });
}
