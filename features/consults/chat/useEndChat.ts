import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';

import type { ConsultRoom } from './useConsultRoom';

/** Asks first, as an ended chat cannot be taken up again, but not while the question itself would cost something. */
export function useEndChat({ step }: ConsultRoom, isUrgent?: () => boolean) {
  const words = useStrings().convConsult.chat;
  return () =>
    isUrgent?.()
      ? step.mutate('end')
      : confirmAction({
          title: words.endAsk,
          message: words.endBody,
          confirmLabel: words.end,
          cancelLabel: words.stay,
          onConfirm: () => step.mutate('end'),
        });
}
