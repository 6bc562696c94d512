/** Phones without the app stay on this page. */
export function appLinkFor(route: string): string | null {
  if (!/Android/.test(navigator.userAgent)) return null;
  const back = encodeURIComponent(window.location.href);
  return `intent:/${route}#Intent;scheme=zelmora;package=app.zelmora;S.browser_fallback_url=${back};end`;
}
