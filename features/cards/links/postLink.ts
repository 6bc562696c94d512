import type { GroupMessage } from '@/contract/groupMessage';

/** A web page as a post shows it. */
export interface LinkPreview {
  url: string;
  site: string;
  title: string | null;
  imageUrl: string | null;
}

const textOr = (value: unknown) => (typeof value === 'string' ? value : null);

export function linkPreviewOf(payload: GroupMessage['payload']): LinkPreview | null {
  const link = payload?.link as Record<string, unknown> | null | undefined;
  const [url, site] = [textOr(link?.url), textOr(link?.site)];
  if (url === null || site === null) return null;
  return { url, site, title: textOr(link?.title), imageUrl: textOr(link?.imageUrl) };
}

/** A web address in a text, without the punctuation behind it. */
const ADDRESS = /(https?:\/\/[^\s)]*[^\s).,;:!?।'"’”])/i;

/** The first address of a text. */
export const addressIn = (text: string | null | undefined) => ADDRESS.exec(text ?? '')?.[0] ?? null;

/** A text cut at its addresses: every second part is one. */
export const splitAddresses = (text: string) => text.split(ADDRESS);

export const postLinkOf = ({ payload, body }: Pick<GroupMessage, 'payload' | 'body'>) =>
  linkPreviewOf(payload)?.url ?? addressIn(body);

/** An address as people read it. */
export const bareAddress = (url: string) => url.replace(/^https?:\/\/(www\.)?/i, '');

/** A post's words without the address at their end, which is drawn below them. */
export function wordsBeside(body: string | null, url: string | null) {
  const words = body?.trim() ?? '';
  return url && words.endsWith(url) ? words.slice(0, -url.length).trimEnd() : words;
}
