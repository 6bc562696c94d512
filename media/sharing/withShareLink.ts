export const withoutScheme = (url: string) => url.replace(/^https?:\/\//, '');

/** Where the link stands in a text, as [before, link, after]; null when it is not there. */
export function linkParts(text: string, url: string): [before: string, link: string, after: string] | null {
  const link = [url, withoutScheme(url)].find((form) => form && text.includes(form));
  if (!link) return null;
  const start = text.indexOf(link);
  return [text.slice(0, start), link, text.slice(start + link.length)];
}

/** The text with the link in it, even when the person has deleted that. */
export function withShareLink(text: string, url: string): string {
  const written = text.trimEnd();
  if (linkParts(written, url)) return written;
  return written ? `${written}\n${url}` : url;
}
