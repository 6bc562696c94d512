/*
 * Lets those who may manage a community's members list, make and turn off its invite links, and
 * works out how many people bought or took the item that a link points to. That count is not
 * stored: each view derives it from the orders, enrolments and class places that exist now, so
 * refunds lower it by themselves. It rests on the moment at which each person first came through
 * the link, as kept with the invite. Links that belong to a referrer are left out of the list and
 * cannot be turned off here.
 */
import type { InviteLink } from '@/contract/links';
import { checkText, checkWhole } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { batchesOf, hasSeat } from '../batches/storedBatches';
import { coursesOf } from '../courses/storedCourses';
import { programsOf } from '../programs/storedPrograms';
import { ordersOf } from '../money/storedOrders';
import { isKeptOrder, type StoredItem, type StoredOrder } from '../money/StoredOrder';
import { communityBy, managedGroup, mayManage } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { type Invite, invitesOf, linkOf, makeLink, mustTakeInvites } from './invites';
import { linkedItem } from './sharedItems';

interface Taker {
  personId: string;
  /**
   * Compared as text with the time of a visit, so both have to be in the same sortable ISO form.
   */
  since: string;
}

/** Who has a course or a class without an order: it is free, or was paid in cash. */
function takersOf(community: StoredCommunity, itemId: string): Taker[] {
  const isIt = ({ id }: { id: string }) => id === itemId;
  const { students = [] } = coursesOf(community).find(isIt) ?? {};
  const { places = [] } = batchesOf(community).find(isIt) ?? {};
  // Enrolments from another source are left out, since orders are counted apart. A class place
  // without a date gets '', which sorts before any visit and so is never put down to a link.
  return [
    ...[...students]
      .filter(([, { source, endedAt }]) => source === 'enrol' && !endedAt)
      .map(([personId, { enrolledAt: since }]) => ({ personId, since })),
    ...places
      .filter(
        (place) => place.isOpen && hasSeat(place) && place.fees.every(({ status }) => status !== 'refunded'),
      )
      .map(({ personId, since = '' }) => ({ personId, since })),
  ];
}

/** How many took the item after they had opened the link, and have not got their money back. */
function boughtThrough(world: World, { cameAt, communityId }: Invite, link: InviteLink) {
  // A link that nobody came through, or that points to no item, has nothing to count.
  if (!cameAt || !link.item) return 0;
  const { id } = link.item;
  const community = communityBy(world, communityId);
  // Orders name the product of a class or a program, in place of itself.
  const taught = [...batchesOf(community), ...programsOf(community)].find((each) => each.id === id);
  const ids = [id, taught?.productId].filter(Boolean);
  const isIt = ({ productId, ref }: StoredItem) => ids.includes(productId) || (ref && ids.includes(ref));
  const paid = ordersOf(world).filter((order) => isKeptOrder(order) && order.items.some(isIt));
  // '~' sorts after the digits that ISO times begin with, so a buyer who never came is compared
  // with a moment that never arrives. Somebody who came at 10:00 counts with a payment at 10:05,
  // not with one at 09:55.
  const cameFirst = ({ buyerId, paidAt }: StoredOrder) => paidAt! >= (cameAt.get(buyerId) ?? '~');
  const takers = takersOf(community, id).filter(
    ({ personId, since }) => since >= (cameAt.get(personId) ?? '~'),
  );
  // A set of people, not orders: two fees paid by one person, or an order and a place in the
  // class, make one.
  const buyers = new Set([
    ...paid.filter(cameFirst).map(({ buyerId }) => buyerId),
    ...takers.map(({ personId }) => personId),
  ]);
  // Whoever was in the class before goes on paying for it: no link has brought them.
  if (taught) for (const order of paid) if (!cameFirst(order)) buyers.delete(order.buyerId);
  return buyers.size;
}

const teamView = (world: World, invite: Invite): InviteLink => {
  const link = linkOf(invite);
  // The figure is added in a copy. Writing it back to the stored link would count the same buyers
  // again at the next view.
  return { ...link, bought: link.bought + boughtThrough(world, invite, link) };
};

on('GET /v1/communities/{communityId}/links', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  // Reversing comes last and works on the filtered copy, so the stored order of invites stays as
  // it is.
  return invitesOf(world)
    .filter(({ communityId, referrerId }) => communityId === community.id && !referrerId)
    .map((invite) => teamView(world, invite))
    .toReversed();
});

on('PATCH /v1/communities/{communityId}/links/{linkId}', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  const invite = invitesOf(world).find(
    (each) => each.communityId === community.id && !each.referrerId && linkOf(each).id === path.linkId,
  );
  if (!invite) return refuse(404, 'invite.not_found', 'This invite does not exist');
  // Turning off goes one way: false is refused like any other value, so a link cannot be revived
  // here.
  if (body?.revoked !== true) refuseFields({ path: ['revoked'], code: 'invalid_value' });
  // A second call keeps the time of the first.
  linkOf(invite).revokedAt ??= new Date().toISOString();
  invite.dead = true;
  return teamView(world, invite);
});

on('POST /v1/communities/{communityId}/links', ({ world, me, path, body = {} }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  const group = body.groupId ? managedGroup(community, me, body.groupId) : undefined;
  if (group) mustTakeInvites(group);
  // No date gives null, which passes the check below, while text that is not a date gives NaN and
  // is refused.
  const expires = body.expiresAt ? Date.parse(body.expiresAt) : null;
  if (Number.isNaN(expires)) refuseFields({ path: ['expiresAt'], code: 'invalid_value' });
  // A link leads to one place: when a group is named, the item is dropped without an error.
  const item = body.item && !group ? body.item : null;
  if (item && !linkedItem(world, community, item, { me, locale: me.locale }))
    refuse(404, 'item.not_found', 'This is no longer there');
  return makeLink(
    world,
    community.id,
    {
      channel: body.channel ? checkText(body, 'channel', { max: 40 }) : null,
      label: body.label ? checkText(body, 'label', { max: 80 }) : null,
      groupId: group?.id ?? null,
      item: item && { slug: item.slug, id: item.id },
      message: body.message ? checkText(body, 'message', { max: 500 }) : null,
      maxUses: body.maxUses == null ? null : checkWhole(body, 'maxUses', { min: 1 }),
      expiresAt: expires === null ? null : new Date(expires).toISOString(),
    },
    { by: me.id },
  );
});
