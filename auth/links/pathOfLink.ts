import { WEB_URL } from '@/core/api/webUrl';

/** Path and query of a link to our web site; null for the bare site and for what is no link. */
export function pathOfLink(link: string): string | null {
  if (!URL.canParse(link, WEB_URL)) return null;
  const { pathname, search } = new URL(link, WEB_URL);
  return pathname.length > 1 ? pathname + search : null;
}
