/*
 * Shows a course's description with its price or access terms, in one of two forms. The plain form
 * prints the current price in large, with the old one struck through. The other form never prints
 * the current price, only the discount tag and the old price beside the terms, so whoever uses it
 * has to show the amount elsewhere, as `BuyerPage` does in its bar.
 */
import { StyleSheet, View } from 'react-native';

import type { Course } from '@/contract/courses';
import { percentOff } from '@/core/format/money';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Tag } from '@/kit/marks/Tag';
import { Hair } from '@/kit/rows/Hair';
import { Text } from '@/kit/text/Text';

interface CourseBlurbProps {
  course: Pick<Course, 'description' | 'price'>;
  /** What access the course gives, in words. */
  access?: string;
  /** Between hairlines, with the price in large. */
  plain?: boolean;
}

export function CourseBlurb({ course, access = '', plain = false }: CourseBlurbProps) {
  const words = useStrings().nicheB.course;
  const { description } = course;
  // A course without a price counts as 0 paise, which the checks below treat as nothing to show.
  const { pricePaise = 0, mrpPaise = 0 } = course.price ?? {};
  // The discount is worked out only for a positive price, so a free course gets no tag.
  const off = pricePaise > 0 ? percentOff(pricePaise, mrpPaise) : 0;
  const tag = off > 0 ? <Tag tone="mint" label={words.offTag(off)} /> : null;
  // Returning null avoids an empty group that would still take up a gap in the parent's layout.
  if (!description && !access && pricePaise === 0) return null;
  if (plain)
    return (
      <View style={styles.group}>
        {description ? (
          <>
            <Hair />
            <Text variant="body">{description}</Text>
          </>
        ) : null}
        {pricePaise > 0 ? (
          <>
            <Hair />
            <View style={styles.price}>
              <View style={styles.line}>
                <Text variant="title">{rupees(pricePaise)}</Text>
                {off > 0 ? (
                  <Text variant="m" style={styles.struck}>
                    {rupees(mrpPaise)}
                  </Text>
                ) : null}
                {tag}
              </View>
              {access ? <Text variant="m">{access}</Text> : null}
            </View>
          </>
        ) : null}
      </View>
    );
  // With empty `access` the sentence can end in a dangling ' · ', which is cut off. Without a
  // discount the line is just the terms, and an empty line isn't drawn.
  const line = off > 0 ? words.wasLine(rupees(mrpPaise), access).replace(/ · $/, '') : access;
  return (
    <View style={styles.group}>
      {description ? (
        <Text variant="body" tone="muted">
          {description}
        </Text>
      ) : null}
      {line ? (
        <View style={styles.line}>
          {tag}
          <Text variant="m" style={styles.shrinks}>
            {line}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * `shrinks` lets a long line wrap beside the tag instead of running out of the row.
 */
const styles = StyleSheet.create({
  group: { gap: 12 },
  price: { gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  struck: { textDecorationLine: 'line-through' },
  shrinks: { flexShrink: 1 },
});
