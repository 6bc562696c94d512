import { challengesOf } from '../challenges/storedChallenges';
import { removeMessage } from '../chat/sendMessage';
import { forgetTakenDown } from '../chat/takenDown';
import { leaveCommunity } from '../communities/leave';
import { pageOf } from '../creators/profile';
import { decisionsOf } from '../desk/decisions';
import { forgetReported } from '../desk/storedReports';
import { patchDm, publishInboxRow, threadsOf } from '../direct/dmThreads';
import { everySecond } from '../frame/everySecond';
import { hasCome } from '../learning/indiaDays';
import { consultSessionsOf } from '../learning/consults/storedConsults';
import { programsOf } from '../learning/programs/storedPrograms';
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

/** What somebody wrote and did in a community of others. */
function forgetIn(world: World, community: StoredCommunity, { id: gone }: Person) {
  const isTheirs = ({ personId }: { personId: string | null }) => personId === gone;
  for (const group of community.groups)
    for (const message of group.messages)
      if (message.authorId === gone) removeMessage({ world, group }, message);
  forgetTakenDown(community, gone);
  for (const decision of decisionsOf(community).filter(isTheirs))
    Object.assign(decision, { post: undefined, evidence: null });
  // What they answered others for the team stays: it was asked, and paid, of the creator.
  for (const thread of threadsOf(community).filter(({ memberId }) => memberId === gone)) {
    const said = thread.messages.filter(({ senderAccountId }) => senderAccountId === gone);
    for (const message of said)
      patchDm(world, thread, message, { deleted: true, body: null, attachments: [] });
    if (said.length) publishInboxRow(world, community, thread);
  }
  for (const session of consultSessionsOf(community).filter(isTheirs))
    session.messages = session.messages.filter(({ byId }) => byId !== gone);
  for (const { students } of coursesOf(community)) students.delete(gone);
  for (const { runs } of programsOf(community)) runs.delete(gone);
  for (const each of [...programsOf(community), ...challengesOf(community)])
    Object.assign(each, { checkins: each.checkins.filter((checkin) => !isTheirs(checkin)) });
  for (const film of [...reelsOf(community), ...keptSessions(community)])
    film.comments = film.comments.filter(({ authorId }) => authorId !== gone);
}

/**
 * Communities that the person created stay, with all that stands in them: members have paid for it. So does the
 * emptied record: orders and other people's chats go on naming it.
 */
function purge(world: World, person: Person) {
  for (const community of world.communities) {
    for (const member of community.members) if (member.personId === person.id) member.alias = NO_LONGER_HERE;
    if (community.creatorId === person.id) continue;
    forgetIn(world, community, person);
    leaveCommunity(world, community, person);
  }
  forgetReported(world, person.id);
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
    if (deletion.billedAs !== undefined || deletion.contestedAt || !hasCome(deletion.purgeAfter)) continue;
    deletion.billedAs = person.displayName;
    purge(world, person);
  }
});
