import type { WorkRequest } from '@/contract/workRequests';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';

import { acceptPaise, isAllThere } from './requestRules';

interface AcceptDialogProps {
  r: WorkRequest;
  first: string;
  busy: boolean;
  onAccept: () => void;
  onClose: () => void;
}

/** Accepting releases the money, so it is asked about once more. */
export function AcceptDialog({ r, first, busy, onAccept, onClose }: AcceptDialogProps) {
  const { done, notYet } = useStrings().work;
  const files = isAllThere(r) ? 0 : (r.latestDelivery?.files.length ?? 0);
  const amount = rupees(acceptPaise(r));
  return (
    <ModalDialog
      open
      onClose={onClose}
      title={done.acceptTitle(first)}
      body={files > 0 ? done.acceptBody(files, first, amount) : done.acceptBodyParcel(first, amount)}
    >
      <Button
        send
        title={files > 0 ? done.acceptUnlock : done.acceptPay}
        loading={busy}
        onPress={() => onAccept()}
      />
      <Button variant="quiet" title={notYet} onPress={() => onClose()} />
    </ModalDialog>
  );
}
