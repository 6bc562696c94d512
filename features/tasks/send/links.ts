/** The link as it can be sent: "" for no text, null for what is no web address. */
export function normaliseLink(text: string): string | null {
  const typed = text.trim();
  if (!typed) return '';
  const whole = /^[a-z][a-z\d+.-]*:\/\//i.test(typed) ? typed : `https://${typed}`;
  const link = whole.replace(/^http:\/\//i, 'https://');
  return /^https:\/\/[^\s/]+\.\S+$/i.test(link) ? link : null;
}

/** A link to the repository of a project. */
export const isGithubRepo = (link: string | null | undefined) =>
  /^https:\/\/(?:www\.)?github\.com\/[^/\s]+\/[^/\s]+/i.test(link ?? '');

/** Without its scheme, as people read it. */
export const shownLink = (link: string) => link.replace(/^https?:\/\//, '');
