/*
 * Recognises links to four kinds of scheduled things on a creator's page, and gives null for
 * everything else.
 */
import { ownPathOf } from '@/auth/links/ownPageOf';
import { WEB_URL } from '@/core/api/webUrl';
import { oneOf } from '@/core/posts/payloadFields';

import { isWebLink } from './hubLinkOf';

const SLUGS = ['batch', 'live', 'tournament', 'giveaway'] as const;

export interface V7cBLink {
  handle: string;
  slug: (typeof SLUGS)[number];
  id: string;
}

/** A link to something of a creator that takes place at a time. */
export function v7cBLinkOf(url: string | null | undefined, base: string): V7cBLink | null {
  const path = url && isWebLink(url) ? ownPathOf(url, base) : null;
  // The id is checked only as 36 hex digits or hyphens. An "@" before the handle is optional and
  // is not kept.
  const [, handle, kind, id] = /^\/@?([\w.-]+)\/([a-z]+)\/([\da-fA-F-]{36})\/?$/.exec(path ?? '') ?? [];
  const slug = oneOf(SLUGS, kind);
  return handle && slug && id ? { handle: handle.toLowerCase(), slug, id } : null;
}

export const v7cBUrlOf = (url: string | null | undefined) => (url && v7cBLinkOf(url, WEB_URL) ? url : null);
