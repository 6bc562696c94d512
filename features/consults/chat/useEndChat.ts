import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';

import type { ConsultRoom } from './useConsultRoom';

/** Asks first: an ended chat cannot be taken up again. */
export function useEndChat({ step }: ConsultRoom) {
  const { convConsult, nicheA } = useStrings();
  const words = convConsult.chat;
  return () =>
    confirmAction({
      title: words.endAsk,
      message: words.endBody,
      confirmLabel: nicheA.consult.endChat,
      cancelLabel: words.stay,
      onConfirm: () => step.mutate('end'),
    });
}
