/*
 * Builds the "more" menu of a course from what the viewer may do with it. Devices and rating need
 * ownership, sharing depends on the course's status, and reporting is offered to everyone, so the
 * menu is never empty.
 */
import { useRouter } from 'expo-router';

import type { Course } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { MoreButton } from '@/kit/buttons/MoreButton';
import type { SheetListItem } from '@/kit/sheet/SheetList';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';

import { useReport } from '../../moderation/useReport';
import { isShareable } from '../../share/isShareable';
import { useShareItem } from '../../share/useShareItem';
import { courseHref } from '../courseHref';

interface CourseMoreProps {
  course: Course;
  home?: string | null;
  owned?: boolean;
}

/**
 * `owned` defaults to true, so a page for somebody without the course has to pass false to hide
 * devices and rating.
 */
export function CourseMore({ course, home, owned = true }: CourseMoreProps) {
  const router = useRouter();
  const { courses, referrals, nicheB } = useStrings();
  const shareItem = useShareItem(home);
  const { report, sheet } = useReport();
  const { id, title, myRating } = course;
  // Entries that don't apply become false in place, which keeps the order fixed; they are filtered
  // out on rendering.
  const items: (SheetListItem | false)[] = [
    owned && {
      key: 'devices',
      label: courses.manageDevices,
      icon: 'devices',
      onPress: () => router.push(courseHref(home, id, '/devices')),
    },
    isShareable('course', course.status) && {
      key: 'share',
      label: referrals.share,
      icon: 'shareArrow',
      // If there is no `shareItem`, or its call gives null or undefined, the bare title is shared
      // or copied instead.
      onPress: () => void (shareItem?.({ slug: 'course', id, title }) ?? shareOrCopy({ message: title })),
    },
    owned &&
      course.canRate && {
        key: 'rate',
        label: myRating ? nicheB.courseRate.youRated(myRating.stars) : nicheB.courseRate.row,
        icon: 'star',
        onPress: () => router.push(courseHref(home, id, '/rate')),
      },
    { key: 'report', label: courses.report, icon: 'flag', danger: true, onPress: () => report('course', id) },
  ];
  return (
    <>
      <MoreButton title={title} items={items.filter((item) => item !== false)} />
      {sheet}
    </>
  );
}
