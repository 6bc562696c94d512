import { useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

import { useOverlay } from '@/core/overlays/useOverlay';
import { useWideShell } from '@/kit/layout/windowKind';
import { goBack } from '@/shell/goBack';

import { PURCHASES_HREF } from '../purchaseHrefs';
import { PaymentFailedView } from './PaymentFailedView';

/** A page of its own on a phone; where there is room, a window over the page that the person was on. */
export function PaymentFailed({ subscriptionId = '' }: { subscriptionId?: string }) {
  const router = useRouter();
  // A phone that is turned while somebody pays keeps its page.
  const [hasRoom] = useState(useWideShell());
  const moved = useRef(false);
  useEffect(() => {
    if (!hasRoom || moved.current) return;
    moved.current = true;
    useOverlay.getState().open({ kind: 'payment-failed', subscriptionId });
    goBack(router, PURCHASES_HREF);
  }, [hasRoom, router, subscriptionId]);
  return hasRoom ? null : (
    <PaymentFailedView subscriptionId={subscriptionId} onClose={() => goBack(router, PURCHASES_HREF)} />
  );
}
