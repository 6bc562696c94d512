import { useStrings } from '@/core/locale/useStrings';
import { showDialog } from '@/core/overlays/dialogs';
import { usePreviewScope } from '@/kit/contexts';

import { useIsOwner } from './useIsOwner';

interface WaysOut {
  /** Opens the same page with `preview=1`. */
  preview: () => void;
  edit: () => void;
}

/** Runs a buying action for members; the community's own creator is offered the preview or the editor instead. */
export function useOwnerGuard(communityId: string | null | undefined) {
  const { buy, common } = useStrings();
  const isOwner = useIsOwner(communityId);
  const isPreview = usePreviewScope() !== null;
  return (kind: 'buy' | 'ticket' | 'book', action: () => void, { preview, edit }: WaysOut) => {
    if (!isOwner) return action();
    return showDialog({
      title: buy.owner.title[kind],
      message: buy.owner.why,
      buttons: [
        ...(isPreview ? [] : [{ label: buy.owner.preview, icon: 'eye', onPress: preview }]),
        { label: buy.owner.edit, icon: 'edit', onPress: edit },
        { label: common.cancel, kind: 'quiet' },
      ],
    });
  };
}
