import { openRoute, parseItemPath } from './itemPath';

const SCHEME = /^[a-z][a-z0-9+.-]*:\/\//i;

/** An address as path and query; null when it is no web address. */
function splitAddress(address: string): { path: string; query: string } | null {
  if (SCHEME.test(address)) {
    if (!URL.canParse(address)) return null;
    const { protocol, pathname, search } = new URL(address);
    return /^https?:$/.test(protocol) ? { path: pathname, query: search } : null;
  }
  const at = address.indexOf('?');
  return at < 0 ? { path: address, query: '' } : { path: address.slice(0, at), query: address.slice(at) };
}

/** The app's page for one of our own web links, given whole or as a path; null for every other address. */
export function appPathFor(address: string): string | null {
  const parts = splitAddress(address);
  if (!parts) return null;
  const { path, query } = parts;
  const invite = /^\/j\/([^/?#]+)\/?$/.exec(path);
  if (invite) return `/join/${invite[1]}${query}`;
  const short = /^\/s\/([a-z0-9]{5,7})\/?$/i.exec(path);
  if (short) return `/s/${short[1]}`;
  const handle = /^\/@([^/?#]+)\/?$/.exec(path);
  if (handle) return `/discover/${handle[1]}`;
  const item = parseItemPath(path);
  return item && openRoute(item, new URLSearchParams(query).get('ref'));
}
