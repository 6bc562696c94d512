import { Discover } from '@/features/discover/Discover';

export default function DiscoverRoute() {
  return <Discover />;
}
