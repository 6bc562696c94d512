import { endsWithBan } from '../communities/endsWithBan';
import { leaveCommunity } from '../communities/leave';
import { pageOf } from '../creators/profile';
import { forgetReported } from '../desk/storedReports';
import { everySecond } from '../frame/everySecond';
import { hasCome } from '../frame/indiaDays';
import { forgetAsked } from '../help/storedTickets';
import { endPlans } from '../money/endPlans';
import { walletOf } from '../people/wallet';
import { deletionOf } from '../signIn/enter';
import { removeKeysOf } from '../signIn/storedKeys';
import { uploadsOf } from '../uploads/storedAssets';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { NO_LONGER_HERE } from '../world/names';
import { forgottenOfCommunity } from './forgottenOfCommunity';

/**
 * Communities that the person created stay, with all that stands in them: members have paid for it. So does the
 * emptied record: orders and other people's chats go on naming it.
 */
function purge(world: World, person: Person) {
  for (const community of world.communities) {
    for (const member of community.members) if (member.personId === person.id) member.alias = NO_LONGER_HERE;
    if (community.creatorId === person.id) {
      endPlans(world, ({ communityId }) => communityId === community.id);
      continue;
    }
    for (const forget of Object.values(forgottenOfCommunity)) forget(community, person.id, world);
    leaveCommunity(world, community, person);
    for (const end of endsWithBan) end(world, { community, who: person.id, by: person });
  }
  forgetReported(world, person.id);
  forgetAsked(world, person.id);
  removeKeysOf(world, person.id);
  walletOf(person).credits = 0;
  // Their address shows them to everybody, earlier photos too. The key may be that of somebody else's picture.
  const uploads = uploadsOf(world);
  for (const [key, { ownerId, purpose }] of uploads)
    if (ownerId === person.id && (purpose === 'avatar' || key === person.coverKey)) uploads.delete(key);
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
