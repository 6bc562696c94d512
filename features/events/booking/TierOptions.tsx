/*
 * Lists the tickets as a single choice and tells the member when the chosen one comes without its
 * kit. The choice is kept in the booking: a press calls chooseTier, and the row whose id matches
 * the booking's tier is marked.
 */
import type { TicketTier } from '@/contract/event';
import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';

import { TierPrice } from '../tiers/TierPrice';
import { buyable, kitLeftOut } from '../tiers/tierRules';
import { tierLine } from '../tiers/tierWords';
import type { Booking } from './useBooking';

interface TierOptionsProps {
  tiers: readonly TicketTier[];
  booking: Booking;
  /** With what their hosts write about them. */
  described?: boolean;
}

export function TierOptions({ tiers, booking, described = false }: TierOptionsProps) {
  const strings = useStrings();
  // The price in the kit note is the booking's, not the pricePaise of the tier itself.
  const { tier: chosen, chooseTier, pricePaise, busy } = booking;
  // A tier that cannot be bought stays in the list but gets no press handler, so it is seen and
  // not chosen. The kit note waits for a choice, and its title depends on whether kitClosed is
  // ship_by.
  return (
    <>
      <ChooseOne style={{ pointerEvents: busy ? 'none' : 'auto' }}>
        {tiers.map((tier) => (
          <Option
            key={tier.id}
            title={tier.name}
            meta={dotted(described && tier.description?.trim(), tierLine(tier, strings))}
            on={tier.id === chosen?.id}
            onPress={buyable(tier) ? () => chooseTier(tier.id) : undefined}
            right={(on) => <TierPrice tier={tier} on={on} />}
          />
        ))}
      </ChooseOne>
      {chosen && kitLeftOut(chosen) ? (
        <Note
          icon="info"
          title={strings.eventsMore.kitNotIncludedNote(chosen.kitClosed === 'ship_by')}
          text={strings.eventsMore.kitNotIncludedMeta(rupees(pricePaise))}
        />
      ) : null}
    </>
  );
}
