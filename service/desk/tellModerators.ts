import type { Notification } from '@/contract/notification';
import type { Words } from '../frame/words';
import { asWritten, say } from '../frame/words';
import { notificationsOf, notify, readAtOf, whileWaiting } from '../people/notifications';
import { personBy, whoMay } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

interface Waiting {
  type: `moderation.${string}`;
  /** Who or what it is about, as written. */
  about: string;
  body: Words;
  lane: 'queue' | 'reports' | 'appeals';
  /** Only those who work in this group hear of it. */
  groupId?: string;
  /** Leaves out those of them who may not decide about this. */
  to?: (personId: string) => boolean;
  /** Whether nobody has decided about it yet. */
  waits: () => boolean;
}

const HOUR = 3_600_000;

interface Alert {
  type: string;
  title: Words;
  body: Words;
  link: string;
}

/** What each alert tells of. */
const behind = new WeakMap<Notification, (() => boolean)[]>();

/** The same alert rings again once it was read or all is decided, or after an hour: forty reports of spam are one. */
function lastTold(world: World, personId: string, { type, title, body, link }: Alert) {
  const [{ locale }, since] = [personBy(world, personId), Date.now() - HOUR];
  return notificationsOf(world)
    .get(personId)
    ?.find(
      (one) =>
        !readAtOf(one) &&
        one.type === type &&
        one.title === say(title, locale) &&
        one.body === say(body, locale) &&
        one.link === link &&
        Date.parse(one.createdAt) > since,
    );
}

/** Tells all who may decide that something waits for them. */
export function tellModerators(
  world: World,
  community: StoredCommunity,
  { type, about, body, lane, groupId, to = () => true, waits }: Waiting,
) {
  const alert = {
    type,
    title: asWritten(community.name, about),
    body,
    communityId: community.id,
    link: `/community/${community.id}/moderation-queue?tab=${lane}`,
  };
  for (const who of whoMay(community, 'moderation.review', groupId).filter(to)) {
    const told = lastTold(world, who, alert);
    const all = (told && behind.get(told)) ?? [];
    all.push(waits);
    if (told) continue;
    const until = whileWaiting(() => all.some((each) => each()));
    behind.set(notify(world, who, { ...alert, until }), all);
  }
}
