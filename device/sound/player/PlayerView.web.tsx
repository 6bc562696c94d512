import { useEffectEvent, useLayoutEffect, useRef } from 'react';

import { engines } from './openPlayer.web';
import type { PlayerViewProps } from './PlayerView';

export function PlayerView({ player, covers = false, onFirstPicture }: PlayerViewProps) {
  const holder = useRef<HTMLDivElement>(null);
  const tell = useEffectEvent(() => onFirstPicture?.());
  useLayoutEffect(() => {
    const video = engines.get(player);
    if (!video) return undefined;
    const fit = covers ? 'cover' : 'contain';
    video.setAttribute('style', `display:block;width:100%;height:100%;object-fit:${fit}`);
    holder.current?.append(video);
    const shown = new AbortController();
    if (video.readyState >= video.HAVE_CURRENT_DATA) tell();
    else video.addEventListener('loadeddata', () => tell(), { once: true, signal: shown.signal });
    return () => {
      shown.abort();
      video.remove();
    };
  }, [player, covers]);
  return <div ref={holder} style={{ position: 'absolute', inset: 0 }} />;
}
