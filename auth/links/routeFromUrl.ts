import { appPathFor } from './appPathFor';

/** The route of a path, or of an address in the app's own scheme. */
export function ownSchemeRoute(url: string): string | null {
  if (url.startsWith('/')) return url;
  const [, rest] = /^zelmora:\/\/\/?(.+)$/i.exec(url) ?? [];
  return rest ? `/${rest}` : null;
}

/** The page of the app that an incoming address leads to. */
export function routeFromUrl(url: string | null | undefined): string | null {
  const address = url && (ownSchemeRoute(url) ?? url);
  if (!address || !URL.canParse(address, 'https://-')) return null;
  const { pathname, searchParams } = new URL(address, 'https://-');
  const query = [...searchParams].map((pair) => pair.map(encodeURIComponent).join('=')).join('&');
  const route = `/${pathname.replace(/^\/+/, '')}${query && `?${query}`}`;
  return appPathFor(route) ?? route;
}
