import type { Words } from '../frame/words';
import { asWritten, say } from '../frame/words';
import { notificationsOf, notify } from '../people/notifications';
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
  /** Rings whatever is unread: what that told of waits no more. */
  rings?: boolean;
}

const HOUR = 3_600_000;

interface Alert {
  type: string;
  title: Words;
  body: Words;
  link: string;
}

/** The same alert rings again once it was read, or after an hour: forty reports of spam are one. */
function isTold(world: World, personId: string, { type, title, body, link }: Alert) {
  const [{ locale }, since] = [personBy(world, personId), Date.now() - HOUR];
  return notificationsOf(world)
    .get(personId)
    ?.some(
      (one) =>
        !one.readAt &&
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
  { type, about, body, lane, groupId, to = () => true, rings = false }: Waiting,
) {
  const alert = {
    type,
    title: asWritten(community.name, about),
    body,
    communityId: community.id,
    link: `/community/${community.id}/moderation-queue?tab=${lane}`,
  };
  for (const who of whoMay(community, 'moderation.review', groupId))
    if (to(who) && (rings || !isTold(world, who, alert))) notify(world, who, alert);
}
