/*
 * Shows one lesson by its kind, or the reason why it is closed. The two closed states return
 * early; after them come the written text, quiz or file, then the practice and the preview note.
 * Whether work can be sent to the teacher is worked out once, and the resulting button is placed
 * in one of two cards.
 */
import { useRouter } from 'expo-router';

import type { Course, Lesson } from '@/contract/courses';
import { useDay } from '@/core/clock/useTimely';
import { useIsPutOut } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Stack } from '@/kit/page/Stack';
import { Markdown } from '@/kit/richText/Markdown';
import { EmptyState } from '@/kit/states/EmptyState';
import { Text } from '@/kit/text/Text';
import { toHref } from '@/shell/toHref';

import { unlockLine } from '../drip';
import { LessonQuiz } from '../quiz/LessonQuiz';
import { LessonFile } from './LessonFile';
import type { OnProgress } from './watchClock';

interface LessonBodyProps {
  course: Course;
  lesson: Lesson;
  /** The community in which it was opened, if the reader is in it. */
  home?: string;
  /**
   * Reaches only the file branch; written lessons and quizzes do not report through it.
   */
  onProgress: OnProgress;
}

/** A lesson of any kind, or why it is closed. */
export function LessonBody({ course, lesson, home, onProgress }: LessonBodyProps) {
  const router = useRouter();
  const { lesson: words, courses, coursePage } = useStrings();
  const { kind, content, practice, unlocksAt } = lesson;
  const now = useDay();
  const isPutOut = useIsPutOut(course.communityId);
  // Asked before the general lock, so a lesson that is both held and locked names its opening day
  // and not a missing purchase.
  if (lesson.dripLocked)
    return (
      <EmptyState
        kitIcon="clock"
        title={words.laterTitle}
        body={unlocksAt && unlockLine(unlocksAt, { courses }, now)}
      />
    );
  if (lesson.locked)
    return (
      <EmptyState
        kitIcon="lock"
        title={words.lockedTitle}
        body={course.status === 'archived' ? coursePage.takenDown : words.lockedBody}
      />
    );

  // Whoever has bought the course can hand in from outside the community, too.
  const isHeard = course.access.source === 'purchase' && !isPutOut;
  // The community where the lesson was opened comes first. Otherwise a buyer who has not been put
  // out uses the course's own; with neither, there is no send button and no promise of a reply.
  const teacherAt = home ?? (isHeard ? course.communityId : undefined);
  const isWritten = kind === 'text' || kind === 'assignment';
  // Needs full access, so preview readers and the team do not get it. The title is encoded because
  // a character such as & would end the parameter early: "Day 1 & 2" becomes "Day%201%20%26%202".
  const sendWork = teacherAt && course.access.level === 'full' && (
    <Button
      variant="secondary"
      small
      kitIcon="send"
      title={words.sendWork}
      onPress={() =>
        router.push(toHref(`/community/${teacherAt}/dm?order=${encodeURIComponent(lesson.title)}`))
      }
    />
  );
  // An assignment with a practice leaves the button to the practice card, so it appears once.
  // Written lessons without content draw an empty text instead of failing.
  return (
    <Stack>
      {isWritten ? (
        <Card>
          <Markdown source={content?.markdown ?? ''} />
          {kind === 'assignment' && !practice ? sendWork : null}
        </Card>
      ) : kind === 'quiz' ? (
        <LessonQuiz course={course} lesson={lesson} />
      ) : (
        <LessonFile course={course} lesson={lesson} onProgress={onProgress} />
      )}
      {practice ? (
        <Card>
          <Text role="heading" variant="t17">
            {words.practice}
          </Text>
          <Text variant="body">{practice.instructions}</Text>
          {teacherAt ? <Text variant="m">{words.replyWithin(practice.replyDays)}</Text> : null}
          {sendWork}
        </Card>
      ) : null}
      {course.access.level === 'none' ? <Note kitIcon="eye" text={words.previewNote} /> : null}
    </Stack>
  );
}
