import { challengesOf } from '../challenges/storedChallenges';
import { leaveCommunity } from '../communities/leave';
import { pageOf } from '../creators/profile';
import { patchDm, publishInboxRow, threadsOf } from '../direct/dmThreads';
import { everySecond } from '../frame/everySecond';
import { hasCome } from '../learning/indiaDays';
import { consultSessionsOf } from '../learning/consults/storedConsults';
import { coursesOf } from '../learning/storedCourses';
import { walletOf } from '../people/wallet';
import { deletionOf } from '../signIn/enter';
import { removeKeysOf } from '../signIn/deviceKeys';
import { keptSessions } from '../video/storedLive';
import { reelsOf } from '../video/storedReels';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { NO_LONGER_HERE } from '../world/names';

/** What somebody wrote and did in a community of others, and their name there. */
function forgetIn(world: World, community: StoredCommunity, { id: gone }: Person) {
  for (const group of community.groups) {
    const posts = group.messages.filter(({ authorId }) => authorId === gone);
    const ids = new Set(posts.map(({ id }) => id));
    group.messages = group.messages.filter(({ id, parentId }) => !ids.has(id) && !ids.has(parentId ?? ''));
    for (const { id: messageId, parentId } of posts)
      world.publish(`group:${group.id}`, { type: 'message.deleted', messageId, parentId });
  }
  for (const thread of threadsOf(community)) {
    const said = thread.messages.filter(({ senderAccountId }) => senderAccountId === gone);
    for (const message of said)
      patchDm(world, thread, message, { deleted: true, body: null, attachments: [] });
    if (said.length) publishInboxRow(world, community, thread);
  }
  for (const session of consultSessionsOf(community))
    session.messages = session.messages.filter(({ byId }) => byId !== gone);
  for (const { students } of coursesOf(community)) students.delete(gone);
  for (const challenge of challengesOf(community))
    challenge.checkins = challenge.checkins.filter(({ personId }) => personId !== gone);
  for (const film of [...reelsOf(community), ...keptSessions(community)])
    film.comments = film.comments.filter(({ authorId }) => authorId !== gone);
  for (const member of community.members) if (member.personId === gone) member.alias = NO_LONGER_HERE;
}

/**
 * Communities that the person created stay, with all that stands in them: members have paid for it. So does the
 * emptied record: orders and other people's chats go on naming it.
 */
function purge(world: World, person: Person) {
  for (const community of world.communities.filter(({ creatorId }) => creatorId !== person.id)) {
    leaveCommunity(world, community, person);
    forgetIn(world, community, person);
  }
  removeKeysOf(world, person.id);
  walletOf(person).credits = 0;
  Object.assign(pageOf(person), { links: [], qualifications: [], practisingSince: null, featured: null });
  Object.assign(person, {
    phone: null,
    email: null,
    google: null,
    password: null,
    displayName: NO_LONGER_HERE,
    avatarKey: null,
    coverKey: null,
    bio: null,
    profileCity: null,
    handle: null,
  } satisfies Partial<Person>);
}

everySecond((world) => {
  for (const person of world.people) {
    const deletion = deletionOf(person);
    if (deletion.isDone || deletion.contestedAt || !hasCome(deletion.purgeAfter)) continue;
    deletion.isDone = true;
    purge(world, person);
  }
});
