import type { NotificationTap } from '@/device/notifications';

/**
 * Opens what a tapped notification is about, once, though the phone may tell of one tap twice. The tap that
 * started the app waits until there are screens to open it on.
 */
export function createTapRouter(
  open: (data: unknown) => void,
  ready: Promise<unknown>,
  handled = new Set<string>(),
) {
  let isStopped = false;
  const warm = (tap?: NotificationTap | null) => {
    if (!tap || isStopped || handled.has(tap.id)) return;
    handled.add(tap.id);
    open(tap.data);
  };
  return {
    cold(tap?: NotificationTap | null) {
      if (tap && !handled.has(tap.id)) void ready.then(() => warm(tap));
    },
    warm,
    stop() {
      isStopped = true;
    },
  };
}
