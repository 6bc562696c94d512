import type { Href } from 'expo-router';

import { appPathFor } from './appPathFor';

/** Pages that lie below a community, for links that leave the community out. */
const INSIDE =
  /^\/(groups|events|courses|market|consult|batches|programs|tests|made-to-order|live|tournaments|dm|inbox|members)(?=[/?]|$)/;

/** A page of the app for the link of a notification. */
export function toAppHref(link: string, communityId?: string | null) {
  const own = appPathFor(link);
  if (own) return own as Href;
  // The platform calls a post a message; its page has another name.
  const page = link.replace(/^((?:\/community\/[^/]+)?\/groups\/[^/]+)\/messages\//, '$1/post/');
  return (communityId && INSIDE.test(page) ? `/community/${communityId}${page}` : page) as Href;
}

/** Opens a link to a page of the app; others are left alone. */
export function followLink(
  router: { push: (href: Href) => void },
  link: string,
  communityId?: string | null,
) {
  if (/^\/(?!\/)/.test(link)) router.push(toAppHref(link, communityId));
}
