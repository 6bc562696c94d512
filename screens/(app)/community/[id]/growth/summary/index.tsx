/*
 * Shows a community's weekly summary, with the week taken from the link if present.
 */
import { WeeklySummary } from '@/features/growth/community/summary/WeeklySummary';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function Summary() {
  const { id, week } = useCommunityParams();
  return <WeeklySummary communityId={id} week={week} />;
}
