import type { LessonKind } from '@/contract/courses';
import type { LessonChange } from '@/contract/courseWrites';
import { checkOneOf } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { assetBy } from '../uploads/storedAssets';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { badCourse, checkLesson, checkModule, checkOrder, checkPractice } from './checkCourse';
import { courseToWrite } from './courseToWrite';
import type { StoredCourse, StoredLesson } from './StoredCourse';

const FILE_KINDS: LessonKind[] = ['video', 'audio', 'pdf', 'slides'];
const KINDS: LessonKind[] = [...FILE_KINDS, 'text', 'assignment', 'quiz'];

const moduleBy = <Module extends { id: string }>({ modules }: { modules: Module[] }, moduleId: string) =>
  modules.find(({ id }) => id === moduleId) ?? refuse(404, 'module.not_found', 'This is no longer there');

const lessonBy = <Lesson extends { id: string }>(course: { modules: { lessons: Lesson[] }[] }, id: string) =>
  course.modules.flatMap(({ lessons }) => lessons).find((lesson) => lesson.id === id) ??
  refuse(404, 'lesson.not_found', 'This is no longer there');

/** Nobody has seen any of the new film: the minute at which they left the old one says nothing about it. */
function startAnew({ students }: StoredCourse, { id }: StoredLesson) {
  for (const { progress } of students.values()) {
    const before = progress.get(id);
    if (before) progress.set(id, { ...before, lastPositionSeconds: 0 });
  }
}

function writeLesson(world: World, me: Person, lesson: StoredLesson, change: LessonChange) {
  const { assetId, content } = change;
  const hasFile = FILE_KINDS.includes(lesson.kind);
  const isNewFile = assetId !== undefined && assetId !== lesson.assetId;
  // Only one's own upload: naming any other file would hand it to the students.
  if (isNewFile && (!hasFile || assetBy(world, assetId)?.ownerId !== me.id)) badCourse('assetId');
  if (hasFile && !assetId && !lesson.assetId) badCourse('assetId');
  if (hasFile && content) badCourse('content');
  Object.assign(lesson, isNewFile && { durationSeconds: null }, change);
  if (hasFile) return;
  const { questions, markdown } = lesson.content ?? {};
  lesson.content = lesson.kind === 'quiz' ? { questions: questions ?? [] } : { markdown: markdown ?? '' };
}

export const addLesson = (course: StoredCourse, { to, lesson }: { to: string; lesson: StoredLesson }) =>
  moduleBy(course, to).lessons.push(lesson);

/** Those that are named, in their order; each of the others stays at the place that it had. */
function inOrder<Item>(before: Item[], named: Item[], isNamed: (item: Item) => boolean) {
  const next = [...named];
  before.forEach((item, place) => isNamed(item) || next.splice(place, 0, item));
  return next;
}

on('PUT /v1/communities/{communityId}/courses/{courseId}/order', ({ world, me, path, body }) => {
  const { course, view } = courseToWrite(world, me, path);
  checkOrder(body, 'modules');
  const ids = body.modules.flatMap(({ id, lessonIds }) => [id, ...lessonIds]);
  if (new Set(ids).size < ids.length) badCourse('modules');
  // What somebody else has deleted meanwhile is passed over.
  const lessons = course.modules.flatMap((module) => module.lessons);
  const named = new Map(
    body.modules.flatMap(({ id, lessonIds }) => {
      const module = course.modules.find((each) => each.id === id);
      const own = lessonIds.flatMap((lessonId) => lessons.find((each) => each.id === lessonId) ?? []);
      return module ? [[module, own] as const] : [];
    }),
  );
  const placed = new Set([...named.values()].flat());
  for (const module of course.modules)
    module.lessons = inOrder(module.lessons, named.get(module) ?? [], (lesson) => placed.has(lesson));
  course.modules = inOrder(course.modules, [...named.keys()], (module) => named.has(module));
  return view();
});

on('POST /v1/communities/{communityId}/courses/{courseId}/modules', ({ world, me, path, body }) => {
  const { course, view } = courseToWrite(world, me, path);
  const change = checkModule(body, 'title');
  const id = nextId();
  course.modules.push({ id, title: body.title, drip: null, plannedLessons: null, lessons: [], ...change });
  return moduleBy(view(), id);
});

on('PATCH /v1/communities/{communityId}/courses/{courseId}/modules/{moduleId}', (call) => {
  const { course, view } = courseToWrite(call.world, call.me, call.path);
  Object.assign(moduleBy(course, call.path.moduleId), checkModule(call.body));
  return moduleBy(view(), call.path.moduleId);
});

on('DELETE /v1/communities/{communityId}/courses/{courseId}/modules/{moduleId}', ({ world, me, path }) => {
  const { course, view } = courseToWrite(world, me, path);
  const gone = moduleBy(course, path.moduleId);
  course.modules = course.modules.filter((module) => module !== gone);
  return view();
});

on('POST /v1/communities/{communityId}/courses/{courseId}/modules/{moduleId}/lessons', (call) => {
  const { world, me, path, body } = call;
  const { course, view } = courseToWrite(world, me, path);
  const module = moduleBy(course, path.moduleId);
  const change = checkLesson(body, 'title');
  const lesson: StoredLesson = {
    id: nextId(),
    kind: checkOneOf(body, 'kind', KINDS),
    title: body.title,
    isPreview: false,
    draft: false,
    drip: null,
    assetId: null,
    durationSeconds: null,
    practice: null,
  };
  writeLesson(world, me, lesson, change);
  addLesson(course, { to: module.id, lesson });
  return lessonBy(view(), lesson.id);
});

on('PATCH /v1/communities/{communityId}/courses/{courseId}/lessons/{lessonId}', (call) => {
  const { world, me, path, body } = call;
  const { course, view } = courseToWrite(world, me, path);
  const lesson = lessonBy(course, path.lessonId);
  const { assetId } = lesson;
  writeLesson(world, me, lesson, checkLesson(body));
  if (lesson.assetId !== assetId) startAnew(course, lesson);
  return lessonBy(view(), path.lessonId);
});

on('DELETE /v1/communities/{communityId}/courses/{courseId}/lessons/{lessonId}', ({ world, me, path }) => {
  const { course, view } = courseToWrite(world, me, path);
  const gone = lessonBy(course, path.lessonId);
  for (const module of course.modules) module.lessons = module.lessons.filter((lesson) => lesson !== gone);
  return view();
});

on('PUT /v1/communities/{communityId}/courses/{courseId}/lessons/{lessonId}/practice', (call) => {
  const { world, me, path, body } = call;
  const { course, view } = courseToWrite(world, me, path);
  checkPractice(body, 'instructions', 'replyDays');
  lessonBy(course, path.lessonId).practice = { instructions: body.instructions, replyDays: body.replyDays };
  return lessonBy(view(), path.lessonId);
});

on('DELETE /v1/communities/{communityId}/courses/{courseId}/lessons/{lessonId}/practice', (call) => {
  const { course, view } = courseToWrite(call.world, call.me, call.path);
  lessonBy(course, call.path.lessonId).practice = null;
  return lessonBy(view(), call.path.lessonId);
});
