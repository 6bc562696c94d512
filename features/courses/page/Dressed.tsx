/*
 * Lays out a course as a way of steps, for niches where that suits it, above the plain list of its
 * lessons. The caller supplies the head, the dress and ready-made module steps; lesson steps are
 * built here from the course's outline. Blocks without content drop out, except the steps, which
 * leave a note in their place.
 */
import type { ReactNode } from 'react';

import type { Course } from '@/contract/courses';
import type { NicheKey } from '@/contract/niche';
import { dotted } from '@/core/format/dotted';
import { percentOff } from '@/core/format/money';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Stack } from '@/kit/page/Stack';
import { type StepItem, StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';

import { Mic } from '../frame/captions';
import { lessonsOf, minutesOf } from '../outline';
import { CourseOutcomes } from './CourseOutcomes';
import { ratingWords } from './courseWords';
import { LessonList } from './lessonLists';

export interface Dress {
  heading?: string;
  steps: 'lessons' | 'modules';
}

/** Niches in which a course is a way to go: a craft is shown by its first lessons, a training by its stages. */
export const STEPS_OF: Partial<Record<NicheKey, Dress['steps']>> = {
  arts_crafts: 'lessons',
  beauty: 'lessons',
  cooking: 'lessons',
  music_dance: 'lessons',
  fitness: 'modules',
  languages: 'modules',
  sports: 'modules',
  coding_skills: 'modules',
};

/**
 * Caps the lesson steps only; module steps are shown as they were handed in. The default heading
 * still receives the full number, so a course of ten lessons shows four steps under a heading made
 * for ten.
 */
export const MOST_STEPS = 4;

interface DressedProps {
  head: ReactNode;
  course: Course;
  dress: Dress;
  /** The steps, unless they are lessons. */
  modules: StepItem[];
  /**
   * Passed on to the lesson list below the steps; the steps themselves cannot be pressed from
   * here.
   */
  onOpen: (lessonId: string) => void;
  lengthInBar?: boolean;
}

/** What a buyer sees of a course in such a niche. */
export function Dressed({ head, course, dress, modules, onOpen, lengthInBar }: DressedProps) {
  const { nicheA, nicheB, courses, coursePage } = useStrings();
  const words = nicheA.coursePage;
  const { description, enrolled, lessonCount, outcomes } = course;
  const lessons = lessonsOf(course);
  // A description that already speaks of lessons is not followed by a second count of them. With
  // "12 lessons on clay" and nobody enrolled this is false, and the filter below leaves the
  // description alone; with 40 enrolled, only the learners are added.
  const count = /\blessons?\b/i.test(description ?? '')
    ? enrolled > 0 && words.learning(enrolled)
    : words.count(lessonCount, enrolled);
  // ratingWords starts with its own separator. When there is neither description nor count, that
  // separator would open the line, so it is cut off.
  const line = (
    [description, count].filter(Boolean).join(' ') + ratingWords(course, nicheB.courseRate)
  ).replace(/^ · /, '');
  // A course without a price goes in as 0 with no earlier price. The line about the saving needs a
  // result above zero.
  const off = percentOff(course.price?.pricePaise ?? 0, course.price?.mrpPaise);
  // Only the first plan is named; with an empty list this is undefined and the note is left out.
  const [plan] = course.includedInPlans;
  // The double negation turns a length of 0 or null into false, so that no bare zero reaches the
  // joined line.
  const steps =
    dress.steps === 'lessons'
      ? lessons.slice(0, MOST_STEPS).map(({ title, durationSeconds, isPreview }) => ({
          title,
          meta: dotted(
            !!durationSeconds && words.minutes(minutesOf(durationSeconds)),
            isPreview && words.free,
          ),
        }))
      : modules;
  return (
    <Stack>
      {head}
      {line ? <Text variant="m">{line}</Text> : null}
      {off > 0 ? (
        <Text variant="m">{coursePage.wasOff(rupees(course.price?.mrpPaise ?? 0), off)}</Text>
      ) : null}
      {outcomes.length > 0 ? <CourseOutcomes outcomes={outcomes} /> : null}
      {steps.length > 0 ? <Mic text={dress.heading ?? words.lessonsHeading(lessons.length)} /> : null}
      {steps.length > 0 ? (
        <Card>
          <StepLine steps={steps} flushEnd />
        </Card>
      ) : (
        <Note kitIcon="clock" text={courses.empty} />
      )}
      {plan ? <Note kitIcon="crown" text={courses.includedIn(plan.name)} /> : null}
      <LessonList course={course} onOpen={onOpen} lengthInBar={lengthInBar} />
    </Stack>
  );
}
