import type { NewMessage } from '@/contract/groupMessage';
import { storeMessage } from '../chat/sendMessage';
import { everySecond } from '../frame/everySecond';
import { keptFor } from '../frame/keptFor';
import { personBy } from '../world/access';
import { moment } from '../world/clock';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { challengesOf, runOf, type StoredChallenge } from './challenges';

/** Posts up to this time have gone out. */
const postedOf = keptFor((_challenge: StoredChallenge) => ({ until: Date.now() }));

/** Tells a group what its challenge asks for today. */
function postDay(world: World, community: StoredCommunity, challenge: StoredChallenge) {
  const { id: challengeId, groupId, title, days, dayTemplates } = challenge;
  const group = community.groups.find(({ id }) => id === groupId);
  const { today: day } = runOf(challenge);
  if (!group || group.archivedAt || day < 1 || day > days) return;
  const task = dayTemplates.find((template) => template.day === day);
  const post: NewMessage = {
    kind: 'challenge',
    body: [task?.title, task?.body ?? task?.prompt].filter(Boolean).join('\n') || undefined,
    payload: { type: 'challenge', challengeId, title, day, days },
    attachments: [],
    silent: false,
    commentsEnabled: true,
  };
  storeMessage({ world, community, group }, personBy(world, community.creatorId), post, null);
}

everySecond((world) => {
  const now = Date.now();
  const midnight = Date.parse(moment('0d 00:00'));
  for (const community of world.communities)
    for (const challenge of challengesOf(community)) {
      const at = midnight + challenge.postMinute * 60_000;
      const posted = postedOf(challenge);
      const isDue = challenge.status === 'published' && at > posted.until && at <= now;
      posted.until = now;
      if (isDue) postDay(world, community, challenge);
    }
});
