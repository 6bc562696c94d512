/*
 * Shows the course devices dialog outside a community. Closing calls goBack with the course's
 * href, built with null where a community id would go.
 */
import { useLocalSearchParams, useRouter } from 'expo-router';

import { courseHref } from '@/features/courses/courseHref';
import { DeviceDialog } from '@/features/courses/devices/DeviceDialog';
import { goBack } from '@/shell/goBack';

export default function CourseDevicesOutside() {
  const router = useRouter();
  const { courseId } = useLocalSearchParams<{ courseId: string }>();
  return <DeviceDialog courseId={courseId} onClose={() => goBack(router, courseHref(null, courseId))} />;
}
