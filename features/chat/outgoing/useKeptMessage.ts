import type { QueryKey } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

import { keepTrying } from '@/core/boot/keepTrying';
import { sameAccount } from '@/core/cache/sessionOwner';
import { OWN_WORDS, ownWords } from '@/core/session/ownWords';
import type { TypedText } from '@/features/posts/writing/useTypedText';

import type { Attachments } from '../attach/useAttachments';
import { changeWork, workOf } from './messageInWork';

const loadKeeper = () => import('./keptMessages');
type Keeper = Awaited<ReturnType<typeof loadKeeper>>;

/** Where nothing was kept, nobody waits for the code that puts it back. */
async function goOnWithoutKept(composer: string, draftKey?: string) {
  const isWriterHere = sameAccount();
  const kept = draftKey && (await ownWords.get(OWN_WORDS.messages + draftKey).catch(() => null));
  if (!kept && isWriterHere()) changeWork(composer, { isWhole: true });
}

/** What a composer holds beside its text is there again when the app has ended and is opened anew. */
export function useKeptMessage({ key, draftKey }: TypedText, { upload }: Attachments, shownIn?: QueryKey) {
  const keep = useEffectEvent(
    (keeper: Keeper, composer: string) => void keeper.keepMessage(composer, { shownIn, upload }),
  );
  useEffect(() => {
    if (!workOf(key).isWhole) void goOnWithoutKept(key, draftKey);
    return draftKey ? keepTrying(loadKeeper, (keeper) => keep(keeper, draftKey)) : undefined;
  }, [key, draftKey]);
}
