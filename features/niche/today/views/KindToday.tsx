import type { HomeWidgetKind, NicheKey } from '@/contract/niche';

import { TodaySheet } from './TodaySheet';
import { useTodayView } from './useTodayView';

interface KindTodayProps {
  communityId: string;
  niche: NicheKey | null;
  kind: HomeWidgetKind;
  logoUri?: string | null;
}

/** The card of the day of any kind, in any niche. It never tells of a wait or a failure: the groups matter more. */
export function KindToday({ communityId, niche, kind, logoUri }: KindTodayProps) {
  const view = useTodayView(communityId, niche, kind);
  return view && <TodaySheet view={view} logoUri={logoUri} />;
}
