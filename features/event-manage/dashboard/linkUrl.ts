import { isWebLink, normalizeLink } from '@/kit/richText/webLinks';

/** The link in what was typed, which may be a whole invitation. */
export function linkUrl(typed: string) {
  const text = typed.trim();
  const link = text.split(/\s+/).find((word) => isWebLink(word));
  if (link) return normalizeLink(link);
  return !text || /^[a-z][a-z\d+.-]*:\/\//i.test(text) ? text : `https://${text}`;
}
