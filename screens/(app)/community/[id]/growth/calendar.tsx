/*
 * Shows the content calendar, scoped by the community id read from the params.
 */
import { ContentCalendarView } from '@/features/studio/calendar/ContentCalendarView';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ContentCalendar() {
  return <ContentCalendarView communityId={useCommunityParams().id} />;
}
