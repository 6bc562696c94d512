import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { WEB_URL } from '@/core/api/webUrl';
import { withTimeout } from '@/core/launch/withTimeout';

/** Nobody waits longer for a share window: the long link works as well. */
const LONGEST_WAIT_MS = 4000;

const known = new Map<string, Promise<string>>();

/** Our own links to things have ids in them; invites, short links and pages of people are short already. */
const isLong = (url: string) => url.startsWith(`${WEB_URL}/`) && url.slice(WEB_URL.length + 1).length > 24;

async function shorten(url: string) {
  const target = url.slice(WEB_URL.length);
  const { code } = await withTimeout(
    answerOf(api.POST('/v1/share-links', { body: { target } })),
    LONGEST_WAIT_MS,
  );
  return `${WEB_URL}/s/${code}`;
}

/** The short form of a link to share; the link itself where there is none. */
export function shortShareUrl(url: string): Promise<string> {
  if (!isLong(url)) return Promise.resolve(url);
  const short =
    known.get(url) ??
    shorten(url).catch(() => {
      known.delete(url);
      return url;
    });
  known.set(url, short);
  return short;
}

const LINKS = /https?:\/\/[^\s<>"]*[^\s<>".,;:!?)\]'’।]/g;

/** The same text with short links. */
export async function shortenLinksIn(message: string): Promise<string> {
  const short = await Promise.all((message.match(LINKS) ?? []).map(shortShareUrl));
  return message.replace(LINKS, () => short.shift()!);
}
