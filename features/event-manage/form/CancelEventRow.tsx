import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { Event } from '@/contract/event';
import { useStrings } from '@/core/locale/useStrings';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

import { cancelEvent } from '../eventCalls';
import { manageEventHref } from '../manageHrefs';
import { showSavedEvent } from '../showSavedEvent';

export function CancelEventRow({ event, onCancelled }: { event: Event; onCancelled: () => void }) {
  const router = useRouter();
  const client = useQueryClient();
  const { forms, eventForm: words } = useStrings();
  const [asking, setAsking] = useState(false);
  const { communityId, id } = event;
  const word = event.kind === 'trip' ? words.word.trip : words.word.event;
  const cancel = useMutation({
    mutationFn: () => cancelEvent(communityId, id),
    networkMode: 'always',
    onSuccess: (cancelled) => showSavedEvent(client, cancelled),
    onError: (error) => reportSaveFailure(error, forms),
  });
  const leave = () => {
    onCancelled();
    router.dismissTo(toHref(manageEventHref(communityId, id)));
  };
  const confirm = () => {
    setAsking(false);
    cancel.mutate(undefined, { onSuccess: leave });
  };
  return (
    <>
      <Card kind="list">
        <Row
          wrap
          title={words.cancelRow(word)}
          meta={words.cancelRowMeta}
          right={
            <Button
              variant="mini"
              miniTone="d"
              title={words.cancelMini(word)}
              loading={cancel.isPending}
              onPress={() => setAsking(true)}
            />
          }
        />
      </Card>
      <ModalDialog
        open={asking}
        onClose={() => setAsking(false)}
        title={words.cancelAsk(word)}
        body={words.cancelAskBody}
      >
        <Button variant="danger" title={words.cancelMini(word)} onPress={confirm} />
        <Button variant="quiet" title={words.keepIt} onPress={() => setAsking(false)} />
      </ModalDialog>
    </>
  );
}
