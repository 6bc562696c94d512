import type { TicketTier } from '@/contract/event';
import { noSeatsLeft } from '@/core/format/seats';
import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { tierPriceWords } from './tierWords';

/** A tier's price at the end of an option; `on` when that option is chosen. */
export function TierPrice({ tier, on = false }: { tier: TicketTier; on?: boolean }) {
  const strings = useStrings();
  const { c } = useTheme();
  const isGone = tier.state === 'sold_out' || noSeatsLeft(tier);
  const color = isGone ? c.meta : on ? '#FFFFFF' : c.ink;
  return (
    <Text style={[typeStyle(isGone ? 'meta' : 'value'), { color }]}>{tierPriceWords(tier, strings)}</Text>
  );
}
