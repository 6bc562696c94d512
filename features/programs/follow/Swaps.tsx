/*
 * Offers the dish as planned and its swaps as chips, and saves a choice as soon as it is picked.
 * Success invalidates the community's programs, so the item can come back with its new swap; a
 * failure shows a toast.
 */
import { useQueryClient } from '@tanstack/react-query';
import { View } from 'react-native';

import type { ProgramItem } from '@/contract/programs';
import { useStrings } from '@/core/locale/useStrings';
import { invalidatePrograms } from '@/core/queries/programReads';
import { useMutation } from '@/core/writes/useMutation';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';

import { swapItem } from '../manage/programCalls';

interface SwapsProps {
  communityId: string;
  programId: string;
  day: number;
  item: ProgramItem;
}

/** What may stand in place of a meal. The dish as planned can be chosen again. */
export function Swaps({ communityId, programId, day, item }: SwapsProps) {
  const client = useQueryClient();
  const words = useStrings().programs.diet;
  // A null swap stands for the dish as planned.
  const choose = useMutation({
    mutationFn: (swap: string | null) => swapItem({ communityId, programId }, day, item.idx, swap),
    onSuccess: () => invalidatePrograms(client, communityId),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  if (!item.swaps?.length) return null;
  // While the write is pending, the chip just picked is shown as chosen. Afterwards the item
  // decides again, so a failed write falls back to the earlier choice.
  const chosen = (choose.isPending ? choose.variables : item.swapped) ?? '';
  return (
    <View
      role="group"
      aria-label={`${item.title}, ${words.swaps}`}
      style={{ paddingHorizontal: 14, paddingBottom: 12 }}
    >
      <ToolChips
        scroll
        variant="radio"
        options={[{ key: '', label: item.title }, ...item.swaps.map((swap) => ({ key: swap, label: swap }))]}
        isOn={(key) => key === chosen}
        onPick={(key) => choose.mutate(key || null)}
      />
    </View>
  );
}
