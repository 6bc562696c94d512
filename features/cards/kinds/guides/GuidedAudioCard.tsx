/*
 * Draws the card of an audio course from two sources. The offer gives the title, picture and
 * progress at once, while the course query adds the description, the total length and the first
 * lessons when it arrives. The progress sets both the lit part of the wave and the words below it.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { OfferCardData } from '@/contract/offers';
import { useStrings } from '@/core/locale/useStrings';
import { courseQuery } from '@/core/queries/courses';
import { lengthWords } from '@/features/cards/niche/horoscopeDates';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import type { HubBodyProps } from '../../frame/hubBody';
import { HubThumb } from '../../kit/pictures/HubThumb';
import { SoundBars } from '../../kit/pictures/SoundBars';
import { HubMeta } from '../../kit/text/HubHead';
import { HubSection } from '../../kit/text/HubSection';
import { HubTop } from '../../kit/text/HubTop';
import { useHubCommunityId } from '../../kit/useHubCreator';
import { AudioLessonRow } from './AudioLessonRow';
import { OfferFoot } from './OfferFoot';

/**
 * Heights of the thirty bars, all within the 36 that `Wave` gives them. The number of entries is
 * also the number of bars.
 */
const WAVE = [
  10, 18, 26, 14, 30, 22, 12, 28, 34, 20, 16, 26, 12, 22, 30, 18, 10, 24, 28, 14, 20, 32, 16, 12, 26, 22, 14,
  18, 10, 16,
];
/**
 * Further lessons are left out of the card without a hint.
 */
const LESSONS_SHOWN = 3;

/**
 * `done` is a share from 0 to 1, not a count. With 3 of 8 lessons heard it is 0.375, and 0.375 *
 * 30 = 11.25 lights 11 bars.
 */
const Wave = ({ done }: { done: number }) => (
  <SoundBars heights={WAVE} height={36} barWidth={4} gap={3} lit={Math.round(done * WAVE.length)} />
);

/** A course that is listened to. Its wave fills with the lessons that the reader has heard. */
export function GuidedAudio({ data, onOpen }: HubBodyProps<OfferCardData>) {
  const { offers } = useStrings();
  const { audioPack: words } = offers.hubV7B;
  // Just gates the query here: without a community the course is not read, and the card shows what
  // the offer holds.
  const communityId = useHubCommunityId();
  const course = useQuery({ ...courseQuery(data.id), enabled: Boolean(communityId), staleTime: 60_000 }).data;
  // Lessons of all modules in one run, in module order, so the rows number on across modules.
  // Empty until the course is read, which hides the section.
  const lessons = course?.modules.flatMap((module) => module.lessons) ?? [];
  // Without progress nothing counts as heard, and the total falls back to the offer's number of
  // lessons, or 0. The wave checks for that 0 before dividing, as 0 / 0 would give NaN.
  const { done, total } = data.course?.progress ?? { done: 0, total: data.course?.lessons ?? 0 };
  // The rows drop the lesson's id and call `onOpen` without arguments, so pressing any of them
  // opens the offer and not that lesson.
  return (
    <>
      <HubTop
        head={{ kicker: words.kicker, title: data.title, line: course?.description }}
        thumb={<HubThumb uri={publicAssetUrl(data.imageKey)} icon="headphones" size={64} radius={16} />}
        gap={10}
      >
        <Wave done={total ? done / total : 0} />
        <View style={styles.times}>
          <HubMeta text={done ? words.heard(done, total) : words.sessions(total)} lines={1} />
          {course?.durationSeconds ? (
            <HubMeta text={lengthWords(course.durationSeconds / 60, words.minutes)} lines={1} />
          ) : null}
        </View>
      </HubTop>
      {lessons.length ? (
        <HubSection gap={0} style={styles.lessons}>
          {lessons.slice(0, LESSONS_SHOWN).map((lesson, at) => (
            <AudioLessonRow key={lesson.id} lesson={lesson} index={at} onOpen={() => onOpen()} />
          ))}
        </HubSection>
      ) : null}
      <OfferFoot data={data} onOpen={onOpen} icon="headphones" get={words.get} open={words.listen} />
    </>
  );
}

/**
 * `times` sets the progress and the length at opposite ends of one line.
 */
const styles = StyleSheet.create({
  times: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  lessons: { paddingHorizontal: 0, paddingVertical: 5 },
});
