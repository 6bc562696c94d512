import { appPathFor } from './appPathFor';
import { setPendingLink } from './entryRoute';
import { ownSchemeRoute } from './routeFromUrl';

/** Every link passes here before the router follows it. Links to items wait for a sign-in. */
export function redirectSystemPath({ path, initial }: { path: string; initial?: boolean }): string | null {
  // The way back from the payment page: the page that waits for the payment stays where it is.
  if (initial === false && /^zelmora:\/\/\/?paid\b/.test(path)) return null;
  const mapped = appPathFor(path);
  const item = [mapped, ownSchemeRoute(path)].find((route) => route?.startsWith('/open/'));
  if (item) setPendingLink(item);
  return mapped ?? path;
}
