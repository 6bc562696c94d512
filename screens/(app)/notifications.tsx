import { NotificationsScreen } from '@/features/alerts/NotificationsScreen';

export default function NotificationsRoute() {
  return <NotificationsScreen />;
}
