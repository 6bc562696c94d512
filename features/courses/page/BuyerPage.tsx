/*
 * Lays out a course for somebody who could still get it. The pieces (notice, details, contents,
 * small print and button) are built once and then arranged in one of three ways. A wide window
 * gets two columns with the button inside the offer; a narrow one puts the button in the frame's
 * bar, with either the niche's steps or the plain contents above. `useWayIn` supplies the title,
 * action and price words for the button, and when it gives nothing the page says the course is
 * closed.
 */
import { StyleSheet, View } from 'react-native';

import type { Course } from '@/contract/courses';
import type { NicheKey } from '@/contract/niche';
import { useDay } from '@/core/clock/useTimely';
import { onlyPlan } from '@/core/format/coursePrice';
import { dotted } from '@/core/format/dotted';
import { languageNames } from '@/core/locale/languages';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { useWideShell } from '@/kit/layout/windowKind';
import { Stack } from '@/kit/page/Stack';
import { RichDetails } from '@/kit/richText/RichDetails';
import { Text } from '@/kit/text/Text';

import { IncludesAccess } from '../../payments/included/IncludesAccess';
import { CourseSebiNote } from '../../posts/notices/CourseSebiNote';
import { ruleLine } from '../drip';
import { CertificateCard } from '../end/CertificateRow';
import { CoursePageFrame } from '../frame/CoursePageFrame';
import { CourseBlurb } from './CourseBlurb';
import { CourseOutcomes } from './CourseOutcomes';
import type { CourseShown } from './CourseShown';
import { CourseTop, TeacherHead } from './CourseTop';
import { accessWords, ratingWords } from './courseWords';
import { Dressed, MOST_STEPS, STEPS_OF } from './Dressed';
import { LessonList, Modules } from './lessonLists';
import { useWayIn } from './useWayIn';

/** Steps that would only repeat the list below them are left out. */
function stepsOf({ modules, lessonCount }: Course, niche: NicheKey | null | undefined) {
  // Without a niche there are no steps. 'lessons' steps need more than `MOST_STEPS` lessons, and
  // other kinds need at least two modules, so a course with a single module falls back to the
  // ordinary list.
  const steps = niche && STEPS_OF[niche];
  return (steps === 'lessons' ? lessonCount > MOST_STEPS : modules.length > 1) ? steps : null;
}

/** What a course is, holds and costs, for somebody who does not have it. */
export function BuyerPage({ onEnrol, ...shown }: CourseShown & { onEnrol: () => void }) {
  const { course, home, onOpen } = shown;
  const { coursePage, courses, nicheB } = useStrings();
  const wide = useWideShell();
  const way = useWayIn(course, onEnrol);
  const { outcomes, details } = course;
  const now = useDay();
  // Whoever can't follow it would have paid for nothing.
  const taughtIn = languageNames(course.languages, useLocale());
  // The full terms go to `CourseBlurb`; the shorter `besides` below is used only above the steps.
  const terms = dotted(accessWords(course, { coursePage }, now), taughtIn);
  // Beside a price the bar has room for the time alone.
  const besides = dotted(course.certificateEnabled && way?.amount && coursePage.withCertificate, taughtIn);
  const button = way && <Button send title={way.title} onPress={way.onPress} />;
  // When `onlyPlan` already applies, the list is emptied and no plan note appears. Otherwise the
  // note names the first plan alone, even if several include the course.
  const [plan] = onlyPlan(course) ? [] : course.includedInPlans;
  const steps = stepsOf(course, home?.niche);

  const notice = (
    <>
      {way ? null : <Note tone="meta" kitIcon="archive" text={coursePage.closed} />}
      <CertificateCard course={course} home={home?.id} />
    </>
  );
  // Kept apart from `holds` because the layout with steps shows the details without the rest of
  // that block.
  const about = details ? (
    <Card>
      <RichDetails source={details} />
    </Card>
  ) : null;
  // A course with one module or none is shown as a flat lesson list, since a lone module heading
  // would group nothing.
  const holds = (
    <>
      {outcomes.length > 0 ? <CourseOutcomes outcomes={outcomes} columns={wide ? 2 : 1} /> : null}
      {about}
      {plan ? <Note kitIcon="crown" text={courses.includedIn(plan.name)} /> : null}
      {course.lessonCount === 0 ? <Note kitIcon="clock" text={courses.empty} /> : null}
      {course.modules.length > 1 ? (
        <Modules course={course} onOpen={onOpen} />
      ) : (
        <LessonList course={course} onOpen={onOpen} />
      )}
    </>
  );
  // `home` may be missing, so the notice falls back to the course's own community id.
  const smallPrint = (
    <View style={styles.small}>
      {/* They come with buying the course itself. */}
      {home && course.price?.pricePaise ? (
        <IncludesAccess communityId={course.communityId} productId={course.productId} />
      ) : null}
      <CourseSebiNote communityId={home?.id ?? course.communityId} niche={home?.niche} />
    </View>
  );

  // Checked before `steps`, which the wide layout doesn't use. `line` depends on the way in: with
  // an amount and a coupon it joins amount and sum, with an amount alone it stays empty, and
  // without an amount it is the sum.
  if (wide) {
    // The price block says the list price; what it leaves out stands above the button.
    const line = way && (way.amount ? way.coupon && `${way.amount} ${way.sum}` : way.sum);
    // The rating words can begin with a separator meant to follow other text. Here they stand on
    // their own line, so ' · 4.5' would become '4.5'.
    const stars = ratingWords(course, nicheB.courseRate).replace(/^ · /, '');
    const offer = (
      <>
        <CourseBlurb course={course} access={terms} plain />
        {stars ? <Text variant="m">{stars}</Text> : null}
        {line ? <Text variant="m">{line}</Text> : null}
        {button}
      </>
    );
    return (
      <CoursePageFrame wide header={<CourseTop {...shown} wide />}>
        {notice}
        <View style={styles.columns}>
          <Stack style={styles.offer}>
            <TeacherHead course={course} plain body={offer} />
            {smallPrint}
          </Stack>
          <Stack style={styles.holds}>{holds}</Stack>
        </View>
      </CoursePageFrame>
    );
  }
  // With steps, `Dressed` takes the place of `holds` and the head carries only `besides`; without
  // them the head carries the full blurb. Amount and sum go to the frame, next to the button.
  return (
    <CoursePageFrame header={<CourseTop {...shown} />} bar={button} amount={way?.amount} sum={way?.sum}>
      {notice}
      {steps ? (
        <>
          <Dressed
            head={
              <TeacherHead course={course} plain body={besides ? <Text variant="m">{besides}</Text> : null} />
            }
            course={course}
            dress={{ steps, heading: steps === 'modules' ? coursePage.theWay : undefined }}
            modules={course.modules.map(({ title, lessons, drip }) => ({
              title,
              meta: dotted(courses.lessons(lessons.length), ruleLine(drip, { courses })),
            }))}
            onOpen={onOpen}
          />
          {about}
        </>
      ) : (
        <>
          <TeacherHead course={course} body={<CourseBlurb course={course} access={terms} />} />
          {holds}
        </>
      )}
      {smallPrint}
    </CoursePageFrame>
  );
}

/**
 * The offer keeps a fixed width and the contents take what is left of the row; `minWidth: 0` lets
 * long content shrink instead of pushing the row wider.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row', alignItems: 'flex-start', gap: 24 },
  offer: { width: 340 },
  holds: { flex: 1, minWidth: 0 },
  small: { gap: 12 },
});
