import { ModerationTab } from '@/features/studio/ModerationTab';

export default function ModerationRoute() {
  return <ModerationTab />;
}
