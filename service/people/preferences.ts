/*
 * Lets a person see, choose and reset the channels on which each type of alert reaches them. A
 * choice sits in one map per person, and PUT stores it only where it differs from the type's own
 * channels, to which viewOf falls back. Both writing routes find the type among those meant for
 * the person, clear the earlier choice and answer with the fresh view.
 */
import type { LocaleCode } from '@/contract/account';
import type { NotificationPreference } from '@/contract/preferences';
import type { AnswerOf } from '../frame/AnswerOf';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { mayOneOf, type NotificationType, notificationTypes } from './alertTypes';

const CHANNELS = ['push', 'email', 'whatsapp', 'sms'];

/** The channels that somebody chose, by the type of alert. */
export const chosenBy = keptFor((_person: Person) => new Map<string, string[]>());

const viewOf = (
  { label, description, right: _right, before, ...type }: NotificationType,
  me: Person,
  locale: LocaleCode,
): AnswerOf<NotificationType, NotificationPreference> => {
  // A choice kept under `before` counts as long as there is none under the type itself. An empty
  // list is truthy: whoever chose no channels gets none, and still counts as customised.
  const chosen = chosenBy(me).get(type.type) ?? (before && chosenBy(me).get(before));
  return {
    ...type,
    label: label[locale],
    description: description[locale],
    channels: chosen || type.channels,
    customised: Boolean(chosen),
  };
};

const isFor = (world: World, me: Person, { audience, right }: NotificationType) =>
  audience === 'member' ||
  world.communities.some((community) =>
    right ? mayOneOf(community, me.id, right) : community.creatorId === me.id,
  );

on('GET /v1/me/notification-preferences', ({ world, me }) => ({
  preferences: notificationTypes
    .filter((type) => isFor(world, me, type))
    .map((type) => viewOf(type, me, me.locale)),
}));

/**
 * Both names must go, or a choice left under `before` would come back through viewOf.
 */
function forget(me: Person, { type, before = type }: NotificationType) {
  for (const name of [type, before]) chosenBy(me).delete(name);
}

const typeBy = (world: World, me: Person, wanted: string) =>
  notificationTypes.find((type) => type.type === wanted && isFor(world, me, type)) ??
  refuse(404, 'preference.not_found', 'This alert is no longer there');

on('PUT /v1/me/notification-preferences/{type}', ({ world, me, path, body }) => {
  const type = typeBy(world, me, path.type);
  const { channels } = body;
  if (!Array.isArray(channels) || !channels.every((channel) => CHANNELS.includes(channel)))
    refuseFields({ path: ['channels'], code: 'invalid_value' });
  // Going through CHANNELS drops repeats and fixes the order, so that joined texts can be
  // compared: email, push, email becomes push, email.
  const picked = CHANNELS.filter((channel) => channels.includes(channel));
  const isOwn = picked.join() === CHANNELS.filter((channel) => type.channels.includes(channel)).join();
  forget(me, type);
  if (!isOwn) chosenBy(me).set(type.type, picked);
  return viewOf(type, me, me.locale);
});

on('DELETE /v1/me/notification-preferences/{type}', ({ world, me, path }) => {
  const type = typeBy(world, me, path.type);
  forget(me, type);
  return viewOf(type, me, me.locale);
});
