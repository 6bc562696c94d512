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

/** A title as a part of an address; empty when it has no Latin letter or digit. */
export const titleSlug = (title: string) =>
  title
    .normalize('NFKD')
    .replace(MARKS, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')
    .slice(0, 60)
    .replace(/-$/, '');

/** The web link that people share for an item. Courses are named by their title. */
export function itemShareUrl({ webUrl, handle, slug, id, title, ref }: SharedLink) {
  const last = (slug === 'course' && title && titleSlug(title)) || id;
  const path = [handle.replace(/^@/, ''), slug, last].map(encodeURIComponent).join('/');
  return `${webUrl.replace(/\/+$/, '')}/${path}${ref ? `?ref=${encodeURIComponent(ref)}` : ''}`;
}
