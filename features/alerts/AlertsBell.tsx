/*
 * Shows the bell with the number of unread alerts and decides where a press leads. On a phone it
 * pushes the notifications page; in the wider shells it sets the open state, which brings in the
 * popover.
 */
import { useState } from 'react';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useUnreadAlerts } from '@/core/communities/useUnreadAlerts';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { useConnectivity } from '@/device/connectivity';
import { TopButton } from '@/kit/buttons/TopButton';
import { useWideShell } from '@/shell/wide/useWideShell';

/**
 * Kept outside the component so that useLoadedPart is given the same function at each render.
 */
const loadPopover = () => import('./AlertsPopover');

export function AlertsBell() {
  const { home } = useStrings();
  const router = useWarmRouter();
  const unread = useUnreadAlerts();
  // Offline the number counts as 0, which also takes the unread words out of the label.
  const count = useConnectivity(({ offline }) => offline) ? 0 : unread;
  const onPhone = useWideShell().kind === 'phone';
  const [open, setOpen] = useState(false);
  const popover = useLoadedPart(open, loadPopover);
  return (
    <>
      <TopButton
        kitIcon="bell"
        label={count ? `${home.notifications}, ${home.unread(count)}` : home.notifications}
        badge={count}
        onPress={() => (onPhone ? router.push('/(app)/notifications') : setOpen(true))}
      />
      {popover ? <popover.AlertsPopover open={open} onClose={() => setOpen(false)} /> : null}
    </>
  );
}
