import { useLocalSearchParams } from 'expo-router';

import { lazyPart } from '@/core/boot/lazyPart';
import { Discover } from '@/features/discover/Discover';

const WhatsOnFind = lazyPart(async () => (await import('@/features/whatsOn/finder/WhatsOnFind')).WhatsOnFind);

export default function DiscoverRoute() {
  const { tab, q, open } = useLocalSearchParams<{ tab?: string; q?: string; open?: string }>();
  if (tab === 'whatson') return <WhatsOnFind initialQ={q ?? ''} openKey={open ?? null} />;
  return <Discover initialQ={q} />;
}
