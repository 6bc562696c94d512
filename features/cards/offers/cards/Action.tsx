/*
 * Draws an offer's button in one of two forms: a mini one beside a separate price, or a fuller
 * one. The context decides first, because a layout without a price block needs the form that can
 * carry the price, even where `mini` is set.
 */
import { createContext, useContext } from 'react';

import type { OfferCardData } from '@/contract/offers';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';

import { hubPrice } from '../../kit/actions/offerPrice';
import { useHubAction } from '../../kit/actions/useHubAction';

/** Set by a layout without a price block: the button then names the price. */
export const PricedButtonContext = createContext(false);

interface ActionProps {
  card: OfferCardData;
  title: string;
  ownedTitle: string;
  onOpen: () => void;
  full?: boolean;
  mini?: boolean;
}

/** An offer's button. What is over keeps it, and says so. */
export function Action({ card, title, ownedTitle, onOpen, full = true, mini = true }: ActionProps) {
  const { offers } = useStrings();
  const priced = useContext(PricedButtonContext);
  const state = useHubAction(card, title, ownedTitle);
  const owned = card.status === 'owned';
  // The wrapper keeps the press event from being passed on to `onOpen`.
  const press = { disabled: state.closed, onPress: () => onOpen() };
  if (mini && !priced)
    return (
      <Button {...press} title={state.title} variant="mini" miniTone={owned ? 'soft' : 'p'} full={false} />
    );
  // Only an offer still available names its price; on an owned one `dotted` gets false and the
  // title stands alone.
  const price = priced && card.status === 'available' && hubPrice(card, offers.free);
  return (
    <Button
      {...press}
      title={dotted(state.title, price)}
      variant={owned ? 'secondary' : 'primary'}
      small
      on="card"
      full={full}
    />
  );
}
