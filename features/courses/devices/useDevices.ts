import { useQuery } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { courseDevicesKey } from '@/core/queries/courses';

/** The devices on which I play a course, and the way to free a place among them. */
export function useDevices(courseId: string) {
  const queryKey = courseDevicesKey(courseId);
  const list = useQuery({
    queryKey,
    queryFn: () => answerOf(api.GET('/v1/courses/{courseId}/devices', { params: { path: { courseId } } })),
    // Every lesson that plays may have added one.
    staleTime: 0,
  });
  const remove = useOptimisticMutation({
    mutationFn: (deviceId: string) =>
      answerOf(
        api.DELETE('/v1/courses/{courseId}/devices/{deviceId}', { params: { path: { courseId, deviceId } } }),
      ),
    keys: [queryKey],
    apply: (client, deviceId) =>
      editAnswer(client, queryKey, (held) => ({
        ...held,
        devices: held.devices.filter(({ id }) => id !== deviceId),
      })),
    invalidate: [['courses', courseId, 'play']],
  });
  return { list, remove };
}
