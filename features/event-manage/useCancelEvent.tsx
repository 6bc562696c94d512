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

import { cancelEvent, readEvent } from './eventCalls';
import { showSavedEvent } from './showSavedEvent';

/** Once it is over, only its form offers this. */
export const mayStillCancel = ({ status }: Event) => status !== 'cancelled' && status !== 'completed';

/** Asks, then cancels. The caller draws `dialog`. */
export function useCancelEvent({ communityId, id, kind, title, startsAt }: Event, onCancelled?: () => void) {
  const client = useQueryClient();
  const strings = useStrings();
  const { forms, eventForm: words } = strings;
  /** The day that the question names. */
  const [asked, ask] = useState<{ startsAt: string; isMoved: boolean } | null>(null);
  const word = kind === 'trip' ? words.word.trip : words.word.event;
  const cancel = useMutation({
    async mutationFn(seen: string) {
      const now = await readEvent(communityId, id);
      // A colleague may have put it off, and told the guests: they would all lose their tickets for nothing.
      return now.startsAt === seen ? cancelEvent(communityId, id) : now;
    },
    networkMode: 'always',
    onSuccess(event) {
      showSavedEvent(client, event);
      if (event.status !== 'cancelled') ask({ startsAt: event.startsAt, isMoved: true });
    },
    onError: (error) => {
      reportSaveFailure(error, forms);
      // It may have arrived all the same, and the guests know.
      void client.invalidateQueries({ queryKey: eventDashboardKey(communityId, id), exact: true });
    },
  });
  const close = () => ask(null);
  const when = shortDateTimeInIndia(asked?.startsAt ?? startsAt, strings);
  return {
    word,
    button: {
      title: words.cancelMini(word),
      loading: cancel.isPending,
      onPress: () => ask({ startsAt, isMoved: false }),
    },
    dialog: (
      <ModalDialog
        open={asked !== null}
        onClose={close}
        title={words.cancelAsk(word)}
        // There may be one of that name each week.
        body={`${asked?.isMoved ? words.movedMeanwhile(when) : `${dotted(title, when)}:`} ${words.cancelAskBody}`}
      >
        <Button
          variant="danger"
          title={words.cancelMini(word)}
          onPress={() => {
            close();
            if (!asked) return;
            cancel.mutate(asked.startsAt, {
              onSuccess: ({ status }) => status === 'cancelled' && onCancelled?.(),
            });
          }}
        />
        <Button variant="quiet" title={words.keepIt} onPress={close} />
      </ModalDialog>
    ),
  };
}
