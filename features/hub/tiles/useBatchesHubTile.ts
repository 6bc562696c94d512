/*
 * Works out what the batches tile of a community says, whether it shows and where it leads. Until
 * the read has answered, ready and show are both false.
 */
import { useDay } from '@/core/clock/useTimely';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { useBatches } from '@/features/batches/batchReads';
import { isInBatch, listedBatches } from '@/features/batches/weeks';

export function useBatchesHubTile(communityId: string, creator: boolean) {
  const router = useWarmRouter();
  const { batches } = useStrings();
  const runs = useMay(communityId)('courses.manage');
  const { data: all } = useBatches(communityId);
  const now = useDay();
  const data = all && listedBatches(all, runs, now);
  const count = data?.length ?? 0;
  // Passes over a batch that the reader is in but must still pay for; the first that remains gives
  // the line its name.
  const mine = data?.find((batch) => isInBatch(batch) && !batch.mustPay);
  // The empty wording is the creator's, as show stays false for a member without batches.
  const counted = count > 0 ? batches.hubLine(count) : batches.hubEmptyCreator;
  const ready = data !== undefined;
  return {
    ready,
    count,
    line: mine ? batches.hubLineMine(mine.name) : counted,
    show: ready && (creator || count > 0),
    open: () => router.push({ pathname: '/(app)/community/[id]/batches', params: { id: communityId } }),
  };
}
