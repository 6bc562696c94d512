import type { CourseModuleInfo, Lesson } from '@/contract/courses';
import { dotted } from '@/core/format/dotted';
import type { StepItem } from '@/kit/rows/StepLine';
import { lengthText } from '@/media/show/lengthText';
import type { Strings } from '@/strings/Strings';

import { ruleLine } from '../drip';
import { minutesOf } from '../outline';

export const kindName = ({ kind }: Lesson, strings: Strings) => strings.courses.kinds[kind] ?? kind;

/** The first module without lessons is the one to go on with. */
export function moduleSteps(modules: CourseModuleInfo[], strings: Strings): StepItem[] {
  const { courses, nicheB } = strings;
  const current = modules.find(({ lessons }) => lessons.length === 0);
  return modules.map((module, place) => {
    const { lessons, plannedLessons } = module;
    const title = nicheB.courseManage.moduleName(place + 1, module.title);
    const [first] = lessons;
    if (first) {
      const kind = lessons.every((each) => each.kind === first.kind) && courses.kinds[first.kind];
      return {
        title,
        state: 'done',
        meta: dotted(courses.lessons(lessons.length), kind && kind.toLowerCase()),
      };
    }
    if (module !== current) return { title, state: 'next', meta: nicheB.courseManage.empty };
    const meta = plannedLessons ? nicheB.p24a.moduleEmptyPlanned(plannedLessons) : nicheB.courseManage.addOne;
    return { title, state: 'now', meta };
  });
}

/** Under a lesson on its module's page. */
export function lessonLine(lesson: Lesson, strings: Strings) {
  const { draft, durationSeconds, isPreview, drip } = lesson;
  const line = dotted(
    draft && strings.drafts.tag,
    !!durationSeconds && `${minutesOf(durationSeconds)} ${strings.courseEditor.minutes}`,
    isPreview ? strings.nicheB.courseManage.freePreview : ruleLine(drip, strings, true),
  );
  return line || kindName(lesson, strings);
}

/** Under a lesson in the last look before publishing. */
export function publishLine(lesson: Lesson, strings: Strings) {
  const length = lesson.durationSeconds ? lengthText(lesson.durationSeconds) : null;
  return strings.courseFlow.lessonMeta(kindName(lesson, strings), length, lesson.isPreview);
}
