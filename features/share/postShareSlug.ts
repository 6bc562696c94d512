/*
 * Runs a post through a chain of refusals, from its group and community down to its author,
 * approval and dates; only a post that passes them all gets the word that postKind holds for its
 * kind. All its dates are held against the same now.
 */
import type { Community } from '@/contract/community';
import type { Group } from '@/contract/group';
import type { GroupMessage } from '@/contract/groupMessage';
import { platformTime } from '@/core/clock/platformTime';
import { postKind } from '@/core/posts/postKinds';

/**
 * A copyForwardEnabled that is not set counts as allowed: only an explicit false refuses here.
 */
const isPublic = ({ type, joinMode, archivedAt, productId, price, settings }: Group) =>
  type === 'broadcast' &&
  joinMode === 'open' &&
  !archivedAt &&
  !productId &&
  !price &&
  settings.copyForwardEnabled !== false;

type Shared = Pick<
  GroupMessage,
  'parentId' | 'moderationStatus' | 'publishedAt' | 'expiresAt' | 'archiveAt' | 'kind'
> & { author: Pick<GroupMessage['author'], 'isStaff'> };

/** Under which word a channel's post has a page that anyone can open; null when it has none. */
export function postShareSlug(
  message: Shared,
  group: Group | null | undefined,
  community: Community | null | undefined,
  now = platformTime(),
): 'post' | 'job' | null {
  const { author, parentId, moderationStatus, publishedAt, expiresAt, archiveAt, kind } = message;
  // A missing time is not over: without publishedAt a post is refused below, without expiresAt it
  // never runs out.
  const isOver = (time: string | null) => Boolean(time) && Date.parse(time!) <= now;
  if (!group || !community?.listedInSearch || !isPublic(group)) return null;
  if ((author && !author.isStaff) || parentId) return null;
  if (moderationStatus && moderationStatus !== 'approved') return null;
  if (!isOver(publishedAt) || isOver(expiresAt) || isOver(archiveAt)) return null;
  return postKind(kind).shareSlug;
}
