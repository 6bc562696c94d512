import { CommunityLinks } from '@/features/growth/link-page/CommunityLinks';

export default function CommunityLinksRoute() {
  return <CommunityLinks />;
}
