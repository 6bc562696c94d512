import type { ReactNode } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { ShopFrame } from '@/features/market/shop/ShopFrame';
import { TopButton } from '@/kit/buttons/TopButton';
import { usePaneBack } from '@/shell/usePaneBack';

interface HeaderProps {
  title: string;
  pageName?: string;
  subtitle?: string | null;
  onBack?: () => void;
  onShare?: () => void;
  onTicket?: () => void;
  /** A `Page`. */
  children?: ReactNode;
}

/** The ground and the top bar of an event's pages. */
export function Header({ onBack, onShare, onTicket, ...frame }: HeaderProps) {
  const {
    community: { events: words },
    events,
  } = useStrings();
  const back = usePaneBack();
  const right = onTicket ? (
    <TopButton kitIcon="ticket" label={words.state.showTicket} onPress={onTicket} />
  ) : (
    onShare && <TopButton kitIcon="shareArrow" label={events.share} onPress={onShare} />
  );
  return <ShopFrame {...frame} onBack={onBack ?? back} right={right} />;
}
