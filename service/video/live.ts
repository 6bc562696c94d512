import { randomBytes } from 'node:crypto';
import type { LiveSession } from '@/contract/live';
import type { AnswerOf } from '../frame/AnswerOf';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { remindTargets } from '../people/reminders';
import { communityBy, isBanned, mySide, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { signedUrl } from './signedUrl';
import { commentViews, heardBy } from './storedComments';
import { keptSessions, liveSessionsOf, mayHold, mayWatch, type StoredLive, whenWatched } from './storedLive';

/*
 * Live sessions:
 *
 * 1. Members hear of a session with its first picture, and whoever set a reminder hears of it in any case.
 * 2. A session without a picture for six hours is over, unless its event or class still goes on.
 * 3. That of an event or a class can be tried out before its hour, of which nobody hears until the doors open, and waits
 *    again once that has ended. Each further day of an event is held anew, and after a break its guests are called again.
 * 4. Once the host has ended it, its event sells no more tickets.
 * 5. A planned session can be called off, of which those hear who set a reminder.
 * 6. There and below reels members go by their alias, also after they left, and guests by their first name. The team reads
 *    the names of members.
 * 7. The team holds sessions: that of a class whoever runs it, that of a group whoever looks after it. Whoever starts one
 *    is its host, and once they are off the team, its creator is. What is said can be taken out by whoever said it, and by
 *    any of the team who may watch.
 * 8. Each of them sends the picture with a key of their own, which is the same on all days of an event, and ends with that
 *    right.
 */

const streamKeysOf = keptFor((_session: StoredLive) =>
  keptFor((_sender: Person) => randomBytes(16).toString('hex')),
);

function liveView(
  world: World,
  session: StoredLive,
  me: Person,
  origin: string,
): AnswerOf<StoredLive, LiveSession> {
  const { hostId, assetId, ...stored } = session;
  const {
    ref,
    opensTo: _opens,
    runBy: _runs,
    comments: _said,
    notifyMembers: _tell,
    saveToModuleId: _to,
    ...rest
  } = stored;
  return {
    ...rest,
    partOf: ref ? (ref.startsWith('event ') ? 'event' : 'class') : null,
    hostName: personBy(world, hostId).displayName,
    viewer: {
      host: hostId === me.id,
      staff: mayHold(communityBy(world, session.communityId), session, me.id),
    },
    playbackUrl: (rest.status !== 'scheduled' && signedUrl(world, assetId, origin)) || null,
  };
}

export function mySession(world: World, me: Person, sessionId: string) {
  const session =
    world.communities.flatMap(liveSessionsOf).find(({ id }) => id === sessionId) ??
    refuse(404, 'live.not_found', 'This is no longer there');
  const community = communityBy(world, session.communityId);
  // A ticket lets its guest in, also after they have left the community.
  if (!session.opensTo?.(me.id) || isBanned(community, me.id)) mySide(world, me, community.id);
  if (!mayWatch(community, session, me.id)) refuse(403, 'group.not_member', 'Join the group to read it');
  return { community, session };
}

remindTargets.push(liveSessionsOf);

on('GET /v1/communities/{communityId}/live', ({ world, me, path, origin }) => {
  const community = mySide(world, me, path.communityId);
  const sessions = liveSessionsOf(community).filter((session) => mayWatch(community, session, me.id));
  return { sessions: sessions.map((session) => liveView(world, session, me, origin)) };
});

/** One session by itself; those who may hold it also learn where the picture goes. */
export function openedLive(world: World, session: StoredLive, me: Person, origin: string): LiveSession {
  const view = liveView(world, session, me, origin);
  if (!view.viewer.staff || view.status === 'ended') return view;
  const { ref, communityId } = session;
  // On the second evening, the host's streaming app still has the key of the first.
  const first =
    (ref && keptSessions(communityBy(world, communityId)).find((each) => each.ref === ref)) || session;
  return {
    ...view,
    ingest: { url: `rtmp://${new URL(origin).hostname}/live`, streamKey: streamKeysOf(first)(me) },
  };
}

on('GET /v1/live/{sessionId}', ({ world, me, path, origin }) =>
  openedLive(world, mySession(world, me, path.sessionId).session, me, origin),
);

on('GET /v1/live/{sessionId}/comments', ({ world, me, path }) => {
  const { community, session } = mySession(world, me, path.sessionId);
  // Only the room itself asks what is said: cards of a session ask for the session.
  if (session.status === 'live') for (const watched of whenWatched) watched(community, session, me.id);
  return { comments: commentViews(world, community, heardBy(me, community, session.comments), me) };
});
