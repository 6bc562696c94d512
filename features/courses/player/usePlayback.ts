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

/** Nobody needs to hear the last goodbye: a film counts with so much of it left, and no more than half a minute. */
const LEFT_SHARE = 0.05;
const LEFT_S = 30;

/** Plays a lesson's file from where its learner left it, and reports how far they get. A new `file` takes over in place. */
export function usePlayback(file: { url: string }, lesson: Lesson, onProgress: OnProgress) {
  const id = useId();
  const isFocused = useIsFocused();
  const [player, setPlayer] = useState<Player | null>(null);
  const [state, setState] = useState<'loading' | 'paused' | 'playing' | 'failed'>('loading');
  const [isWaiting, setWaiting] = useState(false);
  const [length, setLength] = useState(lesson.durationSeconds ?? 0);
  const [at, setAt] = useState(isDone(lesson) ? 0 : (lesson.progress?.lastPositionSeconds ?? 0));
  // Presses may follow each other faster than the page is drawn.
  const latest = useRef(at);
  const report = useEffectEvent(onProgress);
  const mayStart = useEffectEvent(() => isFocused);
  const counts = useEffectEvent(() => isDone(lesson));

  useEffect(() => {
    const clock = watchClock((made) => report(made));
    let isPlaying = false;
    let endsFrom = Infinity;
    const opened = openPlayer(file.url, (event) => {
      if (event.type === 'ready') {
        const from = event.length > 0 && latest.current > event.length - END_S ? 0 : latest.current;
        if (event.length > 0) {
          setLength(event.length);
          endsFrom = event.length - Math.min(LEFT_S, event.length * LEFT_SHARE);
        }
        setPlayer(opened);
        setState('paused');
        setWaiting(false);
        clock.start(from);
        opened.seek(from);
        if (mayStart()) opened.play();
      } else if (event.type === 'playing') {
        isPlaying = event.isPlaying;
        if (isPlaying) claimPlayback(id, opened.pause);
        setState((now) => (now === 'failed' ? now : event.isPlaying ? 'playing' : 'paused'));
      } else if (event.type === 'end') {
        // What was reported shortly before it may have been refused.
        if (!counts()) clock.finish();
      } else if (event.type === 'failure') {
        setState('failed');
      } else if (event.type === 'waiting') {
        setWaiting(event.isWaiting);
      } else {
        latest.current = event.at;
        setAt(event.at);
        clock.update(event.at);
        if (event.type === 'time' && isPlaying && event.at >= endsFrom) {
          endsFrom = Infinity;
          clock.finish();
        }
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
    /** It plays, and has nothing to show until more is loaded. */
    isWaiting: isWaiting && state === 'playing',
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
