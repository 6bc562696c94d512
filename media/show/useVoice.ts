import { useEffect, useRef, useState } from 'react';

import { openSound, type Sound, type SoundState } from '@/device/sound/openSound';

import { claimPlayback, releasePlayback } from '../assets/playback';

const SILENT: SoundState = { isPlaying: false, at: 0, length: 0, hasFailed: false };

/** A recording that is fetched when it is first played. Whatever else plays stops when it starts. */
export function useVoice(assetId: string, url: string | null) {
  const [state, setState] = useState(SILENT);
  const sound = useRef<Sound>(null);
  const openedAt = useRef(url);
  const claim = `audio:${assetId}`;
  useEffect(
    () => () => {
      sound.current?.close();
      sound.current = null;
      setState(SILENT);
      releasePlayback(claim);
    },
    [claim],
  );
  const toggle = () => {
    if (!url) return;
    // One whose address has run out or whose line broke would never play: a new one goes on from there.
    if ((openedAt.current !== url || state.hasFailed) && !state.isPlaying) {
      sound.current?.close();
      sound.current = null;
      openedAt.current = url;
    }
    const opened = sound.current ?? openSound(url, setState, state.at);
    sound.current = opened;
    const { play, pause } = opened;
    if (state.isPlaying) {
      pause();
      releasePlayback(claim);
    } else {
      claimPlayback(claim, pause);
      play();
    }
  };
  return { ...state, toggle, seek: (seconds: number) => sound.current?.seek(seconds) };
}
