/*
 * Shows which lessons will be visible before a course is published, and leaves the publishing to
 * its caller. Drafts are taken out of the list and the count in the subtitle, and a note says how
 * many stay behind. With no finished lesson a gold note replaces the list, but the publish button
 * remains usable.
 */
import { View } from 'react-native';

import type { Course } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';

import { lessonIcon } from '../lessonIcon';
import { lessonsOf } from '../outline';
import { publishLine } from './editorLines';
import { usePriceWords } from './useHeldPrice';

interface PublishStepProps {
  course: Course;
  busy: boolean;
  onPublish: () => void;
  onClose: () => void;
}

/** A last look at what members will get. */
export function PublishStep({ course, busy, onPublish, onClose }: PublishStepProps) {
  const strings = useStrings();
  const { courseFlow, courses } = strings;
  const all = lessonsOf(course);
  // With 5 lessons of which 2 are drafts, 3 are listed and the note speaks of 2. Without drafts
  // both lengths match and the note is left out.
  const shown = all.filter(({ draft }) => !draft);
  // usePriceWords is a hook, so it must run on every render and cannot move behind a condition. An
  // empty price drops out before joining.
  const subtitle = [courses.lessons(shown.length), usePriceWords(course)].filter(Boolean).join(' · ');
  return (
    <Sheet
      open
      canvas
      onClose={onClose}
      title={courseFlow.title}
      subtitle={subtitle}
      footer={<Button title={courseFlow.publish} loading={busy} onPress={onPublish} />}
    >
      <View style={{ gap: 12 }}>
        {shown.length < all.length ? (
          <Note kitIcon="eye" text={courseFlow.draftsStay(all.length - shown.length)} />
        ) : null}
        {shown.length > 0 ? (
          <Card kind="list" divided>
            {shown.map((lesson) => (
              <Row
                key={lesson.id}
                leading={<KitTile icon={lessonIcon(lesson.kind)} size={36} />}
                title={lesson.title}
                meta={publishLine(lesson, strings)}
              />
            ))}
          </Card>
        ) : (
          <Note kitIcon="info" tone="gold" text={courseFlow.noLessons} />
        )}
      </View>
    </Sheet>
  );
}
