import { StudioTab } from '@/features/studio/StudioTab';

export default function ModerationRoute() {
  return <StudioTab />;
}
