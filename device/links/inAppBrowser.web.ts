/** Browsers inside other apps. Google refuses to let people sign in there. */
const INSIDE = /FBAN|FBAV|FB_IAB|Instagram|Line\/|Twitter|Snapchat|LinkedInApp|Pinterest|; wv\)|GSA\//;

const chromeLinkOf = ({ host, pathname, search, protocol }: URL) =>
  `intent://${host}${pathname}${search}#Intent;scheme=${protocol.slice(0, -1)};package=com.android.chrome;end`;

/** Another browser knows nothing of what the person came for: the link out leads there, else to this page. */
export function inAppBrowser(cameFor: string | null) {
  const agent = navigator.userAgent;
  if (!INSIDE.test(agent)) return null;
  const page = new URL(cameFor ?? '', window.location.href);
  return { address: page.href, chromeLink: /Android/.test(agent) ? chromeLinkOf(page) : null };
}
