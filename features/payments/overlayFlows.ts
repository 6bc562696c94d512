import type { ComponentType } from 'react';

import { lazyPart } from '@/core/boot/lazyPart';
import type { OverlayContent } from '@/core/overlays/useOverlay';

export interface FramedFlow<Kind extends OverlayContent['kind']> {
  content: Extract<OverlayContent, { kind: Kind }>;
  onClose: () => void;
}

/** What each kind of overlay draws, in its framed form. A flow is loaded when it is first wanted. */
export const overlayFlows: { [Kind in OverlayContent['kind']]?: ComponentType<FramedFlow<Kind>> } = {
  join: lazyPart(async () => (await import('@/auth/join/FramedJoin')).FramedJoin),
  'payment-failed': lazyPart(
    async () => (await import('@/features/purchases/plans/PaymentFailedView')).FramedPaymentFailed,
  ),
};
