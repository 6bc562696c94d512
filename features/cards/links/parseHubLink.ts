/*
 * Sorts a web address by what it points at. parseHubLink turns away what is no web link, asks
 * ownPathOf for the path on the product's own hosts and hands that to linkOfPath. An address
 * elsewhere becomes a web result, with its YouTube id if it has one.
 */
import { isAppSegment, parseItemPath } from '@/auth/links/itemPath';
import { ownPathOf } from '@/auth/links/ownPageOf';

import { isWebLink } from './hubLinkOf';

export type ParsedHubLink =
  | { t: 'web'; url: string; youtube: string | null }
  | { t: 'communityId'; id: string }
  | { t: 'invite'; code: string }
  | { t: 'handle'; handle: string }
  | { t: 'group' | 'job'; handle: string; id: string }
  | { t: 'astrology'; handle: string; id: string; slug: 'consult' | 'report' };

/**
 * The v parameter may follow others but must come before a #, and an id has six characters or
 * more.
 */
const YOUTUBE =
  /^https?:\/\/(?:(?:www\.|m\.)?youtube\.com\/(?:watch\?(?:[^#]*&)?v=|(?:shorts|embed|live)\/)|youtu\.be\/)([\w-]{6,})/i;

export const youtubeId = (url: string) => YOUTUBE.exec(url)?.[1] ?? null;

function linkOfPath(path: string): ParsedHubLink | null {
  const communityId = /^\/communities\/([\da-f-]{36})(?:\/|$)/i.exec(path)?.[1];
  if (communityId) return { t: 'communityId', id: communityId };
  const code = /^\/j\/([^/?#]+)\/?$/.exec(path)?.[1];
  if (code) return { t: 'invite', code };
  const name = /^\/@?([\w.-]+)\/?$/.exec(path)?.[1];
  // A single segment ends the search here: an app word such as Courses gives null, not a handle.
  if (name) return isAppSegment(name) ? null : { t: 'handle', handle: name };
  const item = parseItemPath(path);
  if (!item) return null;
  const { slug, handle, id } = item;
  if (slug === 'group' || slug === 'job') return { t: slug, handle, id };
  return slug === 'consult' || slug === 'report' ? { t: 'astrology', handle, id, slug } : null;
}

/** What a web address names. `webHost` is the product's host in this build, beside its usual one. */
export function parseHubLink(url: string, webHost?: string | null): ParsedHubLink | null {
  if (!isWebLink(url)) return null;
  // Borrows the address's own protocol, so that only the host can set the two apart.
  const path = ownPathOf(url, webHost ? `${new URL(url).protocol}//${webHost}` : '');
  return path === null ? { t: 'web', url, youtube: youtubeId(url) } : linkOfPath(path);
}

export const isIdLink = (url: string | null | undefined, webHost?: string | null) =>
  parseHubLink(url ?? '', webHost)?.t === 'communityId';
