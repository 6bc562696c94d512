import { StyleSheet, View } from 'react-native';

import type { CourseModuleInfo, Lesson } from '@/contract/courses';
import { useDay } from '@/core/clock/useTimely';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { MicRow } from '@/kit/rows/MicRow';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { lengthText } from '@/media/show/lengthText';
import type { Strings } from '@/strings/Strings';

import { unlockLine } from '../drip';
import { isDone } from '../outline';

interface LessonStep {
  key: string;
  title: string;
  meta: string;
  state: 'now' | 'done' | 'lock' | 'next';
  onPressIn?: () => void;
  onPress?: () => void;
}

interface LessonListProps {
  modules: CourseModuleInfo[];
  currentId: string;
  onOpen: (lessonId: string) => void;
  onPressIn: (lessonId: string) => void;
}

function metaOf(
  lesson: Lesson,
  isCurrent: boolean,
  strings: Pick<Strings, 'courses' | 'lesson'>,
  now: number,
) {
  const { kind, durationSeconds, dripLocked, unlocksAt, locked } = lesson;
  const length = durationSeconds ? lengthText(durationSeconds) : null;
  if (isCurrent) return length ? strings.lesson.playingFor(length) : strings.lesson.playing;
  if (isDone(lesson)) return strings.lesson.doneWord(kind);
  if (dripLocked && unlocksAt) return unlockLine(unlocksAt, strings, now);
  if (locked) return strings.courses.locked;
  if (kind === 'pdf') return strings.lesson.openInApp;
  return [strings.courses.kinds[kind] ?? kind, length].filter(Boolean).join(' · ');
}

/** The whole course beside or below the lesson that is open. */
export function LessonList({ modules, currentId, onOpen, onPressIn }: LessonListProps) {
  const { courses, lesson: words } = useStrings();
  const now = useDay();
  const stepOf = (lesson: Lesson): LessonStep => {
    const { id, title, locked } = lesson;
    const isCurrent = id === currentId;
    return {
      key: id,
      title,
      meta: metaOf(lesson, isCurrent, { courses, lesson: words }, now),
      state: isCurrent ? 'now' : isDone(lesson) ? 'done' : locked ? 'lock' : 'next',
      ...(!isCurrent && !locked && { onPress: () => onOpen(id), onPressIn: () => onPressIn(id) }),
    };
  };
  // Its teacher counts the modules without lessons, too.
  return modules.map(({ id, title, lessons }, at) =>
    lessons.length > 0 ? (
      <View key={id}>
        <MicRow text={courses.moduleLabel(at + 1, title)} />
        <LessonTimeline steps={lessons.map(stepOf)} />
      </View>
    ) : null,
  );
}

const ICONS = { now: 'playfill', done: 'check', lock: 'lock', next: null } as const;

function LessonTimeline({ steps }: { steps: LessonStep[] }) {
  const { c } = useTheme();
  const marks = {
    now: { fill: c.primarySolid, edge: c.primarySolid, ink: '#FFFFFF' },
    done: { fill: c.mint.tint, edge: c.mint.tint, ink: c.mint.ink },
    lock: { fill: c.inset, edge: c.inset, ink: c.ink3 },
    next: { fill: 'transparent', edge: c.track, ink: c.ink3 },
  };
  return (
    <Card kind="bare">
      <View style={styles.steps}>
        {steps.map(({ key, title, meta, state, onPress, onPressIn }, at) => {
          const { fill, edge, ink } = marks[state];
          const icon = ICONS[state];
          const line = (isThere: boolean) => (
            <View style={[styles.line, isThere && { backgroundColor: c.track }]} />
          );
          const step = (
            <>
              <View style={styles.side}>
                {line(at > 0)}
                <View style={[styles.mark, { backgroundColor: fill, borderColor: edge }]}>
                  {icon ? <KitIcon name={icon} size={14} stroke={2.4} color={ink} /> : null}
                </View>
                {line(at < steps.length - 1)}
              </View>
              <View style={styles.words}>
                <Text
                  variant="rowTitle"
                  numberOfLines={2}
                  tone={state === 'now' ? 'primary' : state === 'lock' ? 'meta' : 'ink'}
                >
                  {title}
                </Text>
                <Text variant="m">{meta}</Text>
              </View>
            </>
          );
          return onPress ? (
            <Press
              key={key}
              role="button"
              feel="row"
              onPress={onPress}
              onPressIn={onPressIn}
              style={styles.step}
            >
              {step}
            </Press>
          ) : (
            <View key={key} style={styles.step}>
              {step}
            </View>
          );
        })}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  steps: { paddingVertical: 6 },
  step: { flexDirection: 'row', gap: 12, paddingHorizontal: 14 },
  side: { alignItems: 'center', gap: 3 },
  line: { flex: 1, width: 2 },
  mark: {
    width: 26,
    height: 26,
    borderRadius: 13,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  words: { flex: 1, minWidth: 0, paddingVertical: 9, gap: 1 },
});
