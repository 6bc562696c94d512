/*
 * Chooses between two finders by `tab`: exactly 'whatson' gives the one for what's on, and any
 * other value or none gives the one for communities.
 */
import { Stack } from 'expo-router';

import { lazyPart } from '@/core/boot/lazyPart';
import { useStrings } from '@/core/locale/useStrings';

import { CommunitiesFind } from './find/CommunitiesFind';

/**
 * Imported on demand, so finding communities does not have to wait for this code.
 */
const WhatsOnFind = lazyPart(async () => (await import('@/features/whatsOn/finder/WhatsOnFind')).WhatsOnFind);

interface DiscoverProps {
  tab?: string;
  q?: string;
  search?: string;
  open?: string;
}

export function Discover({ tab, q = '', search, open }: DiscoverProps) {
  const title = useStrings().final1121WhatsOn.whatsOnTitle;
  // Only the text '1' opens the search; 'true' would not.
  if (tab !== 'whatson') return <CommunitiesFind initialQ={q} openSearch={search === '1'} />;
  return (
    <>
      <Stack.Screen options={{ title, headerShown: false }} />
      <WhatsOnFind initialQ={q} openKey={open ?? null} />
    </>
  );
}
