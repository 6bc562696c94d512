import { MyCommunitiesList } from '@/features/home/MyCommunitiesList';

export default function HomeRoute() {
  return <MyCommunitiesList />;
}
