import { useStrings } from '@/core/locale/useStrings';
import { Toast } from '@/kit/dialogs/Toast';

import { useGiveawayToastStore } from './giveawayToast';

/** Tells of a first entry, and offers to invite others. */
export function GiveawayToastHost({ bottom = 84 }: { bottom?: number }) {
  const { give } = useStrings().community;
  const { toast, hide } = useGiveawayToastStore();
  if (!toast) return null;
  const invite = () => {
    hide();
    toast.invite();
  };
  return <Toast text={toast.text} bottom={bottom} action={give.invite} onAction={invite} />;
}
