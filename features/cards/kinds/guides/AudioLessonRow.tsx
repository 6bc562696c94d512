/*
 * Draws one lesson of an audio course as a row that can be pressed, with its number, title, length
 * and state. The tile on the left tells whether it can be played, and the right side whether it is
 * finished or free.
 */
import { StyleSheet } from 'react-native';

import type { Lesson } from '@/contract/courses';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { KitTile } from '@/kit/cards/KitTile';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Tag } from '@/kit/marks/Tag';
import { Row } from '@/kit/rows/Row';
import { useTheme } from '@/kit/theme/useTheme';

interface AudioLessonRowProps {
  lesson: Lesson;
  /**
   * Counts from 0; the row adds 1 for the number before the title.
   */
  index: number;
  /** Also for a locked lesson. */
  onOpen: (lessonId: string) => void;
}

export function AudioLessonRow({ lesson, index, onOpen }: AudioLessonRowProps) {
  const { c } = useTheme();
  const words = useStrings().offers.hubV7B.audioPack;
  // A preview gets the play tile even when `locked` is set, because it is checked first.
  const { id, title, isPreview, locked, durationSeconds, progress } = lesson;
  // Rounded to whole minutes but never below 1: 150 seconds give 3, and 20 seconds give 1 instead
  // of 0. A missing or zero length gives null, so no length is told.
  const length = durationSeconds ? words.minutes(Math.max(1, Math.round(durationSeconds / 60))) : null;
  // Shows until the lesson is completed; then the check takes its place.
  const mark = isPreview ? <Tag tone="mint" label={words.freeTag} /> : null;
  return (
    <Row
      leading={
        isPreview || !locked ? <KitTile round icon="playfill" tone="teal" /> : <KitTile round icon="lock" />
      }
      title={`${index + 1}. ${title}`}
      meta={dotted(length, isPreview && words.freeWord)}
      right={progress?.completedAt ? <KitIcon name="check" size="s" color={c.mint.ink} /> : mark}
      wrap
      onPress={() => onOpen(id)}
      style={styles.row}
    />
  );
}

const styles = StyleSheet.create({ row: { paddingVertical: 7 } });
