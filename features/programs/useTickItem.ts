import { useQuery, useQueryClient } from '@tanstack/react-query';

import type { ProgramDetail } from '@/contract/programs';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { useStrings } from '@/core/locale/useStrings';
import { invalidatePrograms, programQuery } from '@/core/queries/programReads';
import { OWN_WORDS } from '@/core/session/ownWords';
import { useLastingTicks } from '@/core/writes/useLastingTicks';
import { showAlert } from '@/device/alert';

export interface ItemTick {
  day: number;
  idx: number;
  /** The new state. */
  done: boolean;
}

const DONE = '/v1/communities/{communityId}/programs/{programId}/days/{day}/items/{itemIdx}/done';

const idOf = ({ day, idx }: Pick<ItemTick, 'day' | 'idx'>) => `${day}.${idx}`;

const ticked = (program: ProgramDetail, id: string, done: boolean): ProgramDetail => ({
  ...program,
  dayList: program.dayList.map((each) => ({
    ...each,
    items: each.items.map((item) =>
      idOf({ day: each.day, idx: item.idx }) === id ? { ...item, done } : item,
    ),
  })),
});

/** Ticks an item of a day, or takes the tick away. It shows at once. */
export function useTickItem(communityId: string, programId: string) {
  const { programs } = useStrings();
  const client = useQueryClient();
  const detail = programQuery(communityId, programId);
  const program = useQuery({ ...detail, enabled: false }).data;
  const tick = useLastingTicks({
    start: `${OWN_WORDS.programTicks}${programId}.`,
    queryKey: detail.queryKey,
    ids: program?.dayList.flatMap(({ day, items }) => items.map(({ idx }) => idOf({ day, idx }))),
    send({ id, checked }) {
      const [day = '', itemIdx = ''] = id.split('.');
      const params = { path: { communityId, programId, day, itemIdx } };
      return answerOf(checked ? api.PUT(DONE, { params }) : api.DELETE(DONE, { params }));
    },
    show: ({ id, checked }) => editAnswer(client, detail.queryKey, (now) => ticked(now, id, checked)),
    onError: () => showAlert(programs.tickFailed, null, [{ text: programs.ok }]),
    readAgain: () => invalidatePrograms(client, communityId),
  });
  return ({ done, ...item }: ItemTick) => tick({ id: idOf(item), checked: done });
}
