import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { Course, Lesson } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { showAlert } from '@/device/alert';
import { MoreMenu } from '@/kit/buttons/MoreMenu';
import { TopButton } from '@/kit/buttons/TopButton';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';
import type { SheetListItem } from '@/kit/sheet/SheetList';

import { courseHref } from '../courseHref';
import { lessonIcon } from '../lessonIcon';
import { lessonLine } from './editorLines';
import { useCourseWrite } from './useCourseWrite';

interface ModuleLessonProps {
  communityId: string;
  courseId: string;
  lesson: Lesson;
}

const withLessons = (change: (lessons: Lesson[]) => Lesson[]) => (course: Course) => ({
  ...course,
  modules: course.modules.map((module) => ({ ...module, lessons: change(module.lessons) })),
});

/** A lesson on its module's page, with what can be done to it. */
export function ModuleLesson({ communityId, courseId, lesson }: ModuleLessonProps) {
  const { id, title, kind } = lesson;
  const router = useRouter();
  const strings = useStrings();
  const { authoring, common, courseEditor } = strings;
  const words = courseEditor.lesson;
  const { write } = useCourseWrite(communityId, courseId);
  const [hasMenu, setHasMenu] = useState(false);
  const open = (below: string) => () => router.push(courseHref(communityId, courseId, below));
  const edit = open(`/lessons/${id}/edit`);

  const switchPreview = () => {
    const isPreview = !lesson.isPreview;
    write(
      (calls) => calls.changeLesson(id, { isPreview }),
      withLessons((all) => all.map((each) => (each.id === id ? { ...each, isPreview } : each))),
    );
  };
  const remove = () =>
    write(
      (calls) => calls.deleteLesson(id),
      withLessons((all) => all.filter((each) => each.id !== id)),
    );
  const askToDelete = () =>
    showAlert(courseEditor.deleteTitle(title), courseEditor.module.deleteBody(0), [
      { text: common.cancel, style: 'cancel' },
      { text: courseEditor.delete, style: 'destructive', onPress: remove },
    ]);
  const questions: SheetListItem = {
    key: 'quiz',
    icon: 'list',
    label: words.questions,
    onPress: open(`/quiz/${id}`),
  };
  const items: SheetListItem[] = [
    { key: 'edit', icon: 'edit', label: words.edit, onPress: edit },
    ...(kind === 'quiz' ? [questions] : []),
    {
      key: 'preview',
      icon: 'eye',
      label: lesson.isPreview ? words.previewOff : words.previewOn,
      onPress: switchPreview,
    },
    { key: 'delete', icon: 'trash', label: words.delete, danger: true, onPress: askToDelete },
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
