import { appPathFor } from './appPathFor';

const itemRoute = (address: string) => {
  const route = appPathFor(address);
  return route?.startsWith('/open/') ? route : null;
};

/** Some stores hand the link over inside another one, escaped again. */
function unescapeLink(text: string) {
  let link = text.trim();
  for (let times = 0; times < 2 && /%2f/i.test(link); times++) {
    try {
      link = decodeURIComponent(link);
    } catch {
      break;
    }
  }
  return link;
}

/** The item that the app was installed for, from what the store tells about the link. */
export function referrerRoute(text: string | null | undefined): string | null {
  if (!text) return null;
  const link = unescapeLink(text);
  if (/^(\/|https?:\/\/)/i.test(link) || !link.includes('=')) return itemRoute(link);
  for (const value of new URLSearchParams(link).values()) {
    const route = referrerRoute(value);
    if (route) return route;
  }
  return null;
}

/** The first item link of our web site in a copied text. */
export function clipboardRoute(text: string, webUrl: string): string | null {
  if (!text || !URL.canParse(webUrl)) return null;
  const { host } = new URL(webUrl);
  for (const [link] of text.matchAll(/https?:\/\/[^\s"'<>]+/gi)) {
    if (!URL.canParse(link) || ![host, `www.${host}`].includes(new URL(link).host)) continue;
    const route = itemRoute(link);
    if (route) return route;
  }
  return null;
}

/** The path of a link to one of the web site's community, course or account pages. */
export function ownLinkPath(url: string, webUrl: string): string | null {
  if (!URL.canParse(url) || !URL.canParse(webUrl)) return null;
  const { host, pathname } = new URL(url);
  const path = pathname.replace(/\/$/, '');
  return host === new URL(webUrl).host && /^\/(communities|courses|me)\//.test(path) ? path : null;
}
