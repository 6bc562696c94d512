/*
 * Fills the course frame while a page has nothing to show yet: placeholder cards, or the failure
 * with a retry once the read carries an error.
 */
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { LoadFailed } from '@/shell/LoadFailed';

import { CoursePageFrame } from './CoursePageFrame';

interface CourseWaitsProps {
  title: string;
  /**
   * Only these two parts of a query are needed, so a whole query result can be passed.
   */
  read: { error: unknown; refetch: () => unknown };
  onBack: () => void;
}

/** A page in the course's frame, until what it shows is there. */
export const CourseWaits = ({ title, read, onBack }: CourseWaitsProps) => (
  <CoursePageFrame header={<SubTop title={title} onBack={onBack} maxWidth={ONE_COLUMN_MAX} />}>
    {read.error ? (
      <LoadFailed error={read.error} onBack={onBack} onRetry={() => void read.refetch()} />
    ) : (
      <SkeletonList variant="card" count={2} />
    )}
  </CoursePageFrame>
);
