/*
 * Serves reels to those who watch them and to the team that looks after them: feed, single reels,
 * likes, shares and comments. Routes for a single reel find it through findReel, so whether
 * somebody may see it is settled before anything is read or changed. Reels go out through
 * reelView, which holds back what is for the server alone. Likes, shares and comments are kept on
 * the stored reel itself, and saved reels are looked up here by the same rule of sight.
 */
import type { NicheKey } from '@/contract/niche';
import type { Reel } from '@/contract/reels';
import type { AnswerOf } from '../frame/AnswerOf';
import { mustMaySay } from '../chat/mustKeepRules';
import { checkText } from '../frame/checkField';
import { noteKey } from '../frame/clientKeys';
import { nextId } from '../frame/ids';
import { inRupees } from '../frame/inRupees';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { say } from '../frame/words';
import { isGone, productsOf, SOLD_OUT } from '../market/storedProducts';
import { hasSaved, savedThings } from '../people/saves';
import {
  communityBy,
  isBanned,
  isStaff,
  may,
  membershipOf,
  mustBeStaff,
  mySide,
  personBy,
} from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { signedUrl } from './signedUrl';
import { commentViews, heardBy, type StoredComment } from './storedComments';
import { isOut, maySeeReel, reelsOf, type StoredReel } from './storedReels';

/** Who is banned no longer speaks here. */
const commentsFor = (me: Person, community: StoredCommunity, { comments }: StoredReel) =>
  heardBy(me, community, comments).filter(({ authorId }) => !isBanned(community, authorId));

/** Its button named a price when it was made. What is no longer sold has none. */
function ctaNow(community: StoredCommunity, { cta }: StoredReel, { locale }: Person) {
  // Other kinds of button, and no button at all, pass through as they are.
  if (cta?.kind !== 'product') return cta;
  const product = productsOf(community).find(({ id, status }) => id === cta.id && status === 'active');
  const price =
    product && (isGone(community, product) ? say(SOLD_OUT, locale) : inRupees(product.pricePaise));
  // Replaces just an amount at the very end of the label. A label ending in "₹499" ends in today's
  // price, or in the sold-out words; one without an amount at its end stays the same. Without an
  // active product there is no price, and the button goes.
  return price ? { ...cta, label: cta.label.replace(/₹[\d,.]+$/, price) } : null;
}

export function reelView(
  world: World,
  reel: StoredReel,
  me: Person,
  origin: string,
): AnswerOf<StoredReel, Reel> {
  // What is named here and not used below never reaches the reader: who liked it, the raw
  // comments, the audience with its groups, and who planned it. A new private field on StoredReel
  // has to be taken out here as well, or the rest spread sends it along.
  const { assetId, posterKey, likedBy, comments: _said, ...stored } = reel;
  const {
    audience: _for,
    groupIds: _groups,
    notifyMembers: _tell,
    plannedBy: _planner,
    paidPartnership,
    ...rest
  } = stored;
  const community = communityBy(world, reel.communityId);
  const { handle, name, creatorId } = community;
  return {
    ...rest,
    ...(paidPartnership && { paidPartnership }),
    cta: ctaNow(community, reel, me),
    comments: commentsFor(me, community, reel).length,
    viewer: { liked: likedBy.has(me.id), saved: hasSaved(me, 'reel', reel.id) },
    community: { handle, name, creatorName: personBy(world, creatorId).displayName },
    playback: {
      status: 'ready',
      url: signedUrl(world, assetId, origin),
      ...(posterKey && { thumbnailUrl: `${origin}/v1/public/assets/${posterKey}` }),
    },
  };
}

const myCommunities = (world: World, me: Person) =>
  world.communities.filter((each) => membershipOf(each, me.id) || isStaff(each, me.id));

/** Topics that go together: who follows one may like reels on another. */
const AKIN: readonly (readonly NicheKey[])[] = [
  ['fitness', 'cooking'],
  ['exam_prep', 'careers', 'ai_tools'],
  ['lifestyle_fashion', 'parenting_kids'],
];

/** Other communities that everybody can find, on the topics of mine. */
function akinCommunities(world: World, me: Person) {
  const mine = myCommunities(world, me);
  // A topic stands for its whole row: a fitness community gives both 'fitness' and 'cooking',
  // since flatMap unpacks the row. A topic that is in no row stands for itself.
  const topics = mine.flatMap(({ niche }) => AKIN.find((akin) => niche && akin.includes(niche)) ?? niche);
  return world.communities.filter(
    (each) =>
      !mine.includes(each) &&
      each.listedInSearch &&
      each.communityStatus !== 'suspended' &&
      !isBanned(each, me.id) &&
      topics.includes(each.niche),
  );
}

/**
 * For people from outside the community, being out is not enough: a reel for members or for groups
 * stays hidden from them.
 */
const forAll = (reel: StoredReel) => isOut(reel) && reel.audience === 'everyone';

/** The team also sees what is not out; guests see what is for everybody. */
const findReel = (world: World, me: Person, reelId: string) =>
  [
    ...myCommunities(world, me).flatMap((community) =>
      reelsOf(community).filter((reel) => maySeeReel(community, reel, me.id)),
    ),
    ...akinCommunities(world, me).flatMap((community) => reelsOf(community).filter(forAll)),
  ].find(({ id }) => id === reelId);

/**
 * A reel that does not exist and one this person may not see give the same answer.
 */
const myReel = (world: World, me: Person, reelId: string) =>
  findReel(world, me, reelId) ?? refuse(404, 'reel.not_found', 'This is no longer there');

const mostWatched = (a: StoredReel, b: StoredReel) => b.views - a.views;
/**
 * A reel that is not out has no publishedAt and is placed by the time it was made. ISO times sort
 * correctly as text.
 */
const newestFirst = (a: StoredReel, b: StoredReel) =>
  (b.publishedAt ?? b.createdAt).localeCompare(a.publishedAt ?? a.createdAt);

// Goes through findReel and not myReel, because a saved reel that has since gone out of sight
// should give undefined here and not refuse the whole request.
savedThings.reel = (world, me, id) => {
  const reel = findReel(world, me, id);
  if (!reel) return undefined;
  const community = communityBy(world, reel.communityId);
  const creator = personBy(world, community.creatorId);
  return {
    title: reel.caption?.split('\n')[0] ?? '',
    where: community.name,
    communityId: community.id,
    creatorName: creator.displayName,
    creatorAvatarKey: creator.avatarKey,
    pricePaise: null,
  };
};

on('GET /v1/reels/feed', ({ world, me, query, origin }) => {
  // With a communityId the feed is that community alone, and mySide decides on access; without
  // one, suspended communities are left out.
  const from = query.communityId
    ? [mySide(world, me, query.communityId)]
    : myCommunities(world, me).filter(({ communityStatus }) => communityStatus !== 'suspended');
  const inOrder = query.sort === 'watched' ? mostWatched : newestFirst;
  const all = from
    .flatMap((community) =>
      reelsOf(community).filter((reel) => isOut(reel) && maySeeReel(community, reel, me.id)),
    )
    .toSorted(inOrder);
  // The reels of other communities are sorted among themselves and added at the end, so even a
  // newer one comes after the last reel of one's own communities.
  if (!query.communityId)
    all.push(...akinCommunities(world, me).flatMap(reelsOf).filter(forAll).toSorted(inOrder));
  // The cursor is the id of the last reel already sent. If that is at index 9, findIndex gives 9
  // and the page starts at 10; with 25 reels and a limit of 10 it ends at 19, and as 20 < 25 there
  // is a next cursor. No cursor, or one that is no longer in the list, gives -1 + 1 = 0, the top.
  const start = all.findIndex(({ id }) => id === query.cursor) + 1;
  // A missing, zero or unreadable limit falls back to 10.
  const page = all.slice(start, start + (Number(query.limit) || 10));
  return {
    reels: page.map((reel) => reelView(world, reel, me, origin)),
    nextCursor: start + page.length < all.length ? page.at(-1)?.id : null,
  };
});

on('GET /v1/reels/{reelId}', ({ world, me, path, origin }) =>
  reelView(world, myReel(world, me, path.reelId), me, origin),
);

function setLiked(reel: StoredReel, me: Person, liked: boolean) {
  // Has to come before the set changes, since it compares the old state with the new. A second
  // like finds the person there already and adds nothing; taking back a like never given subtracts
  // nothing.
  if (reel.likedBy.has(me.id) !== liked) reel.likes += liked ? 1 : -1;
  reel.likedBy[liked ? 'add' : 'delete'](me.id);
  return { liked, likes: reel.likes };
}

on('POST /v1/reels/{reelId}/like', ({ world, me, path }) =>
  setLiked(myReel(world, me, path.reelId), me, true),
);

on('DELETE /v1/reels/{reelId}/like', ({ world, me, path }) =>
  setLiked(myReel(world, me, path.reelId), me, false),
);

/** Strangers write here, too, whom nobody can put out. */
const looksAfter = (community: StoredCommunity, { id }: Person) =>
  may(community, id, 'posts.manage') || may(community, id, 'moderation.review');

/**
 * mayDelete follows the same rule as the DELETE route below; change both together, or the button
 * and the answer will disagree.
 */
const viewsOf = (world: World, community: StoredCommunity, said: StoredComment[], me: Person) =>
  commentViews(world, community, said, me).map((comment) => ({
    ...comment,
    mayDelete: comment.mine || looksAfter(community, me),
  }));

on('GET /v1/reels/{reelId}/comments', ({ world, me, path }) => {
  const reel = myReel(world, me, path.reelId);
  const community = communityBy(world, reel.communityId);
  return { comments: viewsOf(world, community, commentsFor(me, community, reel), me) };
});

on('DELETE /v1/reels/{reelId}/comments/{commentId}', ({ world, me, path }) => {
  const reel = myReel(world, me, path.reelId);
  const comment = reel.comments.find(({ id }) => id === path.commentId);
  // A comment that is not there is let through: the filter then removes nothing and the answer is
  // still ok, so a repeated delete does not fail.
  if (comment && comment.authorId !== me.id && !looksAfter(communityBy(world, reel.communityId), me))
    refuse(403, 'message.not_yours', 'Only the author can delete this');
  reel.comments = reel.comments.filter((each) => each !== comment);
  return { ok: true };
});

on('POST /v1/reels/{reelId}/comments', ({ world, me, path, body }) => {
  // This is the reel's own array, so the push below is what stores the comment.
  const { communityId, comments } = myReel(world, me, path.reelId);
  const text = checkText(body, 'body', { max: 1000 });
  mustMaySay(communityBy(world, communityId), me, text);
  const comment = {
    id: nextId(),
    authorId: me.id,
    body: text,
    createdAt: new Date().toISOString(),
  };
  comments.push(comment);
  noteKey(me, comment.id, body);
  return viewsOf(world, communityBy(world, communityId), [comment], me)[0]!;
});

on('POST /v1/reels/{reelId}/share', ({ world, me, path }) => {
  const reel = myReel(world, me, path.reelId);
  // Counts calls, not people: the same person sharing twice adds two.
  reel.shares += 1;
  return { reelId: reel.id, shares: reel.shares };
});

on('GET /v1/communities/{communityId}/reels', ({ world, me, path, origin }) => {
  const community = mustBeStaff(world, me, path.communityId);
  // Pinned reels come first: for a pinned b and an unpinned a this gives 1 - 0 = 1, which puts b
  // ahead. Equal pins give 0, and the date decides. toSorted leaves the stored order alone.
  const reels = reelsOf(community).toSorted(
    (a, b) => Number(b.pinned) - Number(a.pinned) || newestFirst(a, b),
  );
  return { reels: reels.map((reel) => reelView(world, reel, me, origin)) };
});

on('GET /v1/communities/{communityId}/reels/providers', ({ world, me, path }) => {
  mySide(world, me, path.communityId);
  return { video: 'fake', live: 'fake' };
});
