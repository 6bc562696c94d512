/*
 * Draws the lessons of a course in two shapes, grouped by module or as one list, with the same row
 * for both. The row turns a lesson's state into its icon, second line and spoken hint, and hands
 * the id to the caller's onOpen. The grouped form draws its rows gradually and tells buyers the
 * release rules; the single list draws all at once, under one line with the length and release.
 */
import { StyleSheet, View } from 'react-native';

import type { Course, Lesson } from '@/contract/courses';
import { useDay } from '@/core/clock/useTimely';
import { dotted } from '@/core/format/dotted';
import { hoursMinutes } from '@/core/format/hoursMinutes';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { useProgressiveCount } from '@/kit/list/useProgressiveCount';
import { asStackLabel } from '@/kit/page/stackLabels';
import { useDescribed } from '@/kit/press/useDescribed';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { gap } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { ruleLine, unlockLine } from '../drip';
import { Mic } from '../frame/captions';
import { lessonIcon } from '../lessonIcon';
import { isDone, lessonsOf, minutesOf } from '../outline';
import { releaseWords } from './courseWords';

type Open = (lessonId: string) => void;

/** A locked lesson can be pressed too: its page says what opens it. */
function LessonRow({ lesson, big, onOpen }: { lesson: Lesson; big?: boolean; onOpen: Open }) {
  const { c } = useTheme();
  const { common, courses, nicheB, uiKit } = useStrings();
  const { id, title, kind, durationSeconds, isPreview, locked, dripLocked, unlocksAt } = lesson;
  const now = useDay();
  // Stays falsy unless the lesson is held by a release rule and its date is known; dotted is then
  // given nothing to show for it.
  const release = dripLocked && unlocksAt && unlockLine(unlocksAt, { courses }, now);
  // A kind without a word of its own is shown by its raw name. The preview word takes the place of
  // the release date, so a row does not carry both.
  const meta = dotted(
    courses.kinds[kind] ?? kind,
    !!durationSeconds && `${minutesOf(durationSeconds)} ${uiKit.units.m}`,
    isPreview ? nicheB.course.previewWord : release,
  );
  const done = isDone(lesson);
  // Done is asked before locked, here and for the icon below, so a finished lesson that is locked
  // again still shows its check. An open, unfinished lesson has nothing extra to say.
  const said = useDescribed(done ? common.done : locked ? courses.locked : null);
  return (
    <Row
      {...said.control}
      big={big}
      accessibilityLabel={title}
      leading={<KitIcon name={lessonIcon(kind)} color={locked ? c.ink3 : c.primary} />}
      title={
        <Text variant="rowTitle" numberOfLines={2}>
          {title}
        </Text>
      }
      meta={meta}
      wrap
      right={
        <View {...said.words} aria-label={said.control?.accessibilityHint}>
          <KitIcon
            name={done ? 'check' : locked ? 'lock' : 'chev'}
            size="s"
            color={done ? c.mint.ink : c.ink3}
          />
        </View>
      }
      onPress={() => onOpen(id)}
    />
  );
}

/**
 * The rows of one module without its caption; Modules adds that.
 */
export const ModuleLessons = ({ lessons, onOpen }: { lessons: Lesson[]; onOpen: Open }) => (
  <Card kind="list">
    {lessons.map((lesson) => (
      <LessonRow key={lesson.id} lesson={lesson} onOpen={onOpen} />
    ))}
  </Card>
);

/** Below a caption, closer to it than what follows. */
const CaptionLine = ({ text }: { text: string | null }) =>
  text ? (
    <Text variant="m" style={styles.line}>
      {text}
    </Text>
  ) : null;

/** The lessons, module by module. Whoever has no access yet reads when they open; for students each lesson says so. */
export function Modules({ course, onOpen }: { course: Course; onOpen: Open }) {
  const { courses, courseForm, coursePage } = useStrings();
  // Only the level none counts as a buyer. The team and students therefore get neither the general
  // release line nor the rule under each module.
  const isBuyer = course.access.level === 'none';
  const release = isBuyer ? releaseWords(course, { courses, courseForm }) : null;
  const all = lessonsOf(course);
  // The allowance runs through the whole course, not through each module: with modules of 3 and 4
  // lessons and a count of 5, the first shows 3 and the second 2. The set compares by identity, so
  // lessonsOf must return the very objects held in course.modules, or no row would be drawn.
  const drawn = new Set(all.slice(0, useProgressiveCount(all.length)));
  // A module whose lessons are not yet drawn stays in the array with an empty list. Filtering it
  // out would shift the numbers of the modules after it.
  const modules = course.modules.map((module) => ({
    ...module,
    lessons: module.lessons.filter((lesson) => drawn.has(lesson)),
  }));
  return (
    <View style={styles.end}>
      {release ? (
        <>
          <Mic text={coursePage.allLessons} />
          <CaptionLine text={release} />
        </>
      ) : null}
      {/* Its teacher counts the modules without lessons, too. */}
      {modules.map(({ id, title, lessons, drip }, at) =>
        lessons.length > 0 ? (
          <View key={id}>
            <Mic text={courses.moduleLabel(at + 1, title)} />
            <CaptionLine text={isBuyer ? ruleLine(drip, { courses }) : null} />
            <ModuleLessons lessons={lessons} onOpen={onOpen} />
          </View>
        ) : null,
      )}
    </View>
  );
}
// The component brings its own caption, so it is marked for the stack and sets its own bottom
// margin through styles.end.
asStackLabel(Modules);

interface LessonListProps {
  course: Course;
  onOpen: Open;
  /** The total length stands elsewhere on the page. */
  lengthInBar?: boolean;
}

/** The lessons in one list. */
export function LessonList({ course, onOpen, lengthInBar = false }: LessonListProps) {
  const { courses, courseForm, coursePage } = useStrings();
  const lessons = lessonsOf(course);
  // An empty course draws nothing, not even the caption. The check comes after the hook, which has
  // to run on every render.
  if (lessons.length === 0) return null;
  // A total under 30 seconds is left out: 29 shows no length, 30 does.
  const hasLength = !lengthInBar && course.durationSeconds >= 30;
  const line = dotted(
    hasLength && coursePage.totalLength(hoursMinutes(course.durationSeconds)),
    releaseWords(course, { courses, courseForm }),
  );
  return (
    <View style={styles.end}>
      <Mic text={coursePage.allLessons} />
      <CaptionLine text={line} />
      <Card kind="list">
        {lessons.map((lesson) => (
          <LessonRow key={lesson.id} big lesson={lesson} onOpen={onOpen} />
        ))}
      </Card>
    </View>
  );
}
asStackLabel(LessonList);

/**
 * The negative top margin pulls the small line up towards the caption above it, and the larger
 * bottom margin sets it apart from the card.
 */
const styles = StyleSheet.create({
  line: { marginTop: -8, marginBottom: 12 },
  // A stack leaves the room below a block with a label to the block.
  end: { marginBottom: gap.block },
});
