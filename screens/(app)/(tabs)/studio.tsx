import { StudioTab } from '@/features/studio/StudioTab';

export default function StudioRoute() {
  return <StudioTab />;
}
