/*
 * Sorts a link by its path into one of the things a post can show as a card, or null. hubLinkOf
 * takes a whole address and first asks for its path within the app; hubLinkOfPath serves callers
 * that have the path already.
 */
import { parseItemPath } from '@/auth/links/itemPath';
import { ownPathOf, urlOf } from '@/auth/links/ownPageOf';
import { WEB_URL } from '@/core/api/webUrl';

/** A link into the app whose thing a post can show as a card. */
export type HubLink =
  | { kind: 'short'; code: string; url: string }
  | { kind: 'paidChat'; communityId: string; url: string }
  | { kind: 'batch' | 'madeToOrder'; id: string; url: string };

export const isWebLink = (url: string) => /^https?:$/.test(urlOf(url)?.protocol ?? '');

export function hubLinkOfPath(fullPath: string, url: string): HubLink | null {
  // Closing slashes go first, as the patterns match to the end: "/s/Ab3xY/" gives the code
  // "Ab3xY".
  const path = fullPath.replace(/\/+$/, '');
  const code = /^\/s\/([A-Za-z\d]{5,7})$/.exec(path)?.[1];
  if (code) return { kind: 'short', code, url };
  const communityId = /^\/communities\/([^/]+)\/dm$/.exec(path)?.[1];
  if (communityId) return { kind: 'paidChat', communityId, url };
  const item = parseItemPath(path);
  if (item?.slug === 'batch') return { kind: 'batch', id: item.id, url };
  return item?.slug === 'style' ? { kind: 'madeToOrder', id: item.id, url } : null;
}

export function hubLinkOf(url: string, base: string = WEB_URL): HubLink | null {
  const path = urlOf(base) && ownPathOf(url, base);
  return path ? hubLinkOfPath(path, url) : null;
}
