import { lazyPart } from '@/core/boot/lazyPart';

import { CommunitiesFind } from './find/CommunitiesFind';

const WhatsOnFind = lazyPart(async () => (await import('@/features/whatsOn/finder/WhatsOnFind')).WhatsOnFind);

interface DiscoverProps {
  tab?: string;
  q?: string;
  search?: string;
  open?: string;
}

export const Discover = ({ tab, q = '', search, open }: DiscoverProps) =>
  tab === 'whatson' ? (
    <WhatsOnFind initialQ={q} openKey={open ?? null} />
  ) : (
    <CommunitiesFind initialQ={q} openSearch={search === '1'} />
  );
