/*
 * Shows the device dialog for a course; closing it goes through goBack with the course's own href.
 */
import { useLocalSearchParams, useRouter } from 'expo-router';

import { courseHref } from '@/features/courses/courseHref';
import { DeviceDialog } from '@/features/courses/devices/DeviceDialog';
import { goBack } from '@/shell/goBack';

export default function CourseDeviceLimit() {
  const router = useRouter();
  // The id is typed as optional here, so courseHref must accept undefined.
  const { id, courseId } = useLocalSearchParams<{ id?: string; courseId: string }>();
  return <DeviceDialog courseId={courseId} onClose={() => goBack(router, courseHref(id, courseId))} />;
}
