import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Event } from '@/contract/event';
import { dotted } from '@/core/format/dotted';
import { shortDateTimeInIndia } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { eventDashboardKey } from '@/core/queries/events';
import { useMutation } from '@/core/writes/useMutation';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';

import { cancelEvent } from './eventCalls';
import { showSavedEvent } from './showSavedEvent';

/** Once it is over, only its form offers this. */
export const mayStillCancel = ({ status }: Event) => status !== 'cancelled' && status !== 'completed';

/** Asks, then cancels. The caller draws `dialog`. */
export function useCancelEvent({ communityId, id, kind, title, startsAt }: Event, onCancelled?: () => void) {
  const client = useQueryClient();
  const strings = useStrings();
  const { forms, eventForm: words } = strings;
  const [asking, setAsking] = useState(false);
  const word = kind === 'trip' ? words.word.trip : words.word.event;
  const cancel = useMutation({
    mutationFn: () => cancelEvent(communityId, id),
    networkMode: 'always',
    onSuccess: (cancelled) => showSavedEvent(client, cancelled),
    onError: (error) => {
      reportSaveFailure(error, forms);
      // It may have arrived all the same, and the guests know.
      void client.invalidateQueries({ queryKey: eventDashboardKey(communityId, id), exact: true });
    },
  });
  const confirm = () => {
    setAsking(false);
    cancel.mutate(undefined, { onSuccess: onCancelled });
  };
  return {
    word,
    button: { title: words.cancelMini(word), loading: cancel.isPending, onPress: () => setAsking(true) },
    dialog: (
      <ModalDialog
        open={asking}
        onClose={() => setAsking(false)}
        title={words.cancelAsk(word)}
        // There may be one of that name each week.
        body={`${dotted(title, shortDateTimeInIndia(startsAt, strings))}: ${words.cancelAskBody}`}
      >
        <Button variant="danger" title={words.cancelMini(word)} onPress={confirm} />
        <Button variant="quiet" title={words.keepIt} onPress={() => setAsking(false)} />
      </ModalDialog>
    ),
  };
}
