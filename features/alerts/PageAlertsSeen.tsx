import { useGlobalSearchParams, usePathname } from 'expo-router';

import { toAppHref } from '@/auth/links/followLink';
import type { Notification } from '@/contract/notification';
import { useUnreadAlerts } from '@/core/communities/useUnreadAlerts';
import { useAlertsSeen } from '@/core/realtime/useAlertsSeen';

type Params = ReturnType<typeof useGlobalSearchParams>;

/** Whether an alert leads to the page of this address. */
export function leadsTo({ link, communityId }: Notification, path: string, params: Params) {
  if (!link?.startsWith('/')) return false;
  const { pathname, searchParams } = new URL(String(toAppHref(link, communityId)), 'https://app.invalid');
  return (
    decodeURIComponent(pathname) === decodeURIComponent(path) &&
    [...searchParams].every(([name, value]) => params[name] === value)
  );
}

/**
 * No alert leads home. Chats and posts look themselves whether the new messages are in sight. A community's own page says
 * nothing of what its alerts tell.
 */
const LEFT_OUT = /^\/$|^\/community\/[^/]+(\/groups\/[^/]+(\/post\/[^/]+)?)?$/;

/** Whoever opens the page that an alert leads to has read it, also without the bell. */
export function PageAlertsSeen() {
  const path = usePathname();
  const params = useGlobalSearchParams();
  // Whoever comes in by an alert has no bell on the page that asks for the number.
  useUnreadAlerts();
  if (LEFT_OUT.test(path)) return null;
  return <Page key={`${path} ${JSON.stringify(params)}`} path={path} params={params} />;
}

function Page({ path, params }: { path: string; params: Params }) {
  useAlertsSeen((alert) => leadsTo(alert, path, params));
  return null;
}
