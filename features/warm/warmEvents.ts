import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { myBookingsQuery } from '@/core/queries/bookings';
import { warmReads } from '@/shell/warm/warmReads';

warmReads.bookings = myBookingsQuery;

warmReads.nextEvents = async (communityId) => {
  const params = { path: { communityId }, query: { for: 'warm' as const } };
  const { events } = await answerOf(api.GET('/v1/communities/{communityId}/events', { params }));
  return events.filter(({ status }) => status === 'published');
};
