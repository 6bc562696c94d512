import type { BatchDetail, BatchSession } from '@/contract/batches';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { platformTime } from '@/core/clock/platformTime';
import { lastDayOf } from '@/core/format/batchEnd';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { showToast } from '@/kit/dialogs/showToast';

import { useInvalidateBatches } from '../batchWrites';
import type { BatchIds } from '../page/batchCalls';
import { hasRoomFor } from '../weeks';
import { nextFourWeeks, until } from './addWeeks';
import { createClass } from './manageCalls';

/**
 * Plans the next four weeks of a batch, until its last day; with that reached, it is made longer. `shown` are its coming
 * classes, should they not be readable anew.
 */
export function useAddWeeks(ids: BatchIds, batch: BatchDetail, shown: readonly BatchSession[]) {
  const { batches: words, formsLayout } = useStrings();
  const explain = useErrorText();
  const invalidate = useInvalidateBatches(ids.communityId);
  return useMutation({
    async mutationFn() {
      const read = (when: 'upcoming' | 'past') =>
        answerOf(
          api.GET('/v1/communities/{communityId}/batches/{batchId}/sessions', {
            params: { path: ids, query: { when, limit: when === 'past' ? 100 : 1000 } },
          }),
        );
      const [fresh, past] = await Promise.all([read('upcoming').catch(() => null), read('past')]);
      const coming = fresh?.sessions ?? shown;
      const hasRoom = hasRoomFor(batch, coming.at(-1) ?? past.sessions[0]);
      const classes = until(
        hasRoom ? lastDayOf(batch) : null,
        nextFourWeeks(coming, batch.schedule, platformTime(), past.sessions),
      );
      // It ends at the first that fails, and the next press goes on from there: no week is left out between others.
      for (const next of classes) await createClass(ids, next);
      return classes.length;
    },
    onSuccess: (added) => added > 0 && showToast(formsLayout.addedClasses(added), { icon: 'check' }),
    onError: (error) => showAlert(formsLayout.addNextWeeks, explain(error), [{ text: words.ok }]),
    onSettled: () => void invalidate(),
  });
}
