import { ContentCalendar } from '@/features/studio/calendar/ContentCalendar';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ContentCalendarScreen() {
  return <ContentCalendar communityId={useCommunityParams().id} />;
}
