import type { NewMessage } from '@/contract/groupMessage';
import { storeMessage } from '../chat/sendMessage';
import { everySecond } from '../frame/everySecond';
import { DAY_MS, later } from '../frame/indiaDays';
import { keptFor } from '../frame/keptFor';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { mayRead, personBy } from '../world/access';
import { moment } from '../world/clock';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import { openCommunities } from '../world/suspension';
import type { World } from '../world/World';
import { challengesOf, runOf } from './storedChallenges';
import { type StoredChallenge } from './StoredChallenge';

const lookedAt = keptFor((_world: World) => ({ last: Date.now() }));

interface Posted {
  /** Posts up to this time have gone out. */
  until: number;
  /** Whether it was published at the last look. */
  wasOut?: boolean;
  /** The newest day that its group was told of. One that starts in the evening lasts over the next morning. */
  day?: number;
}

const postedOf = keptFor((_challenge: StoredChallenge): Posted => ({ until: Date.now() }));

const toldOfStart = keptFor((_challenge: StoredChallenge) => new Set<string>());

/**
 * The posts of its days ring nobody. Whoever signed up ahead would miss the first one, and with it the certificate. Of
 * later runs they know.
 */
function tellOfStart(
  world: World,
  community: StoredCommunity,
  group: StoredGroup,
  challenge: StoredChallenge,
) {
  const { id, title, signedUp, checkins } = challenge;
  const told = toldOfStart(challenge);
  const isKnown = (who: string) => told.has(who) || checkins.some(({ personId }) => personId === who);
  for (const who of signedUp) {
    if (isKnown(who) || !mayRead(community, group, who)) continue;
    told.add(who);
    notify(world, who, {
      type: 'challenge.begins',
      title: asWritten(community.name, title),
      body: { en: 'It has begun. Check in for day 1', hi: 'शुरू हो गया है। पहले दिन का चेक-इन करें' },
      communityId: community.id,
      link: `/community/${community.id}/groups/${group.id}/challenges/${id}`,
      until: later(new Date(runOf(challenge).start).toISOString(), DAY_MS),
    });
  }
}

/** Tells a group what its challenge asks for today. */
function postDay(world: World, community: StoredCommunity, challenge: StoredChallenge) {
  const { id: challengeId, groupId, title, days, dayTemplates } = challenge;
  const group = community.groups.find(({ id }) => id === groupId);
  const { today: day, before } = runOf(challenge);
  const posted = postedOf(challenge);
  if (!group || group.archivedAt || day < 1 || day > days || posted.day === before + day) return;
  posted.day = before + day;
  const task = dayTemplates.find((template) => template.day === day);
  const post: NewMessage = {
    kind: 'challenge',
    body: [task?.title, task?.body ?? task?.prompt].filter(Boolean).join('\n') || undefined,
    payload: { type: 'challenge', challengeId, title, day, days },
    attachments: [],
    silent: true,
    commentsEnabled: true,
  };
  storeMessage({ world, community, group }, personBy(world, community.creatorId), post, null);
  if (day === 1) tellOfStart(world, community, group, challenge);
}

/** The day on which its community was suspended. */
const waitsAt = keptFor((_challenge: StoredChallenge): { day: number | null } => ({ day: null }));

/** That day goes on once people can check in again. One that repeats keeps its weekdays. */
everySecond((world) => {
  for (const community of world.communities)
    for (const challenge of challengesOf(community)) {
      const waits = waitsAt(challenge);
      const { today } = runOf(challenge);
      const day = waits.day ?? today;
      const isOn = challenge.status === 'published' && !challenge.repeatWeekly && day >= 1;
      waits.day = isOn && day <= challenge.days && community.communityStatus === 'suspended' ? day : null;
      if (waits.day && today > day) challenge.startsAt = later(challenge.startsAt, (today - day) * DAY_MS);
    }
}, 'first');

/**
 * How long after midnight its post goes out: at its hour, or as its day begins, where that hour comes in the last half of
 * the day. From America, a challenge begins when India's morning is over.
 */
function postsAfter({ startsAt, postMinute }: StoredChallenge) {
  const at = postMinute * 60_000;
  const begins = Date.parse(startsAt) - Date.parse(moment('0d 00:00', Date.parse(startsAt)));
  return (at - begins + DAY_MS) % DAY_MS > DAY_MS / 2 ? begins : at;
}

everySecond((world) => {
  const now = Date.now();
  const midnight = Date.parse(moment('0d 00:00'));
  const looked = lookedAt(world);
  for (const community of openCommunities(world))
    for (const challenge of challengesOf(community)) {
      const at = midnight + postsAfter(challenge);
      const posted = postedOf(challenge);
      const isOut = challenge.status === 'published';
      // One that was published since the last look has its post of this day, whatever the time.
      const wasOut = posted.wasOut ?? Date.parse(challenge.createdAt) < looked.last;
      if (isOut && !wasOut) posted.until = midnight - 1;
      const isDue = isOut && at > posted.until && at <= now;
      Object.assign(posted, { until: now, wasOut: isOut });
      if (isDue) postDay(world, community, challenge);
    }
  looked.last = now;
});
