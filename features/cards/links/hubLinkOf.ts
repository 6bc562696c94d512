import { appPathFor } from '@/auth/links/appPathFor';
import { communityRoute, parseItemPath } from '@/auth/links/itemPath';
import { pathOfLink } from '@/auth/links/pathOfLink';
import { WEB_URL } from '@/core/api/webUrl';

/** A link into the app whose thing a post can show as a card. */
export type HubLink =
  | { kind: 'short'; code: string; url: string }
  | { kind: 'paidChat'; communityId: string; url: string }
  | { kind: 'batch' | 'madeToOrder'; id: string; url: string };

const PRODUCT_HOST = 'zelmora.app';

const urlOf = (text: string) => (URL.canParse(text) ? new URL(text) : null);
const hostOf = (url: string) =>
  urlOf(url)
    ?.host.toLowerCase()
    .replace(/^www\./, '') ?? null;

export const isWebLink = (url: string) => /^https?:$/.test(urlOf(url)?.protocol ?? '');

/** The path of a link to the product's own pages. */
export function ownPathOf(url: string, base: string) {
  const host = hostOf(url);
  const isOwn = host !== null && (host === PRODUCT_HOST || host === hostOf(base));
  return isOwn ? (urlOf(url)?.pathname ?? null) : null;
}

/** The app's page for a link to the product: an invite, an item, a community's short name, or a copied address. */
export function ownPageOf(url: string, base: string = WEB_URL) {
  const path = ownPathOf(url, base) && pathOfLink(url);
  if (!path) return null;
  return appPathFor(url) ?? communityRoute(path) ?? (path.startsWith('/community/') ? path : null);
}

export function hubLinkOfPath(fullPath: string, url: string): HubLink | null {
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
