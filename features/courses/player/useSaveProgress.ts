import type { QueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';

import type { ProgressReport, SavedProgress } from '@/contract/courses';
import { answerOf } from '@/core/api/answerOf';
import { ApiError } from '@/core/api/ApiError';
import { api } from '@/core/api/api';
import { isForLater } from '@/core/api/isForLater';
import { editAnswer } from '@/core/cache/listEdits';
import { retryDelay } from '@/core/cache/retry';
import type { OptimisticOptions } from '@/core/cache/optimistic';
import { sameAccount } from '@/core/cache/sessionOwner';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { momentNow } from '@/core/clock/platformTime';
import { catalogueKey, courseKey, myCoursesKey } from '@/core/queries/courses';
import { OWN_WORDS, ownWords } from '@/core/session/ownWords';
import { showToast } from '@/kit/dialogs/showToast';

import { patchCourseProgress, patchLesson, progressOf } from '../progress';

export interface LessonPath {
  courseId: string;
  lessonId: string;
}

function showReport(client: QueryClient, { courseId, lessonId }: LessonPath, report: ProgressReport) {
  patchLesson(client, courseId, lessonId, (lesson) => ({
    ...lesson,
    progress: {
      completedAt: lesson.progress?.completedAt ?? (report.completed ? momentNow() : null),
      lastPositionSeconds: report.positionSeconds,
      secondsWatched: (lesson.progress?.secondsWatched ?? 0) + report.watchedDeltaSeconds,
    },
  }));
  const course = client.getQueryData(courseKey(courseId));
  if (report.completed && course) patchCourseProgress(client, courseId, progressOf(course));
}

/** A finished lesson may bring the certificate, and lets its learner rate the course. */
export function showFinished(client: QueryClient, { courseId, lessonId }: LessonPath, saved: SavedProgress) {
  const { progress, progressPercent, ...certificate } = saved;
  patchLesson(client, courseId, lessonId, (lesson) => ({ ...lesson, progress }));
  patchCourseProgress(client, courseId, progressPercent);
  editAnswer(client, courseKey(courseId), (course) => ({ ...course, ...certificate, canRate: true }));
  void client.invalidateQueries({ queryKey: myCoursesKey });
}

const ignore = () => undefined;

/**
 * Shows a report at once. A place that fails is not sent again: another phone may be further by then. Only a lost
 * completion is worth a word.
 */
export function useSaveProgress(path: LessonPath, listedIn: { id: string }[]) {
  const key = OWN_WORDS.finished + path.lessonId;
  const isSamePerson = useRef(sameAccount());
  const options: OptimisticOptions<SavedProgress, ProgressReport> = {
    async mutationFn(body) {
      // It may be tried for long: whoever signs in on this phone meanwhile has not finished anything.
      if (!isSamePerson.current()) throw new ApiError('network', '', 0);
      return answerOf(
        api.POST('/v1/courses/{courseId}/lessons/{lessonId}/progress', { params: { path }, body }),
      );
    },
    keys: ({ completed }) => [
      courseKey(path.courseId),
      ...(completed ? listedIn.map(({ id }) => catalogueKey(id)) : []),
    ],
    apply: (client, report) => showReport(client, path, report),
    reconcile(client, saved, { completed }) {
      if (completed) showFinished(client, path, saved);
    },
    onError(error, { completed }) {
      if (completed && isSamePerson.current()) showToast(error);
    },
    onSettled(_, error, { completed }) {
      if (completed && !isForLater(error)) void ownWords.remove(key).catch(ignore);
    },
  };
  const place = useOptimisticMutation(options);
  const finished = useOptimisticMutation({
    ...options,
    // People learn on trains: what they finish there goes out when the network is back, in its order.
    networkMode: 'online',
    scope: { id: `progress ${path.courseId}` },
    // A line that swallows calls looks like a network to the phone.
    retry: (_, error) => isForLater(error) && isSamePerson.current(),
    retryDelay,
  });
  const save = (report: ProgressReport) => {
    isSamePerson.current = sameAccount();
    if (!report.completed) return place.mutateAsync(report).catch(ignore);
    void ownWords.set(key, JSON.stringify(report)).catch(ignore);
    return finished.mutateAsync(report).catch(ignore);
  };
  // The phone may have ended the app before the network was back.
  const goOn = useEffectEvent((kept: string | null) => {
    if (kept) void save(JSON.parse(kept));
  });
  useEffect(() => void ownWords.get(key).then(goOn).catch(ignore), [key]);
  return save;
}
