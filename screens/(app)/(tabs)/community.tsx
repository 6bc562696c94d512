/*
 * Shows the community tab's content; the route itself passes nothing on.
 */
import { CommunityTab } from '@/features/community/CommunityTab';

export default function CommunityRoute() {
  return <CommunityTab />;
}
