/*
 * Draws one lesson of a course outline: a grip, a tinted tile for its kind, a title with a line of
 * facts, and its menu. The row keeps just the menu's open state; whether the inline form or the
 * quiz is open comes from the parent, which is told of presses through callbacks. Menu items are
 * the caller's moves followed by the lesson's own actions.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Lesson, LessonKind } from '@/contract/courses';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { ruleLine } from '@/features/courses/drip';
import { kindName } from '@/features/courses/editor/editorLines';
import { useLessonActions } from '@/features/courses/editor/useLessonActions';
import { lessonIcon } from '@/features/courses/lessonIcon';
import { MoreMenu } from '@/kit/buttons/MoreMenu';
import { Grip } from '@/kit/gallery/pieces/forms/Grip';
import { Icon } from '@/kit/icons/Icon';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import type { SheetListItem } from '@/kit/sheet/SheetList';
import { Text } from '@/kit/text/Text';
import { TILE_TONES, type TileTone } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';
import { lengthText } from '@/media/show/lengthText';

import { IconButton } from './IconButton';

/**
 * `satisfies` makes the compiler demand a tone for each lesson kind while keeping the literal tone
 * names, so adding a kind to the contract fails here until it gets a colour.
 */
const KIND_TONES = {
  video: 'pink',
  pdf: 'red',
  slides: 'orange',
  text: 'blue',
  quiz: 'green',
  audio: 'violet',
  assignment: 'gold',
} satisfies Record<LessonKind, TileTone>;

function KindTile({ kind }: { kind: LessonKind }) {
  // The fallback covers a kind that arrives at run time without being in the table; it is drawn in
  // blue instead of failing on an undefined tone.
  const { ink } = TILE_TONES[useTheme().mode][KIND_TONES[kind] ?? 'blue'];
  // Two hex digits are appended as alpha: 24 is 36 of 255, about 14% opacity. This needs `ink` to
  // be a six-digit hex colour; another notation would give an invalid background.
  return (
    <View style={[styles.tile, { backgroundColor: `${ink}24` }]}>
      <KitIcon name={lessonIcon(kind)} size={16} color={ink} />
    </View>
  );
}

interface StructureLessonProps {
  communityId: string;
  courseId: string;
  lesson: Lesson;
  /** The first items of its menu. */
  moves: SheetListItem[];
  /**
   * Whether this lesson's form or quiz is open. Either one tints the row, and both are owned by
   * the parent.
   */
  hasForm: boolean;
  hasQuiz: boolean;
  onToggleForm: () => void;
  onOpenQuiz: () => void;
}

export function StructureLesson(props: StructureLessonProps) {
  const { lesson, hasForm, hasQuiz } = props;
  const { c } = useTheme();
  const strings = useStrings();
  const { authoring, courses, drafts } = strings;
  const actions = useLessonActions(props.communityId, props.courseId, lesson);
  const [hasMenu, setHasMenu] = useState(false);
  // Shared by the grip and the dots button, so both open the same menu under the same label. `as
  // const` keeps the role a literal type rather than a plain string.
  const menu = {
    role: 'button',
    'aria-label': authoring.lessonMenu,
    onPress: () => setHasMenu(true),
  } as const;
  // Absent facts are passed as falsy values. The `!!` turns a duration of 0 into false, so no bare
  // number is handed on. A free preview shows its own word in place of the release rule, even when
  // the lesson has one.
  const meta = dotted(
    lesson.draft && drafts.tag,
    kindName(lesson, strings),
    !!lesson.durationSeconds && lengthText(lesson.durationSeconds),
    lesson.isPreview ? authoring.preview : ruleLine(lesson.drip, strings, true),
  );
  return (
    <View style={[styles.row, (hasForm || hasQuiz) && { backgroundColor: c.inset }]}>
      <Press {...menu} hitSlop={8}>
        <Grip />
      </Press>
      <Press
        role="button"
        aria-label={authoring.updateLesson}
        accessibilityHint={lesson.title}
        accessibilityState={{ expanded: hasForm }}
        onPress={props.onToggleForm}
        style={styles.body}
      >
        <KindTile kind={lesson.kind} />
        <View style={styles.words}>
          <Text variant="rowTitle" numberOfLines={1}>
            {lesson.title}
          </Text>
          <Text variant="m" numberOfLines={1}>
            {meta}
          </Text>
        </View>
      </Press>
      {lesson.kind === 'quiz' ? (
        <IconButton icon="edit-3" label={courses.kinds.quiz} active={hasQuiz} onPress={props.onOpenQuiz} />
      ) : null}
      <Press {...menu} hitSlop={10}>
        <Icon name="more-vertical" size={18} color={c.ink3} />
      </Press>
      <MoreMenu
        open={hasMenu}
        onClose={() => setHasMenu(false)}
        title={lesson.title}
        items={[...props.moves, ...actions]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 14 },
  body: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 10 },
  words: { flex: 1, minWidth: 0 },
  tile: { width: 32, height: 32, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
});
