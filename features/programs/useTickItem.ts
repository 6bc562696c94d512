import { useQueryClient } from '@tanstack/react-query';

import type { ProgramDetail } from '@/contract/programs';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useStrings } from '@/core/locale/useStrings';
import { invalidatePrograms, programKeys } from '@/core/queries/programReads';
import { showAlert } from '@/device/alert';

export interface ItemTick {
  day: number;
  idx: number;
  /** The new state. */
  done: boolean;
}

const DONE = '/v1/communities/{communityId}/programs/{programId}/days/{day}/items/{itemIdx}/done';

const ticked = (program: ProgramDetail, { day, idx, done }: ItemTick): ProgramDetail => ({
  ...program,
  dayList: program.dayList.map((each) =>
    each.day === day
      ? { ...each, items: each.items.map((item) => (item.idx === idx ? { ...item, done } : item)) }
      : each,
  ),
});

/** Ticks an item of a day, or takes the tick away. It shows at once. */
export function useTickItem(communityId: string, programId: string) {
  const { programs } = useStrings();
  const client = useQueryClient();
  const detailKey = programKeys.detail(communityId, programId);
  return useOptimisticMutation({
    mutationFn: ({ day, idx, done }: ItemTick) => {
      const params = { path: { communityId, programId, day: String(day), itemIdx: String(idx) } };
      return answerOf(done ? api.PUT(DONE, { params }) : api.DELETE(DONE, { params }));
    },
    // A tick and its taking back must arrive in the order of the taps.
    scope: { id: `ticks ${programId}` },
    mutationKey: detailKey,
    keys: [detailKey],
    apply: (_, tick) => editAnswer(client, detailKey, (program) => ticked(program, tick)),
    onError: () => showAlert(programs.tickFailed, null, [{ text: programs.ok }]),
    onSettled() {
      // Only after the last one: an earlier answer would take away the ticks that are still on their way.
      if (client.isMutating({ mutationKey: detailKey }) === 1) void invalidatePrograms(client, communityId);
    },
  });
}
