interface SharedLink {
  webUrl: string;
  handle: string;
  slug: string;
  id: string;
  title?: string;
  /** The invite code of the person who shares it. */
  ref?: string | null;
}

const MARKS = /[\u0300-\u036f]/g;

/** Letters, digits and marks that an address leaves out, though they tell titles apart: "C" and "C++". */
const SAYS_MORE = /[+#]|(?![ -\u024F])[\p{L}\p{N}]/u;

/** A title as a part of an address. */
const titleSlug = (title: string) =>
  title
    .normalize('NFKD')
    .replace(MARKS, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')
    .slice(0, 60)
    .replace(/-$/, '');

/** The web link that people share for an item. Courses are named by their title where Latin letters and digits say it all. */
export function itemShareUrl({ webUrl, handle, slug, id, title, ref }: SharedLink) {
  const isNamed = slug === 'course' && title && !SAYS_MORE.test(title.normalize('NFKD'));
  const last = (isNamed && titleSlug(title)) || id;
  const path = [handle.replace(/^@/, ''), slug, last].map(encodeURIComponent).join('/');
  return `${webUrl.replace(/\/+$/, '')}/${path}${ref ? `?ref=${encodeURIComponent(ref)}` : ''}`;
}
