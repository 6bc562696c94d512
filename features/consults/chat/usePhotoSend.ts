import { useState } from 'react';

import { useAhead } from '@/core/launch/useAhead';
import { showToast } from '@/kit/dialogs/showToast';

import type { Said } from './createSpeaker';

const loadPicker = () => import('./pickPhotos');

interface Batch {
  count: number;
  /** They did not go out: tries once more, with what is uploaded already. */
  again?: () => void;
}

/** Picks photos and sends them as one message. */
export function usePhotoSend(say: (said: Said) => Promise<void>) {
  useAhead(loadPicker);
  const [batch, setBatch] = useState<Batch | null>(null);

  const send = async (count: number, upload: () => Promise<string[]>) => {
    let photoIds: string[] | undefined;
    setBatch({ count });
    try {
      photoIds = await upload();
      await say({ photoIds });
      setBatch(null);
    } catch {
      const held = photoIds;
      setBatch({ count, again: () => void send(count, held ? () => Promise.resolve(held) : upload) });
    }
  };

  async function pick() {
    try {
      const picked = await (await loadPicker()).pickPhotos();
      if (picked) await send(picked.count, picked.upload);
    } catch (error) {
      showToast(error as Error, { tone: 'failed' });
    }
  }

  return { batch, pick };
}
