/** Browsers inside other apps. Google refuses to let people sign in there. */
const INSIDE = /FBAN|FBAV|FB_IAB|Instagram|Line\/|Twitter|Snapchat|LinkedInApp|Pinterest|; wv\)|GSA\//;

const chromeLinkOf = ({ host, pathname, search, protocol }: Location) =>
  `intent://${host}${pathname}${search}#Intent;scheme=${protocol.slice(0, -1)};package=com.android.chrome;end`;

export function inAppBrowser() {
  const agent = navigator.userAgent;
  if (!INSIDE.test(agent)) return null;
  const { location } = window;
  return { address: location.href, chromeLink: /Android/.test(agent) ? chromeLinkOf(location) : null };
}
