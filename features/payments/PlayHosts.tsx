import { lazyPart } from '@/core/boot/lazyPart';

import { PlayRestoreListener } from './play/PlayRestoreListener';
import { usePayPrompt } from './route/usePayPrompt';

const PayPromptHost = lazyPart(async () => (await import('./route/PayPromptHost')).PayPromptHost);

/** What Google Play's billing needs beside the screens. */
export function PlayHosts() {
  const wasAsked = usePayPrompt((prompt) => prompt.wasAsked);
  return (
    <>
      <PlayRestoreListener />
      {wasAsked ? <PayPromptHost /> : null}
    </>
  );
}
