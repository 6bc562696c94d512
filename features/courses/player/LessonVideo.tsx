import { useIsFocused } from 'expo-router';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

import type { Lesson } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { useConnection } from '@/core/realtime/connection';
import { FullFrame } from '@/device/sound/player/FullFrame';
import { PlayerView } from '@/device/sound/player/PlayerView';
import { useLowWindow } from '@/kit/layout/windowKind';
import { GradientFill } from '@/kit/pictures/GradientFill';
import { EmptyState } from '@/kit/states/EmptyState';

import { PlayerControls } from './PlayerControls';
import { usePlayback } from './usePlayback';
import type { OnProgress } from './watchClock';

/** On a low page a film begins so far down. */
const ABOVE = 108;

interface LessonVideoProps {
  lesson: Lesson;
  file: { url: string };
  watermark: ReactNode;
  onProgress: OnProgress;
  /** Asks for the file anew: its address may have run out. */
  onRenew: () => void;
}

/** A film, or a recording on a coloured ground. */
export function LessonVideo({ lesson, file, watermark, onProgress, onRenew }: LessonVideoProps) {
  const { lesson: words, common } = useStrings();
  const playback = usePlayback(file, lesson, onProgress);
  const [isFull, setFull] = useState(false);
  const isFilm = lesson.kind === 'video';
  const isLow = useLowWindow();
  const { height } = useWindowDimensions();
  const hasFailed = playback.state === 'failed';
  const isFocused = useIsFocused();
  const renew = useEffectEvent(onRenew);
  // After a break of the line it goes on by itself. While the line holds, a broken file is not asked for again.
  useEffect(() => {
    if (!hasFailed || !isFocused) return undefined;
    return useConnection.subscribe(({ connected }, before) => {
      if (connected && !before.connected) renew();
    });
  }, [hasFailed, isFocused]);
  if (hasFailed)
    return (
      <EmptyState
        icon="wifi-off"
        title={words.media.failed}
        body={words.media.failedBody}
        action={common.retry}
        onAction={onRenew}
      />
    );
  return (
    <FullFrame
      isFull={isFull}
      onLeave={() => setFull(false)}
      style={[stage.frame, isFilm ? isLow && { maxHeight: height - ABOVE } : stage.low]}
    >
      {isFilm ? playback.player && <PlayerView player={playback.player} /> : <GradientFill />}
      <PlayerControls
        playback={playback}
        screen={isFilm ? { isFull, onToggle: () => setFull(!isFull) } : undefined}
      />
      {watermark}
    </FullFrame>
  );
}

export const stage = StyleSheet.create({
  frame: {
    width: '100%',
    aspectRatio: 16 / 9,
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: '#000000',
  },
  low: { maxHeight: 220 },
});
