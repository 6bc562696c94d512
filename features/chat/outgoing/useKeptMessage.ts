import { useEffect, useEffectEvent } from 'react';

import { keepTrying } from '@/core/boot/keepTrying';
import type { MyMessages } from '@/features/posts/writing/wordsAway';

import type { Attachments } from '../attach/useAttachments';

const loadKeeper = () => import('./keptMessages');
type Keeper = Awaited<ReturnType<typeof loadKeeper>>;

/** What a composer holds beside its text is there again when the app has ended and is opened anew. */
export function useKeptMessage(draftKey: string | undefined, { upload }: Attachments, mine?: MyMessages) {
  const keep = useEffectEvent(
    (keeper: Keeper, key: string) => void keeper.keepMessage(key, { mine, upload }),
  );
  useEffect(
    () => (draftKey ? keepTrying(loadKeeper, (keeper) => keep(keeper, draftKey)) : undefined),
    [draftKey],
  );
}
