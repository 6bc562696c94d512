import { useState } from 'react';

import { pickFromLibrary } from '@/device/pictures/pickMedia';
import { askPermission } from '@/media/permissions/askPermission';
import { startUpload } from '@/media/uploads/startUpload';

import type { Said } from './createSpeaker';

const MOST = 6;

interface Batch {
  count: number;
  /** They did not go out: tries once more, with what is uploaded already. */
  again?: () => void;
}

/** Picks photos and sends them as one message. */
export function usePhotoSend(say: (said: Said) => Promise<void>) {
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
    if ((await askPermission('photos')) !== 'granted') return;
    const picked = await pickFromLibrary({ kinds: ['photo'], most: MOST, quality: 0.8, namedAfter: 'photo' });
    const files = picked.slice(0, MOST);
    if (files.length === 0) return;
    await send(files.length, () => Promise.all(files.map((file) => startUpload(file, 'private_photo').done)));
  }

  return { batch, pick };
}
