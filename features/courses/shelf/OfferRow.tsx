import type { Course } from '@/contract/courses';
import { isFreeCourse } from '@/core/format/coursePrice';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Row, type RowProps } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';

import { offerLine } from './shelfLines';

interface OfferRowProps extends Pick<RowProps, 'leading' | 'onPressIn'> {
  course: Course;
  withLength?: boolean;
  onOpen?: () => void;
}

/** A course to start or to look at. */
export function OfferRow({ course, withLength, onOpen, ...row }: OfferRowProps) {
  const { courses, nicheB } = useStrings();
  const word = isFreeCourse(course) ? nicheB.courses.start : nicheB.courses.view;
  return (
    <Row
      {...row}
      title={course.title}
      meta={
        <Text variant="rowSub" tone="meta" numberOfLines={2}>
          {offerLine(course, { courses, nicheB }, withLength)}
        </Text>
      }
      right={<Button variant="mini" on="card" title={word} onPress={onOpen} />}
      onPress={onOpen}
    />
  );
}
