import { isItemSlug } from '@/auth/links/itemKinds';
import { itemShareUrl } from '@/auth/links/itemShareUrl';
import { pageShareUrl } from '@/media/sharing/cards/shareCardUrl';

import type { ShareRequest } from './openShare';

/** Something of a community that a screen wants to share. */
export interface ItemShareInput {
  /** Its kind, as links spell it. */
  slug: string;
  id: string;
  title: string;
  /** In place of the usual sentence. */
  message?: string;
  /** In place of "item". */
  kind?: string;
  sub?: string;
  job?: ShareRequest['job'];
}

interface ItemShare {
  webUrl: string;
  handle: string;
  share: ItemShareInput;
  message: string;
  itemKind: string;
  /** The sharer's invite code. */
  ref?: string | null;
}

export function itemShareRequest({ webUrl, handle, share, message, itemKind, ref }: ItemShare): ShareRequest {
  const { slug, id, title, kind = itemKind, sub, job } = share;
  return {
    card: { handle, slug, id },
    kind,
    title,
    message,
    url: itemShareUrl({ webUrl, handle, slug, id, title, ref }),
    ...(sub !== undefined && { sub }),
    ...(job && { job }),
    ...(isItemSlug(slug) && { item: { slug, id } }),
  };
}

export const itemShareInput = (
  slug: string,
  { id, title }: { id: string; title: string },
  extra: Partial<ItemShareInput> = {},
): ItemShareInput => ({ slug, id, title, ...extra });

interface SavedEntry {
  kind: string;
  id: string;
  title: string;
  communityId?: string | null;
  membersOnly?: boolean;
}

/** What of the saved list can be shared. A consult is the community's, whoever saved it. */
export function savedShareInput(
  { kind, id, title, communityId, membersOnly }: SavedEntry,
  consultTitle: (title: string) => string,
): ItemShareInput | null {
  if (membersOnly) return null;
  if (kind === 'product' || kind === 'reel') return { slug: kind, id, title };
  return kind === 'consult' && communityId
    ? { slug: kind, id: communityId, title: consultTitle(title) }
    : null;
}

interface PostLabels {
  post: string;
  message: (community: string) => string;
}

/** A post without a page of its own is shared as its community's page. */
export function memberPostShare(
  { body }: { body?: string | null },
  { name, handle }: { name: string; handle: string },
  labels: PostLabels,
  webUrl?: string,
): ShareRequest {
  const [firstLine = ''] = (body ?? '').trim().split('\n');
  return {
    card: { handle },
    kind: labels.post,
    title: firstLine.slice(0, 120) || labels.post,
    message: labels.message(name),
    url: pageShareUrl(handle, { webUrl }),
    sub: name,
  };
}
