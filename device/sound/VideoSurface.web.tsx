import { useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';

import type { VideoSurfaceProps } from './VideoSurface';

/** Some browsers draw no first picture unless they are sent a little way into the film. */
const firstPicture = (url: string) => (url.includes('#') ? url : `${url}#t=0.001`);

/** A film, whole within its frame. It stands still until it is told to play. */
export function VideoSurface({ ref, url, controls, muted = false, onStop, style }: VideoSurfaceProps) {
  const video = useRef<HTMLVideoElement>(null);
  // A browser may refuse to start by itself: its own buttons are there then.
  const play = () => void video.current?.play().catch(() => undefined);
  useImperativeHandle(ref, () => ({
    play,
    pause() {
      const isPlaying = video.current?.paused === false;
      video.current?.pause();
      return isPlaying;
    },
    reopen(from) {
      if (video.current) video.current.src = firstPicture(from);
      play();
    },
  }));
  return (
    <View style={style}>
      <video
        ref={video}
        src={firstPicture(url)}
        controls={controls}
        muted={muted}
        onError={onStop}
        onEnded={onStop}
        playsInline
        preload="metadata"
        style={{
          width: '100%',
          height: '100%',
          objectFit: 'contain',
          pointerEvents: controls ? 'auto' : 'none',
        }}
      />
    </View>
  );
}
