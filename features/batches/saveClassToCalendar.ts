import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { addToCalendar } from '@/media/calendar/addToCalendar';

export const fetchSessionIcs = (communityId: string, batchId: string, sessionId: string) =>
  answerOf(
    api.GET('/v1/communities/{communityId}/batches/{batchId}/sessions/{sessionId}/calendar.ics', {
      params: { path: { communityId, batchId, sessionId } },
      parseAs: 'text',
    }),
  );

export async function saveClassToCalendar(
  communityId: string,
  batchId: string,
  sessionId: string,
  title: string,
) {
  const data = await fetchSessionIcs(communityId, batchId, sessionId);
  await addToCalendar({ name: `class-${sessionId.slice(0, 8)}.ics`, data, title });
}
