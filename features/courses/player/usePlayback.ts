import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useId, useRef, useState } from 'react';

import type { Lesson } from '@/contract/courses';
import { openPlayer } from '@/device/sound/player/openPlayer';
import type { Player } from '@/device/sound/player/Player';
import { claimPlayback, releasePlayback } from '@/media/assets/playback';

import { isDone } from '../outline';
import { type OnProgress, watchClock } from './watchClock';

/** Closer to its end than this, a lesson starts anew. */
const END_S = 1;

/** Plays a lesson's file from where its learner left it, and reports how far they get. A new `file` takes over in place. */
export function usePlayback(file: { url: string }, lesson: Lesson, onProgress: OnProgress) {
  const id = useId();
  const isFocused = useIsFocused();
  const [player, setPlayer] = useState<Player | null>(null);
  const [state, setState] = useState<'loading' | 'paused' | 'playing' | 'failed'>('loading');
  const [length, setLength] = useState(lesson.durationSeconds ?? 0);
  const [at, setAt] = useState(isDone(lesson) ? 0 : (lesson.progress?.lastPositionSeconds ?? 0));
  // Presses may follow each other faster than the page is drawn.
  const latest = useRef(at);
  const report = useEffectEvent(onProgress);
  const mayStart = useEffectEvent(() => isFocused);

  useEffect(() => {
    const clock = watchClock((made) => report(made));
    const opened = openPlayer(file.url, (event) => {
      if (event.type === 'ready') {
        const from = event.length > 0 && latest.current > event.length - END_S ? 0 : latest.current;
        if (event.length > 0) setLength(event.length);
        setPlayer(opened);
        setState('paused');
        clock.start(from);
        opened.seek(from);
        if (mayStart()) opened.play();
      } else if (event.type === 'playing') {
        if (event.isPlaying) claimPlayback(id, opened.pause);
        setState((now) => (now === 'failed' ? now : event.isPlaying ? 'playing' : 'paused'));
      } else if (event.type === 'end') {
        clock.finish();
      } else if (event.type === 'failure') {
        setState('failed');
      } else if (event.type !== 'waiting') {
        latest.current = event.at;
        setAt(event.at);
        clock.update(event.at);
      }
    });
    return () => {
      clock.stop();
      releasePlayback(id);
      opened.close();
    };
  }, [file, id]);

  useEffect(() => {
    if (!isFocused) player?.pause();
  }, [isFocused, player]);

  const seek = (to: number) => player?.seek(Math.max(0, Math.min(to, length || to)));
  return {
    player,
    state,
    at,
    length,
    seek,
    jump: (seconds: number) => seek(latest.current + seconds),
    toggle() {
      if (state === 'playing') return player?.pause();
      if (length > 0 && latest.current > length - END_S) seek(0);
      return player?.play();
    },
  };
}

export type Playback = ReturnType<typeof usePlayback>;
