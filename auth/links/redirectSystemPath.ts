import { appPathFor } from './appPathFor';
import { setPendingLink } from './entryRoute';
import { ownSchemeRoute } from './routeFromUrl';

/** Every link passes here before the router follows it. Links to items wait for a sign-in. */
export function redirectSystemPath({ path }: { path: string }): string {
  const mapped = appPathFor(path);
  const item = [mapped, ownSchemeRoute(path)].find((route) => route?.startsWith('/open/'));
  if (item) setPendingLink(item);
  return mapped ?? path;
}
