import { WEB_URL } from '@/core/api/webUrl';

import { appPathFor } from './appPathFor';
import { communityRoute } from './itemPath';
import { pathOfLink } from './pathOfLink';

const PRODUCT_HOST = 'zelmora.app';

export const urlOf = (text: string) => (URL.canParse(text) ? new URL(text) : null);
const hostOf = (url: string) =>
  urlOf(url)
    ?.host.toLowerCase()
    .replace(/^www\./, '') ?? null;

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
  return appPathFor(url) ?? communityRoute(path) ?? (/^\/(?:community|discover)\/./.test(path) ? path : null);
}
