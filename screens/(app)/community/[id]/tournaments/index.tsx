/*
 * Lists the tournaments of the community whose id the route gives.
 */
import { TournamentsPage } from '@/features/tournaments/play/TournamentsPage';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function TournamentsScreen() {
  return <TournamentsPage communityId={useCommunityParams().id} />;
}
