import { EditMediaKit } from '@/features/growth/media-kit/EditMediaKit';

export default function MediaKitRoute() {
  return <EditMediaKit />;
}
