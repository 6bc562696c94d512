import { MyPage } from '@/features/growth/link-page/MyPage';
import { MyShareCard } from '@/features/growth/share/card/MyShareCard';

export default function MyPageRoute() {
  return <MyPage shareCard={<MyShareCard />} />;
}
