import type { Course, Lesson } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { showAlert } from '@/device/alert';
import type { SheetListItem } from '@/kit/sheet/SheetList';

import { useCourseWrite } from './useCourseWrite';

const withLessons = (change: (lessons: Lesson[]) => Lesson[]) => (course: Course) => ({
  ...course,
  modules: course.modules.map((module) => ({ ...module, lessons: change(module.lessons) })),
});

/** What every menu of a lesson ends with: the free preview, and deleting it. */
export function useLessonActions(communityId: string, courseId: string, lesson: Lesson): SheetListItem[] {
  const { id, title } = lesson;
  const { common, courseEditor } = useStrings();
  const words = courseEditor.lesson;
  const { write } = useCourseWrite(communityId, courseId);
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
  return [
    {
      key: 'preview',
      icon: 'eye',
      label: lesson.isPreview ? words.previewOff : words.previewOn,
      onPress: switchPreview,
    },
    { key: 'delete', icon: 'trash', label: words.delete, danger: true, onPress: askToDelete },
  ];
}
