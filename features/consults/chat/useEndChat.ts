import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';

import type { ConsultRoom } from './useConsultRoom';

/** Asks first: an ended chat cannot be taken up again. */
export function useEndChat({ step }: ConsultRoom) {
  const words = useStrings().convConsult.chat;
  return () =>
    confirmAction({
      title: words.endAsk,
      message: words.endBody,
      confirmLabel: words.end,
      cancelLabel: words.stay,
      onConfirm: () => step.mutate('end'),
    });
}
