import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { Lesson } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { FullFrame } from '@/device/sound/player/FullFrame';
import { PlayerView } from '@/device/sound/player/PlayerView';
import { GradientFill } from '@/kit/pictures/GradientFill';
import { EmptyState } from '@/kit/states/EmptyState';

import { PlayerControls } from './PlayerControls';
import { usePlayback } from './usePlayback';
import type { OnProgress } from './watchClock';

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
  if (playback.state === 'failed')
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
    <FullFrame isFull={isFull} onLeave={() => setFull(false)} style={[stage.frame, !isFilm && stage.low]}>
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
