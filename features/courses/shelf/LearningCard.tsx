import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { Course } from '@/contract/courses';
import { useDay } from '@/core/clock/useTimely';
import { useStrings } from '@/core/locale/useStrings';
import { courseQuery } from '@/core/queries/courses';
import { Card } from '@/kit/cards/Card';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

import { courseHref, lessonHref } from '../courseHref';
import { Cover } from './Cover';
import { MetaLine } from './MetaLine';
import { learningLine, upNextOf } from './shelfLines';
import { SoftButton } from './SoftButton';

interface LearningCardProps {
  course: Course;
  communityId: string;
  onOpen: () => void;
}

/** A course that the member has, with the way to its next lesson. */
export function LearningCard({ course, communityId, onOpen }: LearningCardProps) {
  const router = useRouter();
  const { courses, nicheB } = useStrings();
  const { id, title, progressPercent, certificateEnabled } = course;
  const next = upNextOf(useQuery(courseQuery(id)).data);
  const now = useDay();
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <Cover course={course} />
        <View style={styles.words}>
          <Press role="button" hitSlop={12} onPress={onOpen}>
            <Text numberOfLines={2} style={typeStyle('row')}>
              {title}
            </Text>
          </Press>
          <MetaLine text={learningLine(course, next, { courses, nicheB }, now)} />
        </View>
      </View>
      <ProgressBar value={Math.min(100, progressPercent) / 100} accessibilityLabel={title} />
      {progressPercent >= 100 && certificateEnabled ? (
        <SoftButton
          kitIcon="certificate"
          title={courses.certificatePane}
          onPress={() => router.push(courseHref(communityId, id, '/certificate'))}
        />
      ) : (
        <SoftButton
          kitIcon="playfill"
          title={next ? nicheB.courses.continueLesson(next.number) : nicheB.courses.openCourse}
          onPress={next ? () => router.push(lessonHref(communityId, id, next.id)) : onOpen}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 3 },
});
