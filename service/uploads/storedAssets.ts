import { readFileSync } from 'node:fs';
import { planOf } from '../creators/plans';
import { threadsOf } from '../direct/dmThreads';
import { keptFor } from '../frame/keptFor';
import { isBanned, may, mayRead, membershipOf, personBy } from '../world/access';
import { demoFile } from '../world/demoFiles';
import { pictureFacts, pictureFile } from '../world/pictures';
import { isSeenBy } from '../world/seenMessage';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

export interface StoredAsset {
  id: string;
  /** Null for pictures of the demo world. */
  ownerId: string | null;
  communityId: string | null;
  /** What the file is for, as its sender says. */
  purpose: string;
  filename: string;
  mimeType: string;
  sizeBytes: number;
  bytes: () => Uint8Array;
  createdAt: string;
  width?: number;
  height?: number;
  thumbhash?: string;
}

export const uploadsOf = keptFor((_world: World) => new Map<string, StoredAsset>());

export function assetBy(world: World, id: string): StoredAsset | undefined {
  const upload = uploadsOf(world).get(id);
  if (upload) return upload;
  const shared = { id, ownerId: null, communityId: null, createdAt: new Date(world.startedAt).toISOString() };
  const made = demoFile(id);
  if (made) {
    const { filename, mimeType, make } = made;
    const bytes = make();
    return { ...shared, filename, mimeType, purpose: 'message', sizeBytes: bytes.length, bytes: () => bytes };
  }
  const file = pictureFile(id);
  return file
    ? {
        ...shared,
        filename: 'photo.webp',
        mimeType: 'image/webp',
        bytes: () => readFileSync(file),
        ...pictureFacts(id)!,
      }
    : undefined;
}

/** Pictures that anyone may see by their key. */
const PUBLIC = ['avatar', 'community', 'cover', 'product_photo'];

export const isPublic = ({ purpose }: StoredAsset) => PUBLIC.includes(purpose);

/** For those alone whom the area that holds the file lets in: its buyers, its reviewers, the team. */
const CLOSED = [
  'product_file',
  'lesson',
  'class_file',
  'submission',
  'work_delivery',
  'credential',
  'support',
];

const holds = (messages: { attachments: { assetId: string }[] }[], id: string) =>
  messages.some(({ attachments }) => attachments.some(({ assetId }) => assetId === id));

/** Each area adds who may open the files that it holds. */
export const opensFiles: ((world: World, personId: string, asset: StoredAsset) => boolean)[] = [];

/** Attachments follow the message that carries them, also while that is held back; other files are for the community they belong to. */
export function mayOpen(world: World, personId: string, asset: StoredAsset): boolean {
  if (asset.ownerId === personId || isPublic(asset)) return true;
  if (opensFiles.some((opens) => opens(world, personId, asset))) return true;
  const reader = personBy(world, personId);
  if (asset.purpose === 'dm' || asset.purpose === 'message')
    return world.communities.some(
      (community) =>
        community.groups.some(
          (group) =>
            mayRead(community, group, personId) &&
            group.messages.some(
              (message) => holds([message], asset.id) && isSeenBy({ community, group }, message, reader),
            ),
        ) ||
        threadsOf(community).some(
          (thread) =>
            (thread.memberId === personId || may(community, personId, 'inbox.manage')) &&
            holds(thread.messages, asset.id),
        ),
    );
  if (CLOSED.includes(asset.purpose)) return false;
  const community = world.communities.find(({ id }) => id === asset.communityId);
  return !!community && !asset.purpose.startsWith('private') && !!membershipOf(community, personId);
}

const sizeOf = (world: World, id: string) =>
  uploadsOf(world).get(id)?.sizeBytes ?? pictureFacts(id)?.sizeBytes ?? 0;

/**
 * What the messages that stand in a community's chats take up, and what its creator's plan has room for. One of the
 * demo communities is full.
 */
export function chatStorageOf(world: World, community: StoredCommunity) {
  // Who is banned can delete nothing in their chat, and neither can the team.
  const threads = threadsOf(community).filter(({ memberId }) => !isBanned(community, memberId));
  const messages = [...community.groups, ...threads].flatMap<{
    attachments: { assetId: string }[];
  }>((chat) => chat.messages);
  const files = new Set(messages.flatMap(({ attachments }) => attachments.map(({ assetId }) => assetId)));
  const usedBytes = [...files].reduce((sum, id) => sum + sizeOf(world, id), 0);
  const { plan, chatMediaBytes } = planOf(personBy(world, community.creatorId));
  const limitBytes = chatMediaBytes[plan === 'free' ? 'free' : 'pro'];
  return { usedBytes, limitBytes: community.handle === 'respawn' ? usedBytes : limitBytes };
}
