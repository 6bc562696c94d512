/*
 * Builds a person's own copy of their data as a table from area to function, each taking the world
 * and the person. Areas that communities keep come from exportedOfCommunity and are wrapped so
 * that each row names its community; the rest read the account, money, help and page stores
 * directly. Each function picks out the person's own rows and, where others may have written too,
 * only the person's words.
 */
import { pageOf } from '../creators/profile';
import { ticketsOf } from '../help/storedTickets';
import { payoutAccountOf } from '../money/payouts/payoutAccount';
import { ordersOf } from '../money/storedOrders';
import { orderView } from '../money/StoredOrder';
import { subscriptionsOf } from '../money/storedSubscriptions';
import { pastHandlesOf } from '../people/handles';
import { chosenBy } from '../people/preferences';
import { quietHoursOf } from '../people/quietHours';
import { savesOf } from '../people/saves';
import { walletOf } from '../people/wallet';
import { verificationOf } from '../verification/verification';
import { credentialsOf } from '../verification/storedCredentials';
import { requestsOf } from '../work/storedRequests';
import { accountOf, type Person } from '../world/Person';
import type { World } from '../world/World';
import { exportedOfCommunity } from './exportedOfCommunity';

/**
 * Community areas and personal ones share this shape, so whoever builds the copy can call all
 * entries alike.
 */
type Kept = (world: World, me: Person) => unknown;

/** What all communities keep of the person in one area, each row with the community's name. */
const inCommunities = Object.fromEntries(
  Object.entries(exportedOfCommunity).map(([area, of]): [string, Kept] => [
    area,
    ({ communities }, me) =>
      communities.flatMap((community) =>
        of(community, me.id).map((row) => ({ community: community.name, ...row })),
      ),
  ]),
);

/** What I asked creators to make, with my own words about it. */
const madeToOrderOf = (world: World, me: Person) =>
  world.communities.flatMap((community) =>
    requestsOf(community)
      .filter(({ requesterId }) => requesterId === me.id)
      .map(({ brief, status, createdAt, shippingAddress, rating, ratingNote, events }) => ({
        community: community.name,
        brief,
        status,
        createdAt,
        shippingAddress,
        rating,
        ratingNote,
        said: events.flatMap(({ authorKind, body, createdAt: at }) =>
          authorKind === 'member' && body ? [{ body, createdAt: at }] : [],
        ),
      })),
  );

/**
 * A ticket's kind names the side that opened it, so messages whose author is of that kind are the
 * person's, and answers from the other side are left out.
 */
const helpOf = (world: World, me: Person) =>
  ticketsOf(world)
    .filter(({ accountId }) => accountId === me.id)
    .map(({ subject, category, status, createdAt, kind, messages }) => ({
      subject,
      category,
      status,
      createdAt,
      said: messages
        .filter(({ authorKind }) => authorKind === kind)
        .map(({ body, createdAt: at }) => ({ body, createdAt: at })),
    }));

/** What each area keeps of a person, for their own copy: nothing about others, no notes of a team. */
export const exported: Record<string, Kept> = {
  account: (_world, me) => accountOf(me),
  // Goes through the members rather than the communities, so somebody who has left still gets a
  // row with that status if the record is kept.
  communities: (world, me) =>
    world.communities.flatMap(({ name, members }) =>
      members
        .filter(({ personId }) => personId === me.id)
        .map(({ alias, status, joinedAt }) => ({ name, alias, status, joinedAt })),
    ),
  ...inCommunities,
  saved: (_world, me) => savesOf(me).items,
  // Turned into a plain object, because JSON writes a Map as {}.
  alerts: (_world, me) => Object.fromEntries(chosenBy(me)),
  quietHours: (_world, me) => quietHoursOf(me).quietHours,
  // Only these fields of the page are named, so a new one stays out of the copy until it is added
  // here.
  page: (_world, me) => {
    const { practisingSince, qualifications, links, order, show } = pageOf(me);
    const pastHandles = [...pastHandlesOf(me)];
    return { handle: me.handle, pastHandles, practisingSince, qualifications, links, order, show };
  },
  // As on one's own pages: numbers of papers and accounts end in their last digits.
  verification: (_world, me) => ({ ...verificationOf(me), credentials: credentialsOf(me) }),
  // Null when no payout account has been given.
  payouts: (_world, me) => payoutAccountOf(me).account,
  orders: (world, me) =>
    ordersOf(world)
      .filter(({ buyerId }) => buyerId === me.id)
      .map(orderView),
  // The buyer's id is taken off, since each plan here is the reader's.
  plans: (world, me) =>
    subscriptionsOf(world)
      .filter(({ buyerId }) => buyerId === me.id)
      .map(({ buyerId: _buyerId, ...plan }) => plan),
  credits: (_world, me) => walletOf(me),
  madeToOrder: madeToOrderOf,
  help: helpOf,
};
