const LEFT_ALONE_MS = 500;

/** The page that opened this window closes it, unless that page was loaded anew meanwhile. */
export function closeOwnWindow() {
  if (window.opener) setTimeout(() => window.close(), LEFT_ALONE_MS);
}
