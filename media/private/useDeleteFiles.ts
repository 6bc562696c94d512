import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import type { Strings } from '@/strings/Strings';

/** Asks first, then takes back the photos and papers that I sent with something. */
export function useDeleteFiles(remove: () => Promise<unknown>, readAgain: () => unknown) {
  const { common, intake } = useStrings();
  const words = intake.sent;
  const removing = useMutation({
    mutationFn: remove,
    onError: (error) => showToast(error, { tone: 'failed' }),
    onSettled: readAgain,
  });
  return () =>
    confirmAction({
      title: words.deleteAsk,
      message: words.deleteBody,
      confirmLabel: words.delete,
      cancelLabel: common.cancel,
      onConfirm: () => removing.mutate(),
    });
}

/** What a message still says, once the files that came with it were deleted. */
export const wordsLeft = (
  { body, filesDeleted }: { body: string | null; filesDeleted?: boolean },
  { intake }: Pick<Strings, 'intake'>,
) => [body, filesDeleted && intake.sent.filesDeleted].filter(Boolean).join('\n');
