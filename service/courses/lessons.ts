import type { ProgressReport, SavedProgress } from '@/contract/courses';
import { showingAddress } from '../uploads/assetContent';
import { checkWhole } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { assetBy, opensFiles } from '../uploads/storedAssets';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { allCourses } from './storedCourses';
import { courseBy } from './courseBy';
import { courseRow, courseView, writesIt } from './courseView';
import { placeDevice } from './devices';
import { certify, learnerOf } from './students';

const TICKET_SECONDS = 3600;

const lessonsOf = <Lesson>({ modules }: { modules: { lessons: Lesson[] }[] }) =>
  modules.flatMap(({ lessons }) => lessons);

/** A lesson that is open to the person. The team and those who only try a preview are no students. */
function openLesson(world: World, me: Person, path: { courseId: string; lessonId: string }) {
  const { community, course } = courseBy(world, me, path.courseId);
  const view = courseView(world, community, course, me.id);
  const seen =
    lessonsOf(view).find(({ id }) => id === path.lessonId) ??
    refuse(404, 'lesson.not_found', 'This is no longer there');
  if (seen.dripLocked)
    refuse(403, 'lesson.not_released', 'This lesson opens later', { unlocksAt: seen.unlocksAt });
  if (seen.locked) refuse(403, 'course.no_access', 'This lesson is not open to you');
  const student = view.access.level === 'full' ? learnerOf(course, me.id) : null;
  if (student) student.lastActiveAt = new Date().toISOString();
  return {
    me,
    community,
    course,
    student,
    access: view.access,
    lesson: lessonsOf(course).find(({ id }) => id === seen.id)!,
  };
}

function saveProgress(
  { me, community, course, student, lesson }: ReturnType<typeof openLesson>,
  report: ProgressReport,
): SavedProgress {
  if (!student) return refuse(403, 'course.no_access', 'This lesson is not open to you');
  const before = student.progress.get(lesson.id);
  const progress = {
    completedAt: before?.completedAt ?? (report.completed ? new Date().toISOString() : null),
    lastPositionSeconds: report.positionSeconds,
    secondsWatched: (before?.secondsWatched ?? 0) + report.watchedDeltaSeconds,
  };
  student.progress.set(lesson.id, progress);
  certify(course, me.id);
  const { progressPercent, certificateCode, certifiedAt } = courseRow(community, course, me.id);
  return { progress, progressPercent, certificateCode, certifiedAt };
}

on('POST /v1/courses/{courseId}/lessons/{lessonId}/play', ({ world, me, session, path, origin }) => {
  const { course, student, access, lesson } = openLesson(world, me, path);
  const asset = lesson.assetId && assetBy(world, lesson.assetId);
  if (!asset) return { asset: null };
  if (student && !access.writes && !lesson.isPreview) placeDevice(world, course, student, session);
  return {
    asset: { ...showingAddress(asset, origin, TICKET_SECONDS), kind: lesson.kind, mimeType: asset.mimeType },
  };
});

on('POST /v1/courses/{courseId}/lessons/{lessonId}/progress', ({ world, me, path, body }) => {
  const open = openLesson(world, me, path);
  if (open.lesson.kind === 'quiz') refuse(409, 'lesson.is_quiz', 'Pass the quiz to finish this lesson');
  return saveProgress(open, {
    positionSeconds: checkWhole(body, 'positionSeconds'),
    watchedDeltaSeconds: checkWhole(body, 'watchedDeltaSeconds'),
    ...(body.completed === true && { completed: true }),
  });
});

on('POST /v1/courses/{courseId}/lessons/{lessonId}/quiz', ({ world, me, path, body }) => {
  const open = openLesson(world, me, path);
  if (open.lesson.kind !== 'quiz') refuse(404, 'lesson.not_found', 'This is no longer there');
  const questions = open.lesson.content?.questions ?? [];
  const answers = body?.answers;
  if (!Array.isArray(answers) || answers.length !== questions.length)
    refuse(422, 'quiz.unanswered', 'A question still needs your answer');
  if (
    questions.some(({ options }, at) => !Number.isInteger(answers[at]) || options[answers[at]!] === undefined)
  )
    refuse(422, 'quiz.bad_answer', 'An answer does not fit its question');

  // The right one may have been typed twice.
  const rights = questions.map(({ options, correct }, at) => options[answers[at]!] === options[correct!]);
  // A quiz that has no questions yet must not keep anybody from finishing.
  const score = questions.length > 0 ? (100 * rights.filter(Boolean).length) / questions.length : 100;
  const passed = score >= open.course.passMark;
  return {
    score,
    passed,
    verdicts: rights.map((right, at) => ({
      right,
      ...((right || passed) && { explanation: questions[at]!.explanation }),
    })),
    saved:
      passed && open.student
        ? saveProgress(open, { positionSeconds: 0, watchedDeltaSeconds: 0, completed: true })
        : null,
  };
});

// Learners get files by ticket, which counts their devices. Only documents that may be kept are theirs to fetch.
opensFiles.push((world, personId, asset) =>
  allCourses(world).some(({ community, course }) => {
    if (!lessonsOf(course).some(({ assetId }) => assetId === asset.id)) return false;
    const view = courseView(world, community, course, personId);
    if (writesIt(view.access)) return true;
    // Whoever has a course keeps it while it is a draft again; the previews of a draft are for nobody else.
    const isOpen =
      course.status === 'published' || (course.status === 'draft' && view.access.level === 'full');
    return (
      isOpen &&
      course.allowPdfDownload &&
      lessonsOf(view).some(
        ({ assetId, kind }) => assetId === asset.id && (kind === 'pdf' || kind === 'slides'),
      )
    );
  }),
);
