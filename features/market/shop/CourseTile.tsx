/*
 * Draws one course as a pressable tile with its cover, title, a caption and a price, and opens the
 * course's page with the community in the address. The price decides the rest: a course without
 * one may name the plan that includes it, and shows the unlock word where the sum would stand.
 */
import { useRouter } from 'expo-router';
import { memo } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';

import type { Course } from '@/contract/courses';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import { ProductImage } from '../kit/ProductImage';

interface CourseTileProps {
  course: Course;
  communityId: string;
  width: DimensionValue;
}

export const CourseTile = memo(function CourseTile({ course, communityId, width }: CourseTileProps) {
  const { c } = useTheme();
  const router = useRouter();
  const { courses, market } = useStrings();
  const { id, title, lessonCount, expiresAfterDays: days } = course;
  // A missing price and a price of 0 are treated alike from here on.
  const pricePaise = course.price?.pricePaise ?? 0;
  // False for a course with a price, undefined for one that no plan includes; both lead to the
  // caption of lessons. Where several plans include the course, the first is named.
  const plan = pricePaise === 0 && course.includedInPlans[0];
  // filter(Boolean) drops the expiry when there are no days, so no separator is left hanging after
  // the lessons.
  const caption = plan
    ? courses.includedIn(plan.name)
    : [courses.lessons(lessonCount), days && courses.expiresAfter(days)].filter(Boolean).join(' · ');
  return (
    <Press
      role="button"
      feel="wide"
      onPress={() => router.push(toHref(`/courses/${id}?communityId=${communityId}`))}
      style={[styles.tile, { width, backgroundColor: c.sheet }]}
    >
      <View style={styles.cover}>
        <ProductImage assetId={course.coverAssetId} seed={id} ratio={4 / 3} w={96} icon="book-open" thumb />
      </View>
      <View style={styles.words}>
        <Text weight="semibold" numberOfLines={2}>
          {title}
        </Text>
        <Text variant="caption" tone="muted" numberOfLines={1}>
          {caption}
        </Text>
        <Text weight="semibold" tone="primary">
          {pricePaise > 0 ? rupees(pricePaise) : market.unlock}
        </Text>
      </View>
    </Press>
  );
});

const styles = StyleSheet.create({
  tile: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: radius.hero },
  cover: { width: 96 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
