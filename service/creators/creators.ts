/*
 * Answers for a person's public page, for the tax details of the signed-in person and for a bank's
 * name by its code. The page begins with a handle: it finds the person, narrows their communities
 * to those the reader may find, and works out reviews, offers, numbers and languages from that
 * narrowed list. The person's own choice of blocks then decides which parts are filled. Reading a
 * page also writes to it, since visits are kept with the stored page.
 */
import type { CreatorPublicProfile } from '@/contract/creator';
import type { PageBlockKey } from '@/contract/profile';
import { checkGstin } from '../frame/checkGstin';
import { on, onOpen } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { summaryOf } from '../communities/communities';
import { creatorBy } from './creatorBy';
import { numbersOf, pageOffersOf } from './pageOffers';
import { doorPriceOf } from '../money/groupPlans';
import { experienceOf, featuredOf, pageOf, runBy, shownBlocks } from './profile';
import { reviewsOf } from './reviews';
import { mayFind } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { checkedCredentialsOf, CREDENTIAL_LABELS, sebiOf } from '../verification/storedCredentials';
import { bankOf } from './bankOf';
import { gstinOf } from './gstinOf';

const runs = (world: World, person: Person) =>
  world.communities.filter(({ creatorId }) => creatorId === person.id);

/**
 * Limits only the list that is sent. The numbers are worked out from all the reviews, so the cut
 * must stay after them.
 */
const MOST_REVIEWS = 50;

const isFinance = (world: World, person: Person) =>
  runs(world, person).some(({ niche }) => niche === 'trading_finance');

onOpen('GET /v1/creators/{handle}/profile', ({ world, me, path, origin }): CreatorPublicProfile => {
  const creator = creatorBy(world, path.handle);
  const { qualifications, links, seen } = pageOf(creator);
  // Looking at your own page is no visit. A reader who is not signed in has no id, so theirs
  // counts.
  if (me?.id !== creator.id) seen.views.push(new Date().toISOString());
  const all = runBy(world, creator);
  // Taken from all communities, not from those the reader may find: somebody whose communities are
  // all hidden from this reader is still shown as a creator, with an empty list.
  const isCreator = all.length > 0;
  // Its creator looks at it to know what strangers see.
  const reader = me?.id === creator.id ? undefined : me?.id;
  const running = all.filter((community) => mayFind(community, reader));
  const blocks = isCreator ? shownBlocks(creator) : (['links'] as const);
  const shows = (key: PageBlockKey) => blocks.some((shown) => shown === key);
  const reviews = reviewsOf(world, running);
  const communities = running.map((community) => {
    const { id, name, avatarKey, memberCount, theme } = summaryOf(world, community);
    const groups = community.groups
      .filter(({ access, archivedAt }) => access.listedOnProfile && !archivedAt)
      .map(({ type, price }) => ({
        type,
        pricePaise: price?.pricePaise ?? null,
        interval: price?.interval ?? null,
      }));
    return {
      id,
      name,
      avatarKey,
      memberCount: community.memberCountHidden ? 0 : memberCount,
      theme,
      price: doorPriceOf(community),
      asksFirst: community.entry === 'approval',
      groups,
    };
  });
  // Adds up the counts as shown, where a hidden one is already 0. With 120 members in one
  // community and 80 hidden in another the sum is 120, so it does not give the hidden number away.
  const members = communities.reduce((sum, { memberCount }) => sum + memberCount, 0);
  return {
    handle: creator.handle!,
    kind: isCreator ? 'creator' : 'member',
    avatarKey: creator.avatarKey,
    blocks: [...blocks],
    featured: (shows('featured') && featuredOf(world, creator, origin)) || null,
    reviews: shows('reviews') ? reviews.slice(0, MOST_REVIEWS) : [],
    offers: shows('offers') || shows('call') ? pageOffersOf(world, running) : null,
    numbers: isCreator ? numbersOf(creator, running, members, reviews) : null,
    profile: {
      displayName: creator.displayName,
      bio: creator.bio,
      experienceYears: experienceOf(creator) || null,
      qualifications,
      credentials: checkedCredentialsOf(creator).map(({ type, givenBy, issuedYear, validUntil }) => ({
        type,
        label: CREDENTIAL_LABELS[type],
        givenBy,
        issuedYear,
        validUntil,
      })),
      sebiRegistrationNo: sebiOf(creator)?.number ?? null,
      verified: creator.verified,
    },
    languages: isCreator ? [...new Set(running.flatMap((community) => community.languages))] : [],
    links: shows('links') ? links : [],
    communities,
  };
});

const complianceOf = (world: World, me: Person) => ({
  gstin: gstinOf(me).gstin,
  isFinanceCreator: isFinance(world, me),
});

on('GET /v1/me/compliance', ({ world, me }) => complianceOf(world, me));

// Null clears the number; anything else, a missing field too, goes through the check first. The
// write goes to the object that gstinOf keeps, which complianceOf reads again for the answer.
on('PATCH /v1/me/compliance', ({ world, me, body }) => {
  gstinOf(me).gstin = body.gstin === null ? null : checkGstin(body, 'compliance.gstin');
  return complianceOf(world, me);
});

on('GET /v1/me/ifsc/{ifsc}', ({ path }) => ({
  bankName: bankOf(path.ifsc) ?? refuse(404, 'ifsc.not_found', 'No bank has this code'),
}));
