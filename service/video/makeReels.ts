/*
 * Lets a community's team create and edit reels. A new reel is stored as a draft or as scheduled,
 * and one meant to go out at once is then handed to publishReel. Both routes check staff rights
 * before they touch anything and answer with reelView, so the caller gets the state as it stands
 * after the change. An edit writes into the stored reel field by field, and a field missing from
 * the body stays as it was.
 */
import type { ReelAudience, ReelChange } from '@/contract/reelMaking';
import type { Reel } from '@/contract/reels';
import { checkOneOf, checkText, checkToCome } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { assetBy } from '../uploads/storedAssets';
import { groupBy, mustBeStaff } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { publishReel } from './publishReel';
import { reelView } from './reels';
import { reelsOf, type StoredReel } from './storedReels';

const AUDIENCES: readonly ReelAudience[] = ['everyone', 'members', 'groups'];

/**
 * Null and the empty string both give undefined without a check, which is how an edit takes a
 * caption away.
 */
const captionIn = (body: { caption?: string | null }) =>
  body.caption ? checkText(body, 'caption', { max: 2000 }) : undefined;

/** A film that this person has sent. */
function ownFilm(world: World, me: Person, assetId: string) {
  // An unknown id, somebody else's file and a file that is not a video get the same 404, so the
  // answer does not give away which it was.
  const asset = assetBy(world, assetId);
  return asset?.ownerId === me.id && asset.mimeType.startsWith('video/')
    ? asset.id
    : refuse(404, 'asset.not_found', 'File not found');
}

export function addReel(community: StoredCommunity, told: Partial<StoredReel> & { assetId: string }) {
  // What the caller passes is spread last and wins over these defaults, even where its value is
  // undefined: a body without cta stores undefined, not null.
  const reel: StoredReel = {
    id: nextId(),
    communityId: community.id,
    status: 'draft',
    hold: false,
    pinned: false,
    createdAt: new Date().toISOString(),
    views: 0,
    likes: 0,
    shares: 0,
    cta: null,
    captionLines: [],
    posterKey: null,
    likedBy: new Set(),
    comments: [],
    audience: 'everyone',
    groupIds: [],
    notifyMembers: false,
    paidPartnership: false,
    ...told,
  };
  reelsOf(community).push(reel);
  return reel;
}

function audienceIn(community: StoredCommunity, body: ReelChange) {
  const { groupIds = [] } = body;
  const audience = checkOneOf(body, 'audience', AUDIENCES);
  for (const groupId of groupIds) groupBy(community, groupId);
  // Group ids are kept for the other audiences too; they are just not required there.
  if (audience === 'groups' && !groupIds.length)
    refuseFields({ path: ['groupIds'], code: 'too_small', origin: 'array', minimum: 1 });
  return { audience, groupIds };
}

on('POST /v1/communities/{communityId}/reels', ({ world, me, path, body, origin }) => {
  const community = mustBeStaff(world, me, path.communityId);
  const { scheduledAt, draft } = body;
  checkToCome(body, 'scheduledAt');
  // The film, caption and audience are checked while this argument is built, before addReel stores
  // anything, so a refusal here leaves no half-made reel behind.
  const reel = addReel(community, {
    assetId: ownFilm(world, me, body.assetId),
    caption: captionIn(body),
    posterKey: body.coverAssetId,
    ...audienceIn(community, body),
    notifyMembers: Boolean(body.notifyMembers),
    paidPartnership: Boolean(body.paidPartnership),
    cta: body.cta,
    ...(scheduledAt && !draft && { status: 'scheduled', scheduledAt, plannedBy: me.id }),
  });
  // A body with both scheduledAt and draft stays a draft and its time is dropped. With neither,
  // the reel goes out now.
  if (reel.status === 'draft' && !draft) publishReel(world, community, reel);
  return reelView(world, reel, me, origin);
});

/** For the team, whatever its state. */
export function reelToEdit(world: World, me: Person, path: { communityId: string; reelId: string }) {
  const community = mustBeStaff(world, me, path.communityId);
  const reel =
    reelsOf(community).find(({ id }) => id === path.reelId) ??
    refuse(404, 'reel.not_found', 'This is no longer there');
  return { community, reel };
}

on('PATCH /v1/communities/{communityId}/reels/{reelId}', ({ world, me, path, body, origin }): Reel => {
  const { community, reel } = reelToEdit(world, me, path);
  const { scheduledAt, draft } = body;
  checkToCome(body, 'scheduledAt');
  // Audience and groups change together: groupIds without an audience is ignored, and an audience
  // sent without groupIds empties the stored list.
  if (body.audience !== undefined) Object.assign(reel, audienceIn(community, body));
  if (body.caption !== undefined) reel.caption = captionIn(body);
  if (body.coverAssetId !== undefined) reel.posterKey = body.coverAssetId;
  if (body.cta !== undefined) reel.cta = body.cta;
  if (body.paidPartnership !== undefined) reel.paidPartnership = Boolean(body.paidPartnership);
  if (body.pinned !== undefined) reel.pinned = Boolean(body.pinned);
  // Members hear of a reel once.
  if (body.notifyMembers !== undefined && reel.status !== 'published')
    reel.notifyMembers = Boolean(body.notifyMembers);
  if (draft || scheduledAt)
    Object.assign(reel, {
      status: draft ? 'draft' : 'scheduled',
      scheduledAt: draft ? undefined : scheduledAt,
      plannedBy: me.id,
      publishedAt: undefined,
    });
  // Asking for the status it already has does nothing, so publishing twice keeps the first
  // publishedAt. This runs after the planning step above, so a body with both a time and
  // 'published' goes out now, and publishReel clears the time.
  if (body.status && checkOneOf(body, 'status', ['published', 'archived']) !== reel.status) {
    if (body.status === 'published') publishReel(world, community, reel);
    else Object.assign(reel, { status: 'archived', scheduledAt: undefined });
  }
  return reelView(world, reel, me, origin);
});
