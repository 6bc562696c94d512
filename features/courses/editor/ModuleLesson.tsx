/*
 * Draws a lesson as a row that opens its editor when pressed, with a button for a menu of further
 * actions. The menu is put together from editing, a quiz's questions and whatever useLessonActions
 * returns for this lesson. Navigation goes through one helper, and the only state is whether the
 * menu is open.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { Lesson } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { MoreMenu } from '@/kit/buttons/MoreMenu';
import { TopButton } from '@/kit/buttons/TopButton';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';
import type { SheetListItem } from '@/kit/sheet/SheetList';

import { courseHref } from '../courseHref';
import { lessonIcon } from '../lessonIcon';
import { lessonLine } from './editorLines';
import { useLessonActions } from './useLessonActions';

interface ModuleLessonProps {
  communityId: string;
  courseId: string;
  lesson: Lesson;
}

/** A lesson on its module's page, with what can be done to it. */
export function ModuleLesson({ communityId, courseId, lesson }: ModuleLessonProps) {
  const { id, title, kind } = lesson;
  const router = useRouter();
  const strings = useStrings();
  const { authoring, courseEditor } = strings;
  const words = courseEditor.lesson;
  const actions = useLessonActions(communityId, courseId, lesson);
  const [hasMenu, setHasMenu] = useState(false);
  // Builds a handler for later and does not navigate during render.
  const open = (below: string) => () => router.push(courseHref(communityId, courseId, below));
  // The row and the menu's first entry share this handler, so both lead to the same page.
  const edit = open(`/lessons/${id}/edit`);

  // Built for every lesson but put in the menu only for a quiz, where it comes between editing and
  // the other actions.
  const questions: SheetListItem = {
    key: 'quiz',
    icon: 'list',
    label: words.questions,
    onPress: open(`/quiz/${id}`),
  };
  const items: SheetListItem[] = [
    { key: 'edit', icon: 'edit', label: words.edit, onPress: edit },
    ...(kind === 'quiz' ? [questions] : []),
    ...actions,
  ];
  return (
    <>
      <Row
        wrap
        leading={<KitTile icon={lessonIcon(kind)} />}
        title={title}
        meta={lessonLine(lesson, strings)}
        onPress={edit}
        right={
          <TopButton
            inset
            kitIcon="more"
            label={`${authoring.lessonMenu}: ${title}`}
            onPress={() => setHasMenu(true)}
          />
        }
      />
      <MoreMenu open={hasMenu} onClose={() => setHasMenu(false)} title={title} items={items} />
    </>
  );
}
