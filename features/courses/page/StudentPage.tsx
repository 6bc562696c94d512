/*
 * Draws the course for those who have it and for its team, with the same outline but different
 * actions. A student gets a button for the next lesson, progress and the intake prompt; the team
 * gets an edit button and the draft note. Finished lessons that are still kept on the phone are
 * handed to the progress hook by components that draw nothing. The live call is a row of its own,
 * which withholds its link until the first day and reads the course again when somebody joins.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';

import type { Course } from '@/contract/courses';
import { JUST_READ_MS, openMeeting } from '@/core/api/openMeeting';
import { useDay } from '@/core/clock/useTimely';
import { ampm } from '@/core/format/callTime';
import { dotted } from '@/core/format/dotted';
import { inIndia } from '@/core/format/inIndia';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { courseQuery } from '@/core/queries/courses';
import { OWN_WORDS, ownWords } from '@/core/session/ownWords';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { KitIcon } from '@/kit/icons/KitIcon';
import { RichDetails } from '@/kit/richText/RichDetails';
import { linkToSave } from '@/kit/richText/webLinks';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import { IntakePrompt } from '../../intake/IntakePrompt';
import { CourseSebiNote } from '../../posts/notices/CourseSebiNote';
import { courseHref } from '../courseHref';
import { CertificateCard } from '../end/CertificateRow';
import { CoursePageFrame } from '../frame/CoursePageFrame';
import { callApp } from '../liveCall';
import { isDone, lessonsOf, nextLesson } from '../outline';
import { useSaveProgress } from '../player/useSaveProgress';
import { CourseBlurb } from './CourseBlurb';
import type { CourseShown } from './CourseShown';
import { CourseTop, TeacherHead } from './CourseTop';
import { accessWords } from './courseWords';
import { Modules } from './lessonLists';

/**
 * Slots for pages that build on this one. A given above takes the place of the certificate card,
 * while below is added after the modules.
 */
interface StudentPageProps extends CourseShown {
  above?: ReactNode;
  below?: ReactNode;
}

/** A course for those who have it, and for the team that runs it. */
export function StudentPage({ above, below, ...shown }: StudentPageProps) {
  const { course, home, onOpen } = shown;
  const router = useRouter();
  const { coursePage, courses } = useStrings();
  const { id, communityId, productId, status, description, details, liveCall } = course;
  const isTeam = course.access.level === 'creator';
  const now = useDay();
  // The team has no next lesson, which also keeps the line about what is up next out of its bar.
  const next = isTeam ? undefined : nextLesson(course);
  // One lesson with a progress record is enough to change the button from start to continue, even
  // if no lesson is finished.
  const hasBegun = lessonsOf(course).some(({ progress }) => progress);
  // Without a next lesson this value is falsy and a student gets no button. The edit route uses
  // the course's own community, not the one in which the page was opened.
  const bar = isTeam ? (
    <Button
      title={coursePage.edit}
      kitIcon="edit"
      onPress={() => router.push(courseHref(communityId, id, '/edit'))}
    />
  ) : (
    next && (
      <Button
        title={hasBegun ? coursePage.continue : coursePage.start}
        kitIcon="playfill"
        onPress={() => onOpen(next.id)}
      />
    )
  );
  // A student's blurb gets only the description and a null price, since there is nothing left to
  // buy; the team's gets the whole course. The intake prompt needs a home community, so a student
  // from outside does not see it.
  return (
    <CoursePageFrame header={<CourseTop {...shown} />} bar={bar} sum={next && coursePage.upNext(next.title)}>
      {isTeam ? null : <SendKept course={course} />}
      {status === 'draft' && isTeam ? <Note tone="gold" kitIcon="eye" text={coursePage.draft} /> : null}
      {status === 'archived' ? <Note tone="meta" kitIcon="archive" text={coursePage.takenDown} /> : null}
      {above ?? <CertificateCard course={course} home={home?.id} />}
      <View style={{ gap: 12 }}>
        <TeacherHead
          course={course}
          action={isTeam ? null : <Progress course={course} />}
          body={
            <CourseBlurb
              course={isTeam ? course : { description, price: null }}
              access={accessWords(course, { coursePage }, now)}
            />
          }
        />
        {home && !isTeam ? (
          <IntakePrompt communityId={communityId} owners={[{ ownerType: 'product', ownerId: productId }]} />
        ) : null}
      </View>
      {liveCall && status !== 'archived' ? <LiveCall {...liveCall} courseId={course.id} /> : null}
      {course.lessonCount === 0 ? <Note kitIcon="clock" text={courses.empty} /> : null}
      <Modules course={course} onOpen={onOpen} />
      {below}
      <View style={{ gap: 12, marginTop: 16 }}>
        {details ? (
          <Card>
            <RichDetails source={details} />
          </Card>
        ) : null}
        <CourseSebiNote communityId={home?.id ?? course.communityId} niche={home?.niche} />
      </View>
    </CoursePageFrame>
  );
}

/** What was finished on a train may still wait on this phone: it goes out before it is asked for again. */
function SendKept({ course }: { course: Course }) {
  // Holds the storage keys, not the saved values. It starts empty, so nothing is sent until the
  // keys have been read.
  const [kept, setKept] = useState<string[]>([]);
  // Runs once per mount. A failed read is swallowed and leaves the list empty, so the page itself
  // is not disturbed.
  useEffect(() => void ownWords.keys(OWN_WORDS.finished).then(setKept, () => undefined), []);
  // Lessons that the course already counts as done, or that are locked, are skipped. Once a fresh
  // read of the course shows a lesson as done, its sender is unmounted.
  return lessonsOf(course)
    .filter((lesson) => !isDone(lesson) && !lesson.locked && kept.includes(OWN_WORDS.finished + lesson.id))
    .map(({ id }) => <SendLesson key={id} course={course} lessonId={id} />);
}

/**
 * A component for each lesson, because a hook may not be called in a loop whose length changes.
 * The lesson's id is its key, so each keeps its own hook state when others drop out.
 */
function SendLesson({ course, lessonId }: { course: Course; lessonId: string }) {
  useSaveProgress({ courseId: course.id, lessonId }, course.communities);
  return null;
}

export function Progress({ course }: { course: Course }) {
  const { coursePage } = useStrings();
  // The words count finished lessons in the outline, while the bar and the percentage come from
  // progressPercent. The bar takes a fraction: 45 becomes 0.45.
  const words = coursePage.progress(lessonsOf(course).filter(isDone).length, course.lessonCount);
  return (
    <View style={{ gap: 8 }}>
      <ProgressBar value={course.progressPercent / 100} accessibilityLabel={words} />
      <Text variant="m">{dotted(words, `${Math.round(course.progressPercent)}%`)}</Text>
    </View>
  );
}

/** Whoever waits for the first day would be there alone. */
function LiveCall({
  courseId,
  day,
  time,
  url,
  from,
}: NonNullable<Course['liveCall']> & { courseId: string }) {
  const { c } = useTheme();
  const strings = useStrings();
  const { coursePage, courses } = strings;
  const now = useDay();
  // Set only while the first day lies ahead. A missing date, or one that cannot be parsed,
  // compares as not ahead, so the call is then treated as already running.
  const begins = from && Date.parse(from) > now ? courses.dripOnDate(shortDate(from)) : null;
  // With no link before the first day, the join button disappears and the row names the date in
  // place of the app.
  const link = begins ? null : linkToSave(url);
  const client = useQueryClient();
  // Same key as the page's own query, so a fresh answer also updates the page. Only the age at
  // which the cached course counts as stale is changed.
  const readCourse = { ...courseQuery(courseId), staleTime: JUST_READ_MS };
  // Gives the link as it stands at the press, since it may have changed while the page was open. A
  // cached course younger than the limit is used without a request; a failed read rejects and is
  // left to openMeeting.
  const askNow = async () => linkToSave((await client.fetchQuery(readCourse)).liveCall?.url);
  return (
    <Card kind="list">
      <Row
        leading={<KitIcon name="cal" color={c.primary} />}
        title={coursePage.liveCall}
        meta={dotted(coursePage.weekdays[Number(day)], inIndia(ampm(time), strings), begins ?? callApp(link))}
        right={
          link ? (
            <Button
              variant="mini"
              title={coursePage.joinCall}
              onPress={() => void openMeeting(link, askNow)}
            />
          ) : null
        }
      />
    </Card>
  );
}
