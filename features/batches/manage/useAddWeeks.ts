import type { BatchDetail, BatchSession } from '@/contract/batches';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { platformTime } from '@/core/clock/platformTime';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { showToast } from '@/kit/dialogs/showToast';

import { useInvalidateBatches } from '../batchWrites';
import type { BatchIds } from '../page/batchCalls';
import { nextFourWeeks, until } from './addWeeks';
import { createClass } from './manageCalls';

interface AddWeeks {
  /** Its coming classes, should they not be readable anew. */
  shown: readonly BatchSession[];
  /** The batch goes on until then; without it, it is made longer. */
  lastDay: string | null;
}

/** Plans the next four weeks of a batch. */
export function useAddWeeks(ids: BatchIds, { schedule }: BatchDetail, { shown, lastDay }: AddWeeks) {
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
      const classes = until(lastDay, nextFourWeeks(coming, schedule, platformTime(), past.sessions));
      // It ends at the first that fails, and the next press goes on from there: no week is left out between others.
      for (const next of classes) await createClass(ids, next);
      return classes.length;
    },
    onSuccess: (added) => added > 0 && showToast(formsLayout.addedClasses(added), { icon: 'check' }),
    onError: (error) => showAlert(formsLayout.addNextWeeks, explain(error), [{ text: words.ok }]),
    onSettled: () => void invalidate(),
  });
}
