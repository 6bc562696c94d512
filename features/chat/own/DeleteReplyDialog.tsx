import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Dialog } from '@/kit/dialogs/Dialog';

interface DeleteReplyDialogProps {
  name: string;
  pending?: boolean;
  error?: string | null;
  onClose: () => void;
  onConfirm: () => void;
}

export function DeleteReplyDialog({
  name,
  pending = false,
  error,
  onClose,
  onConfirm,
}: DeleteReplyDialogProps) {
  const words = useStrings().chatLines.chatStates;
  return (
    <Dialog title={words.replyTitle} body={error || words.replyBody(name)}>
      <Button variant="danger" title={words.deleteEveryone} disabled={pending} onPress={onConfirm} />
      <Button variant="quiet" title={words.keepIt} onPress={onClose} />
    </Dialog>
  );
}
