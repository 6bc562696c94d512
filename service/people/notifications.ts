import type { Notification } from '@/contract/notification';
import { checkList } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { say, type Words } from '../frame/words';
import { personBy } from '../world/access';
import { demoNotifications } from '../world/demoNotifications';
import type { World } from '../world/World';

/** Newest first, by person. */
export const notificationsOf = keptFor(demoNotifications);

const listOf = (world: World, personId: string): Notification[] => {
  const all = notificationsOf(world);
  if (!all.has(personId)) all.set(personId, []);
  return all.get(personId)!;
};

interface Alert extends Pick<Notification, 'type' | 'link' | 'communityId'> {
  title: Words;
  body: Words;
}

/** Tells one person something in their language, in the list of notifications and live. */
export function notify(world: World, personId: string, { title, body, ...told }: Alert) {
  const { locale } = personBy(world, personId);
  const notification = {
    id: nextId(),
    readAt: null,
    createdAt: new Date().toISOString(),
    title: say(title, locale),
    body: say(body, locale),
    ...told,
  };
  listOf(world, personId).unshift(notification);
  world.publish(`user:${personId}`, { type: 'notification.created', notification });
}

const unreadCount = (list: Notification[]) => list.filter(({ readAt }) => !readAt).length;

on('GET /v1/me/notifications', ({ world, me, query }) => {
  const list = listOf(world, me.id);
  return { notifications: list.slice(0, Number(query.limit) || 50), unreadCount: unreadCount(list) };
});

on('POST /v1/me/notifications/read', ({ world, me, body }) => {
  const list = listOf(world, me.id);
  const upTo = body && 'upTo' in body ? body.upTo : null;
  const newest = upTo ? list.findIndex(({ id }) => id === upTo) : -1;
  const ids = upTo ? [] : checkList<string>(body, 'ids');
  for (const [at, notification] of list.entries())
    if (ids.includes(notification.id) || (newest >= 0 && at >= newest))
      notification.readAt ??= new Date().toISOString();
  return { unreadCount: unreadCount(list) };
});
