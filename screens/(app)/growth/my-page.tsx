import { MyPage } from '@/features/growth/link-page/MyPage';

export default function MyPageRoute() {
  return <MyPage />;
}
