/*
 * Turns stored invite links into what a screen shows, and a filled form into what the API takes. A
 * link passes through markOf for its icon and metaOf for its line of facts. A form passes through
 * linkBody, whose result createLink posts and isSameLink can hold against a link that already
 * exists. Channel names are checked against CHANNELS, because a link may carry null or a name that
 * is not listed.
 */
import type { Group } from '@/contract/group';
import type { InviteLink, NewInviteLink } from '@/contract/links';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { joinUrl } from '@/core/api/webUrl';
import { endOfDay } from '@/kit/dates/dayEdges';
import type { KitIconName } from '@/kit/icons/kitIcons';
import type { TileTone } from '@/kit/theme/tileTones';

/** Where links are posted, the most used first, and the icon of each. */
export const CHANNELS = {
  whatsapp: 'chat',
  instagram: 'camera',
  youtube: 'play',
  telegram: 'send',
  facebook: 'users',
  linkedin: 'briefcase',
  poster: 'file',
  website: 'globe',
  other: 'link',
} satisfies Record<string, KitIconName>;
export type Channel = keyof typeof CHANNELS;

/**
 * Own keys alone count, so an inherited name such as "toString" is not taken for a channel.
 */
export const isChannel = (name: string | null): name is Channel =>
  name !== null && Object.hasOwn(CHANNELS, name);

/**
 * A link without a url of its own gets one built from its code.
 */
export const addressOf = ({ url, code }: Pick<InviteLink, 'url' | 'code'>) => url ?? joinUrl(code);

interface LinkMark {
  icon: KitIconName;
  tone: TileTone;
}

/** What a link leads to, else where it is posted. */
export function markOf({ channel, item, groupId }: InviteLink, group: Group | undefined): LinkMark {
  // The group wins over the item and the channel. While the group is undefined, the link looks
  // like one into a group that is not premium.
  if (groupId)
    return group?.type === 'premium' ? { icon: 'lock', tone: 'gold' } : { icon: 'users', tone: 'blue' };
  if (item) return { icon: 'receipt', tone: 'violet' };
  return { icon: isChannel(channel) ? CHANNELS[channel] : 'link', tone: 'violet' };
}

interface LinkWords {
  turnedOff: string;
  paid: string;
  opens: (count: number) => string;
  bought: (count: number) => string;
  joined: (count: number) => string;
}

/** What a link brought. Links into paid groups count as paid. */
export function metaOf(link: InviteLink, group: Group | undefined, words: LinkWords, forImport: string) {
  // The order here is the order on screen. Entries that are null, false or empty fall out before
  // the join, so no stray dots appear.
  return [
    link.revokedAt && words.turnedOff,
    link.forImport && forImport,
    group?.type === 'premium' ? words.paid : words.opens(link.opens),
    link.item ? words.bought(link.bought) : words.joined(link.uses),
  ]
    .filter(Boolean)
    .join(' · ');
}

export interface LinkForm {
  channel: Channel;
  label: string;
  groupId: string | null;
  item: { slug: string; id: string } | null;
  message: string;
  ends: boolean;
  /** A day as a field writes it. */
  endsOn: string;
}

/** Only what the person has filled in. */
export function linkBody({ channel, label, groupId, item, message, ends, endsOn }: LinkForm): NewInviteLink {
  // A day left in the field counts for nothing once the switch is off.
  const expiresAt = ends && endsOn ? endOfDay(endsOn) : null;
  // Spreading an empty string, null or false adds no key, so blank fields are absent from the
  // body. An item shuts out the group: with both set, the item alone is sent.
  return {
    channel,
    ...(label.trim() && { label: label.trim() }),
    ...(groupId && !item && { groupId }),
    ...(item && { item: { slug: item.slug, id: item.id } }),
    ...(message.trim() && { message: message.trim() }),
    ...(expiresAt && { expiresAt }),
  };
}

/**
 * The body leaves out what is blank while a link holds null, hence the fallbacks to null. Message
 * and end date are not compared, so links that differ in those alone count as the same.
 */
export const isSameLink = (made: InviteLink, body: NewInviteLink) =>
  made.channel === (body.channel ?? null) &&
  made.label === (body.label ?? null) &&
  made.groupId === (body.groupId ?? null) &&
  made.item?.id === body.item?.id;

export const createLink = (communityId: string, body: NewInviteLink) =>
  answerOf(api.POST('/v1/communities/{communityId}/links', { params: { path: { communityId } }, body }));

export const turnOffLink = (communityId: string, linkId: string) =>
  answerOf(
    api.PATCH('/v1/communities/{communityId}/links/{linkId}', {
      params: { path: { communityId, linkId } },
      body: { revoked: true },
    }),
  );
