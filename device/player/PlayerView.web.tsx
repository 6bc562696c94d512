import { useLayoutEffect, useRef } from 'react';

import { engines } from './openPlayer.web';
import type { Player } from './Player';

export function PlayerView({ player }: { player: Player }) {
  const holder = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const video = engines.get(player);
    video?.setAttribute('style', 'display:block;width:100%;height:100%;object-fit:contain');
    if (video) holder.current?.append(video);
    return () => video?.remove();
  }, [player]);
  return <div ref={holder} style={{ position: 'absolute', inset: 0 }} />;
}
