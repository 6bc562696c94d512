/** The link of an invitation. "At 7.pm" looks like one, too: an address with a page goes first. */
function linkAmong(words: string[]) {
  const links = words
    .map((word) => word.replace(/^[(<*]+|[)>*,.;।]+$/g, ''))
    .filter((word) => isWebLink(word));
  return links.find((link) => link.includes('/')) ?? links[0];
}

/** A typed link as it is stored: with a scheme, without blanks, and without the words that were pasted around it. */
export function normalizeLink(text: string | null | undefined): string {
  const words = (text ?? '').trim().split(/\s+/);
  // Two words are a link that a blank has broken.
  const link = (words.length > 2 && linkAmong(words)) || words.join('');
  if (!link || /^[a-z][a-z\d+.-]*:\/\//i.test(link)) return link;
  return `https://${link.replace(/^\/+/, '')}`;
}

const shape = /^https?:\/\/([^/?#:@\s]+)(?::\d{1,5})?(?:[/?#]\S*)?$/i;

function isHost(host: string) {
  if (host === 'localhost') return true;
  const labels = host.split('.');
  return (
    labels.length >= 2 &&
    labels.every((label) => /^[a-z\d-]+$/.test(label)) &&
    /^[a-z]{2,}$/.test(labels.at(-1) ?? '')
  );
}

export function isWebLink(text: string | null | undefined): boolean {
  const host = shape.exec(normalizeLink(text))?.[1];
  return host !== undefined && isHost(host.toLowerCase());
}

export const linkToSave = (text: string | null | undefined) => (isWebLink(text) ? normalizeLink(text) : null);

/** What keeps a link from being one that people can meet at. */
export function meetingLinkProblem(text: string | null | undefined): 'empty' | 'bad' | 'http' | null {
  const link = normalizeLink(text);
  if (!link) return 'empty';
  if (!isWebLink(link)) return 'bad';
  return /^https:/i.test(link) ? null : 'http';
}
