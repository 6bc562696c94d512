import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { reasonOf } from '@/core/api/errorText';
import { isUnclear } from '@/core/api/isUnclear';
import { typedKey } from '@/core/cache/typedKey';
import { useStrings } from '@/core/locale/useStrings';
import { verificationQuery } from '@/core/queries/me';
import { showToast } from '@/kit/dialogs/showToast';
import type { Strings } from '@/strings/Strings';

import type { HeldKind } from './heldPrices';
import { forgetToPublish, type WaitingItem, waitingItems } from './publishLater';
import { isUnverifiedError } from './sellGate';

/** Publishes a draft with its held price and gives its name; null when it is no longer a draft that waits. */
type Publish = (communityId: string, id: string) => Promise<string | null>;

const PUBLISHERS: Record<HeldKind, () => Promise<Publish>> = {
  product: async () =>
    (await import('@/features/market-manage/products/publishHeldProduct')).publishHeldProduct,
  course: async () => (await import('@/features/courses/editor/publishHeldCourse')).publishHeldCourse,
  event: async () => (await import('@/features/event-manage/form/publishHeldEvent')).publishHeldEvent,
};

let isRunning = false;

async function publishOne({ kind, id, communityId }: WaitingItem, words: Strings['forms']['verifySheet']) {
  const publish = await PUBLISHERS[kind]();
  try {
    const name = await publish(communityId, id);
    if (name) showToast(words.onSale(name), { icon: 'check', tone: 'done' });
  } catch (error) {
    // Without an answer, or while the papers are still being looked at, it is tried again on a later visit.
    if (isUnclear(error) || isUnverifiedError(error)) return;
    showToast(words.notOnSale, { icon: 'alert', tone: 'failed', sub: reasonOf(error) ?? undefined });
  }
  await forgetToPublish(kind, id);
}

async function publishAll(client: QueryClient, words: Strings['forms']['verifySheet']) {
  if (isRunning) return;
  isRunning = true;
  try {
    const items = await waitingItems();
    for (const item of items) await publishOne(item, words);
    for (const { communityId } of items)
      void client.invalidateQueries({ queryKey: typedKey('communities', communityId) });
  } finally {
    isRunning = false;
  }
}

/** Once the creator is verified, all goes on sale that they had published before. */
export function usePublishWaiting() {
  const client = useQueryClient();
  const words = useStrings().forms.verifySheet;
  const canSell = useQuery(verificationQuery()).data?.canSell === true;
  useEffect(() => {
    if (canSell) publishAll(client, words).catch(() => undefined);
  }, [canSell, client, words]);
}
