import { isShareSlug, type ShareSlug } from './itemKinds';

/** A link to one thing of a creator or community. */
export interface ItemLink {
  handle: string;
  slug: ShareSlug;
  id: string;
}

/** First parts of paths that belong to the app or the web site: nobody has one of them as a handle. */
const APP_SEGMENTS: ReadonlySet<string> = new Set(
  (
    'community communities whats-on courses discover join j s open me buy growth community-suspended ' +
    'community-banned help hub subscriptions invoices credentials verification qr-login kit kit-offers paid ' +
    'start sign-in sign-up verify forgot-password earnings calls inbox pay certificates ' +
    'saved profile language devices appearance storage notifications orders purchases credits privacy topics'
  ).split(' '),
);

export const isAppSegment = (word: string) => APP_SEGMENTS.has(word.toLowerCase());

const OWN_PATH = /^\/([a-z0-9_.]{3,30})\/?(\?[^#]*)?$/i;
const ITEM_PATH = /^\/@?([\w.-]+)\/([a-z]+)\/([^/?#]+)\/?$/;
const OPEN_ROUTE = /^\/open\/([a-z]+)\/([^/?#]+)(?:\?([^#]*))?(?:#.*)?$/;

export function decodeOr(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** Reads `/{handle}/{kind}/{id}`. */
export function parseItemPath(path: string): ItemLink | null {
  const [, handle, kind, id] = ITEM_PATH.exec(path) ?? [];
  if (!handle || !kind || !id || APP_SEGMENTS.has(handle.toLowerCase())) return null;
  const slug = kind === 'events' ? 'event' : kind;
  return isShareSlug(slug) ? { handle, slug, id: decodeOr(id) } : null;
}

/** Where the app opens `/{handle}`, the link that a community shares. For paths that are no page of the app. */
export function communityRoute(path: string | null) {
  const [, name, query = ''] = OWN_PATH.exec(path ?? '') ?? [];
  const handle = name?.toLowerCase();
  return handle && !APP_SEGMENTS.has(handle) ? `/discover/${handle}${query}` : null;
}

/** Where the app opens an item link. */
export function openRoute({ handle, slug, id }: ItemLink, ref?: string | null) {
  const query = new URLSearchParams({ handle, ...(ref && { ref }) });
  return `/open/${slug}/${encodeURIComponent(id)}?${query}`;
}

/** Reads such a route back. */
export function linkedItemOf(route: string | null | undefined) {
  const [, slug, id, query] = OPEN_ROUTE.exec(route ?? '') ?? [];
  if (!isShareSlug(slug) || !id) return null;
  const params = new URLSearchParams(query);
  return { slug, id: decodeOr(id), handle: params.get('handle'), ref: params.get('ref') };
}
