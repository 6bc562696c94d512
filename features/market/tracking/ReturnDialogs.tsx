import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { TextField } from '@/kit/fields/TextField';

import type { ReturnRequest } from './useReturnRequest';

const SHORTEST_REASON = 3;

interface ReturnDialogsProps {
  request: ReturnRequest;
  creator: string;
  isOneThing: boolean;
}

/** Asks for the reason, then says that it was sent. */
export function ReturnDialogs({ request, creator, isOneThing }: ReturnDialogsProps) {
  const {
    common,
    community: { orders },
  } = useStrings();
  const texts = orders.returning;
  const { view, reason, close } = request;
  if (view === 'sent')
    return (
      <ModalDialog open onClose={close} title={texts.sentTitle} body={texts.sentBody(creator)}>
        <Button title={common.done} onPress={close} />
      </ModalDialog>
    );
  const body = [texts.body, !isOneThing && texts.nameAll].filter(Boolean).join(' ');
  return (
    <ModalDialog open={view === 'form'} onClose={close} title={texts.title} body={body}>
      <TextField
        multiline
        autoFocus
        label={texts.reason}
        value={reason}
        onChangeText={request.setReason}
        maxLength={500}
      />
      <ButtonStack style={{ marginTop: 12 }}>
        <Button
          send
          title={texts.send}
          whyNot={reason.trim().length < SHORTEST_REASON && texts.needsReason}
          onPress={request.send}
        />
        <Button title={common.cancel} variant="quiet" onPress={close} />
      </ButtonStack>
    </ModalDialog>
  );
}
